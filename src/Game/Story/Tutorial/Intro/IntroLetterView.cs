/*
 * Shows a scrollable letter that can be closed once enough of it has been seen. LateUpdate
 * compares the scroll position with the range and unlocks the button, while dragging or using the
 * wheel hides the scroll hint.
 */
namespace Pallmere.Game.Story;

/// <summary>The letter in which the player gets the job on the farm. The button appears when the player has scrolled far enough.</summary>
public sealed class IntroLetterView : GameUiView, ILateUpdate
{
    [UiRef] public Button SkipButton = null!;
    [UiRef] public Animator ButtonAnimator = null!;
    [UiRef] public SceneObject ScrollHint = null!;
    [UiRef] public ScrollView Scroll = null!;
    [UiRef] public ScrollRectEventsPublisher ScrollRectEvents = null!;
    public float ScrollProgressBeforeSkipButtonDisplay = 0.8f;

    private bool _isRead;
    private bool _isWaiting;

    public void LateUpdate()
    {
        // A letter that fits without scrolling counts as read at once. With a range of 1000, the
        // button appears at an offset of 800. Scrolling back doesn't lock it again, because only
        // opening the view resets the state.
        if (!_isRead && IsOpen && (Scroll.Range.Y < 1 || Scroll.Offset.Y >= Scroll.Range.Y * ScrollProgressBeforeSkipButtonDisplay))
            SetRead(true);
        ScrollHint.ActiveSelf = _isWaiting && !_isRead;
    }

    protected override void OnLoaded()
    {
        SkipButton.Clicked.Add(CloseView);
        ScrollRectEvents.OnDragEvent += OnScrollRectDragged;
        ScrollRectEvents.OnWheelEvent += OnScrollRectDragged;
    }

    protected override void OnOpeningView()
    {
        _isWaiting = true;
        SetRead(false);
    }

    private void OnScrollRectDragged(PointerData pointer) => _isWaiting = false;

    private void SetRead(bool isRead)
    {
        _isRead = SkipButton.Interactable = isRead;
        ButtonAnimator.SetBool("ButtonIsVisible", isRead);
    }
}
