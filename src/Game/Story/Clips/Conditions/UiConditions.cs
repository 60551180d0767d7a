/*
 * Tells the story whether screens and their elements have reached a wanted state. Some conditions
 * look at the current state whenever they are asked, while others subscribe to an event and
 * remember that it happened. Those that subscribe remove their handler in UninitCondition. Element
 * conditions wait for their element first and do their own work in Attach.
 */
namespace Pallmere.Game.Story;

public sealed class UIIsCurrentlyOpenClosedCondition(UiViewType window, bool open)
    : StateCondition(game => game.UiServiceWrapper.IsUiCurrentlyOpen(window) == open);

public sealed class UIOpenedCondition(UiViewType windowToBeOpened, float openDelaySeconds = 0) : BaseCompleteCondition
{
    private double? _openedAt;

    /// <summary>
    /// A null _openedAt makes the comparison false. With a delay of 2 and an _openedAt of 10, the
    /// condition is met from 12 on.
    /// </summary>
    public override bool IsCompleted() => Time.Now - _openedAt >= openDelaySeconds;

    protected override void InitCondition()
    {
        // For a window that is already open, the delay counts from here and not from its real
        // opening.
        _openedAt = Locator.UiServiceWrapper.IsUiCurrentlyOpen(windowToBeOpened) ? Time.Now : null;
        Locator.UiServiceWrapper.UiOpened += OnOpened;
    }

    protected override void UninitCondition() => Locator.UiServiceWrapper.UiOpened -= OnOpened;

    /// <summary>
    /// Keeps the first time, so reopening the window doesn't restart the delay. Another view leaves
    /// the field null.
    /// </summary>
    private void OnOpened(UiViewType view) => _openedAt ??= view == windowToBeOpened ? Time.Now : null;
}

public sealed class UIClosedCondition(UiViewType windowToBeClosed) : ListeningCondition
{
    /// <summary>
    /// A close before this subscription doesn't count, even if the window is closed now.
    /// </summary>
    protected override void Listen() => Locator.UiServiceWrapper.UiClosed += OnClosed;

    protected override void UninitCondition() => Locator.UiServiceWrapper.UiClosed -= OnClosed;

    /// <summary>
    /// With a plain assignment, the closing of another view would clear a result already reached.
    /// </summary>
    private void OnClosed(UiViewType view) => IsDone |= view == windowToBeClosed;
}

/// <summary>A condition about one element of a screen, which may appear after the checkpoint was reached.</summary>
public abstract class UiElementCondition(UiReferenceKey reference) : ListeningCondition
{
    protected sealed override void Listen() => Locator.FindOrWait([reference], this, elements => Attach(elements[0]));

    protected abstract void Attach(SceneObject element);
}

[Spare]
public sealed class UiReferenceExistsCondition(UiReferenceKey reference) : UiElementCondition(reference)
{
    protected override void Attach(SceneObject element) => IsDone = true;
}

[Spare]
public sealed class ButtonClickedCondition(UiReferenceKey buttonReference) : UiElementCondition(buttonReference)
{
    private Button? _button;

    /// <summary>
    /// Inactive children are searched too, so a button that is still hidden is found.
    /// </summary>
    protected override void Attach(SceneObject element) =>
        (_button = element.GetInChildren<Button>(includeInactive: true))?.Clicked.Add(OnClicked);

    /// <summary>
    /// The element may not have appeared yet, and then there is nothing to remove.
    /// </summary>
    protected override void UninitCondition() => _button?.Clicked.Remove(OnClicked);

    private void OnClicked() => IsDone = true;
}

[Spare]
public sealed class ToggleChangedCondition(UiReferenceKey reference) : UiElementCondition(reference)
{
    private Toggle? _toggle;

    protected override void Attach(SceneObject element) =>
        (_toggle = element.GetInChildren<Toggle>(includeInactive: true))?.Changed.Add(OnChanged);

    protected override void UninitCondition() => _toggle?.Changed.Remove(OnChanged);

    /// <summary>
    /// Switching on and switching off both count.
    /// </summary>
    private void OnChanged(bool isOn) => IsDone = true;
}

/// <summary>
/// A missing element or toggle counts as not active, because the pattern doesn't match null.
/// </summary>
[Spare]
public sealed class ToggleIsCurrentlyActiveCondition(UiReferenceKey reference) : StateCondition(game =>
    game.UiReferenceService.GetUiReference(reference)?.GetInChildren<Toggle>(includeInactive: true) is { IsOn: true });

/// <summary>
/// Met while the element is visible and isn't covered by another screen. When another element takes over the key, the condition isn't met
/// for one frame, so that everything that points at the element looks it up again.
/// </summary>
public sealed class UiReferenceReachableCondition(Func<UiReferenceKey> reference) : BaseCompleteCondition
{
    private SceneObject? _element;

    public override bool IsCompleted()
    {
        // The tuple is evaluated from left to right, so it reads the old element before Find
        // replaces it.
        var (before, element) = (_element, _element = Find());
        if (element != before || !element.IsAlive() || !element.IsActive || element.Transform is not Rectangle place)
            return false;
        var middle = element.GetInParents<UiCanvas>().ToPixel(place.ToWorldPoint(new Vector3(place.Rect.Center, 0)));
        // The hit only has to belong to the same screen, so another element of that screen at this
        // point doesn't count as cover.
        return element.GetInParents<UiPresenter>() is { IsOpen: true } screen
            && HitTest.Find(middle)?.GetInParents<UiPresenter>() == screen;
    }

    /// <summary>
    /// Without this lookup, the first check would take an existing element for a new one and fail.
    /// </summary>
    protected override void InitCondition() => _element = Find();

    private SceneObject? Find() => Locator.UiReferenceService.GetUiReference(reference());
}
