/*
 * Shows a character's texts in a panel that can be placed next to an object. A click or the back
 * key calls Advance, which starts the Switch animation or closes the view after the last text. The
 * animation's event calls ProgressDialog, which shows the text at the index and then counts it.
 * DialogCompletedEvent is published once the view has closed.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows the texts of a character, one at a time. The text changes while the panel's animation hides it.</summary>
public sealed class NpcDialogView : GameUiView, IBackKeyHandler
{
    [UiRef] public Animator Animator = null!;
    [UiRef] public AnimationEventHandler AnimationEventHandler = null!;
    [UiRef] public LocalizedMeshText DialogText = null!;
    [UiRef] public ZoneTypeImage DialogIcon = null!;
    [UiRef] public Button Continue = null!;
    [UiRef] public Button Okay = null!;

    /// <summary>Both buttons. They appear a moment after each text, and until then no click or key takes the text away.</summary>
    [UiRef] public CanvasGroup Buttons = null!;
    [UiRef] public Button DialogPanel = null!;
    [UiRef] public Button BackgroundPanel = null!;
    [UiRef] public ZoneTypeImage DialogNpcPortrait = null!;
    [UiRef] public LocalizedMeshText DialogNpcName = null!;
    [UiRef] public Rectangle NpcDialogPanel = null!;

    private NpcDialogViewData _data = new();
    private Vector2 _usualPlace;
    /// <summary>
    /// After ProgressDialog this is the index of the next text, not of the visible one. With 2
    /// texts it is 1 while the first is shown and 2 while the last is shown, and at 2 Advance
    /// closes the view.
    /// </summary>
    private int _currentDialogIndex;
    /// <summary>
    /// True from the first SetInitialData until the view has closed.
    /// </summary>
    private bool _dialogPending;

    public int DialogPanelCount => _data.Dialog.Length;

    public override void SetInitialData(IUiData? data)
    {
        _data = (NpcDialogViewData)data!;
        _currentDialogIndex = 0;
        Place();
        DialogNpcPortrait.ZoneType = _data.Npc;
        DialogNpcName.Key = UiLoca.LocaName(_data.Npc);
        DialogPanel.Interactable = !_data.InputDisabled;
        BackgroundPanel.SceneObject.ActiveSelf = _data.EnableClickOnBackground;
        // When new data arrives while the dialog is still pending, its first text is shown and
        // counted at once. On a fresh opening the text is only shown; the first animation event
        // shows it again and counts it.
        if (_dialogPending)
            ProgressDialog();
        else if (DialogPanelCount > 0)
            ShowPart();
        _dialogPending = true;
    }

    public void OnBackKey() => Advance();

    protected override void OnLoaded()
    {
        // Place returns the panel to this position, so it must be read before the panel is moved
        // for the first time.
        _usualPlace = NpcDialogPanel.AnchoredPosition;
        AnimationEventHandler.OnAnimationEvent += ProgressDialog;
        foreach (var button in new[] { Continue, DialogPanel, BackgroundPanel })
            button.Clicked.Add(Advance);
        Okay.Clicked.Add(CloseView);
    }

    protected override void OnOpenedView() => Animator.SetBool("IsVisible", true);

    protected override void OnClosingView() => Animator.SetBool("IsVisible", false);

    protected override void OnClosed()
    {
        // The next opening has to wait for its animation event again before the first text is
        // counted.
        _dialogPending = false;
        MessageHub.Publish(new DialogCompletedEvent());
    }

    private void Place()
    {
        // Undoes the placement of an earlier dialog, since the new data may have no Position.
        NpcDialogPanel.AnchoredPosition = _usualPlace;
        if (_data.Position == null)
            return;
        NpcDialogPanel.Position = _data.Position.Position;
        // Setting the world position can also change the local depth, so Z goes back to 0 to keep
        // the panel in its parent's plane. Offset is added in local units: (10, 0) moves the panel
        // by 10 along X.
        NpcDialogPanel.LocalPosition = NpcDialogPanel.LocalPosition with { Z = 0 } + new Vector3(_data.Offset, 0);
    }

    private void Advance()
    {
        if (_data.InputDisabled || !Buttons.Interactable)
            return;
        if (_currentDialogIndex >= DialogPanelCount)
        {
            CloseView();
            return;
        }

        Animator.SetTrigger("Switch");
        // The next click would begin the change of the text again.
        Buttons.HoldBack();
    }

    private void ProgressDialog()
    {
        // An animation event after the last text, or with no texts at all, must not read past the
        // end of the array.
        if (_currentDialogIndex >= DialogPanelCount)
            return;
        ShowPart();
        _currentDialogIndex++;
    }

    private void ShowPart()
    {
        var part = _data.Dialog[_currentDialogIndex];
        // Holds only because ProgressDialog raises the index after this call.
        var isLast = _currentDialogIndex == DialogPanelCount - 1;
        DialogText.Key = part.TranslatedText.Key.Key;
        DialogIcon.ShowOrHide(part.OptionalIcon);
        Okay.SceneObject.ActiveSelf = isLast && !_data.InputDisabled;
        Continue.SceneObject.ActiveSelf = !isLast && !_data.InputDisabled;
        Buttons.HoldBack();
    }
}
