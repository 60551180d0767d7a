/*
 * Leads the player through a list of localised texts, with the portrait and name of one character.
 * SetInitialData draws the first page at once. After that, a button only records a direction and
 * starts the Switch animation; the animation's event then calls OnDialogReady, which moves the
 * index and redraws the page. When the view has closed, it publishes DialogCompletedEvent for
 * those who wait for the end of the dialog.
 */
namespace Pallmere.Game.Story;

/// <param name="DialogKeys">The text of each page.</param>
/// <param name="EnableClickOnBackground">Whether the player can close the dialog.</param>
public sealed record HelpDialogData(
    string[] DialogKeys, ZoneTypeNameKeySelectorDeprecated Npc, bool EnableClickOnBackground = true,
    ZoneTypeNameKeySelectorDeprecated? GuidanceType = null) : IUiData;

/// <summary>Lets a character explain something, page by page.</summary>
[Spare]
public sealed class HelpDialogView : GameUiView, IBackKeyHandler
{
    [UiRef] public Animator Animator = null!;
    [UiRef] public AnimationEventHandler AnimationEventHandler = null!;
    [UiRef] public LocalizedMeshText DialogText = null!;
    [UiRef] public CarouselDotsView CarouselView = null!;
    [UiRef] public Button Previous = null!;
    [UiRef] public Button Continue = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button BackgroundPanel = null!;
    [UiRef] public ZoneTypeImage DialogNpcPortrait = null!;
    [UiRef] public LocalizedMeshText DialogNpcName = null!;
    [UiRef] public SceneObject HelpPictureBubble = null!;
    [UiRef] public SceneObject HelpContentContainer = null!;

    private HelpDialogData _data = null!;
    private int _currentDialogIndex;
    /// <summary>
    /// The page turn that waits for the animation event. ShowCurrent means that a redraw leaves the
    /// index alone.
    /// </summary>
    private DialogProgress _dialogProgression;

    private enum DialogProgress
    {
        ShowCurrent = 0,
        ShowNext = 1,
        ShowLast = 2,
    }

    public int DialogPanelCount => _data.DialogKeys.Length;

    public override void SetInitialData(IUiData? data)
    {
        _data = (HelpDialogData)data!;
        _currentDialogIndex = 0;
        // Must be set before OnDialogReady runs below, or a direction left from the last use would
        // move the index off the first page.
        _dialogProgression = DialogProgress.ShowCurrent;
        BackgroundPanel.SceneObject.ActiveSelf = CloseButton.SceneObject.ActiveSelf = _data.EnableClickOnBackground;
        CarouselView.InitCarousel(DialogPanelCount, 0);
        HelpPictureBubble.ActiveSelf = false;
        OnDialogReady();
    }

    public void OnBackKey()
    {
        if (_data.EnableClickOnBackground)
            CloseView();
    }

    public void OnAssetReferenceLoaded(Template? content)
    {
        // Without content the bubble stays hidden, as SetInitialData left it.
        if (content == null)
            return;
        content.Instantiate(HelpContentContainer);
        HelpPictureBubble.ActiveSelf = true;
    }

    protected override void OnLoaded()
    {
        Continue.Clicked.Add(() => Turn(DialogProgress.ShowNext));
        Previous.Clicked.Add(() => Turn(DialogProgress.ShowLast));
        BackgroundPanel.Clicked.Add(CloseView);
        CloseButton.Clicked.Add(CloseView);
    }

    protected override void OnOpenedView()
    {
        // Paired with the removal in OnClosingView, so that the animation turns pages only between
        // opening and closing.
        AnimationEventHandler.OnAnimationEvent += OnDialogReady;
        Animator.SetBool("IsVisible", true);
    }

    protected override void OnClosingView()
    {
        // Otherwise the picture of this dialog would still be there when the view opens for
        // another one.
        RemoveChildren(HelpContentContainer.Transform);
        AnimationEventHandler.OnAnimationEvent -= OnDialogReady;
    }

    protected override void OnClosed() => MessageHub.Publish(new DialogCompletedEvent());

    /// <summary>Turns the page. The text changes when the animation has hidden it.</summary>
    private void Turn(DialogProgress direction)
    {
        // A second click before the animation event overwrites the first, so one event turns at
        // most one page.
        _dialogProgression = direction;
        Animator.SetTrigger("Switch");
    }

    private void OnDialogReady()
    {
        DialogNpcPortrait.ZoneType = _data.Npc;
        DialogNpcName.Key = UiLoca.LocaName(_data.Npc);
        var step = _dialogProgression switch { DialogProgress.ShowNext => 1, DialogProgress.ShowLast => -1, _ => 0 };
        // With 3 pages, ShowNext on index 2 gives 3, which is clamped back to 2. There must be at
        // least one page, because Math.Clamp throws when the upper bound is -1.
        _currentDialogIndex = Math.Clamp(_currentDialogIndex + step, 0, DialogPanelCount - 1);
        DialogText.Key = _data.DialogKeys[_currentDialogIndex];
        Continue.Interactable = _currentDialogIndex < DialogPanelCount - 1;
        Previous.Interactable = _currentDialogIndex > 0;
        CarouselView.ActivatePage(_currentDialogIndex);
        // Uses up the direction, so that a further animation event redraws the same page instead
        // of turning again.
        _dialogProgression = DialogProgress.ShowCurrent;
    }
}
