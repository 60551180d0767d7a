/*
 * Filters pointer events through an optional restriction service and derives pinches, swipes and
 * pressure from them. Process lets the base class do its work, then sends pressure for each finger
 * and compares the first two for a pinch. A press stores its start time by pointer number, and the
 * release of the same pointer uses it to measure a swipe. Negative pointer numbers belong to the
 * mouse, which takes no part in gestures. Initialize has to run before restrictions can apply.
 */
namespace Pallmere.Game.Ui;

/// <summary>
/// Checks the restrictions of tutorials and films before a press or drag reaches a screen, and detects pinches and swipes.
/// </summary>
public sealed class CustomInputModule : PointerModule
{
    private const float UsualDotsPerInch = 160;

    /// <summary>
    /// Indexed by pointer number, so only fingers 0 to 9 have a slot; IsTracked guards every
    /// access.
    /// </summary>
    private readonly double[] _pointerStartTimes = new double[10];
    private IInputRestriction? _inputRestrictionService;

    /// <summary>Raised for elements that can be zoomed. The camera detects its own pinches.</summary>
    public static event Action<PinchEventData>? OnPinch;

    public required InputConfigConfiguredAsset InputConfig { get; init; }

    private bool IsRestricted => _inputRestrictionService is { IsActive: true };

    private bool IsDraggingDisabled => IsRestricted && _inputRestrictionService!.IsAllDraggingDisabled();

    /// <param name="inputRestrictionService">The restrictions, or null if there are none.</param>
    public void Initialize(IInputRestriction? inputRestrictionService)
    {
        _inputRestrictionService = inputRestrictionService;
        // Keeps the threshold a similar physical distance on dense screens and never lowers it: 10
        // becomes 20 at 320 dots per inch but stays 10 at 96. A second call would scale the scaled
        // value again.
        DragThreshold = Math.Max(DragThreshold, (int)(Window.DotsPerInch * DragThreshold / UsualDotsPerInch));
    }

    protected override void Process()
    {
        base.Process();
        PointerData? first = null, second = null;
        foreach (var pointer in Pointers)
        {
            if (pointer.Pointer < 0)
                continue;
            SendPressure(pointer);
            if (first == null)
                first = pointer;
            else
                second ??= pointer;
        }

        if (second != null)
            TestPinch(first!, second);
    }

    protected override void OnPress(PointerData pointer)
    {
        // The time is stored even for a refused press, because OnRelease tests for a swipe
        // whatever the restrictions say.
        if (IsTracked(pointer))
            _pointerStartTimes[pointer.Pointer] = Time.Now;
        if (IsAllowed(pointer))
            Press(pointer);
        else if (pointer.Hit != null)
            _inputRestrictionService!.Refuse();
    }

    /// <summary>The mouse only highlights what may be pressed.</summary>
    protected override void OnRest(PointerData pointer) => Hover(pointer, IsHeard(pointer) ? pointer.Hit : null);

    protected override void OnMove(PointerData pointer)
    {
        var isMouse = pointer.Pointer < 0;
        if (!IsHeard(pointer))
            return;
        Hover(pointer);
        // Before the game has restrictions, only the left mouse button drags.
        if (isMouse && !IsRestricted ? pointer.Pointer == PointerId.LeftMouse : !IsDraggingDisabled)
            Drag(pointer);
    }

    /// <summary>Releases the element that was pressed, even if releases are ignored at the moment.</summary>
    protected override void OnRelease(PointerData pointer)
    {
        if (IsTracked(pointer))
            TestSwipe(pointer);
        if (IsAllowed(pointer))
            Release(pointer);
        else
            LetGo(pointer);
    }

    protected override void OnScroll(PointerData pointer)
    {
        if (IsAllowed(pointer))
            Scroll(pointer);
    }

    private void TestPinch(PointerData first, PointerData second)
    {
        var delta0 = first.FrameDelta;
        var delta1 = second.FrameDelta;
        // If one finger rests or both move in the same direction, this isn't a pinch.
        if (Vector2.Dot(delta0, delta1) >= 0)
            return;
        var place0 = first.Position;
        var place1 = second.Position;
        // Opposite movements add up here: (3, 0) and (-3, 0) differ by (6, 0), which gives 36 and
        // exceeds a threshold of 10.
        var scale = (delta0 - delta1).LengthSquared();
        // Subtracting the movements restores the previous positions, so this compares the distance
        // before the frame with the distance now.
        var isZoomIn = (place0 - delta0 - (place1 - delta1)).LengthSquared() < (place0 - place1).LengthSquared();
        if (scale > InputConfig.PinchDiffThreshold)
            OnPinch?.Invoke(new PinchEventData(scale, isZoomIn, (place0 + place1) / 2));
    }

    /// <summary>
    /// The longer axis decides, and a tie counts as vertical: (30, -40) is Down, (50, 50) is Up.
    /// </summary>
    private static MoveDirection DirectionOf(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y)
        ? way.X > 0 ? MoveDirection.Right : MoveDirection.Left
        : way.Y > 0 ? MoveDirection.Up : MoveDirection.Down;

    private static void SendPressure(PointerData pointer)
    {
        if (pointer.Hovered.Count == 0)
            return;
        var target = Dispatch.FindHandler<IPointerPressureHandler>(pointer.Hovered[^1]);
        Dispatch.Send<IPointerPressureHandler, PointerPressureEventData>(
            target, new PointerPressureEventData(pointer, pointer.Pressure), static (handler, data) => handler.OnPointerPressure(data));
    }

    private bool IsTracked(PointerData pointer) => pointer.Pointer >= 0 && pointer.Pointer < _pointerStartTimes.Length;

    /// <summary>
    /// Judges the element under the pointer now, so a press and its release can get different
    /// answers. False implies an active service, which is why OnPress may call Refuse without a
    /// null check.
    /// </summary>
    private bool IsAllowed(PointerData pointer) => !IsRestricted || _inputRestrictionService!.IsUiObjectInteractable(pointer.Hit);

    /// <summary>
    /// Fingers are always heard, and so is a mouse that is already dragging, so a drag goes on
    /// across elements that aren't allowed.
    /// </summary>
    private bool IsHeard(PointerData pointer) => pointer.Pointer >= 0 || pointer.IsDragging || IsAllowed(pointer);

    private void TestSwipe(PointerData pointer)
    {
        var duration = (float)(Time.Now - _pointerStartTimes[pointer.Pointer]);
        var way = pointer.Position - pointer.PressPosition;
        // Both limits must be exceeded: with 0.1 seconds and 100 pixels, 150 pixels in 0.3 seconds
        // is a swipe, but in 0.1 seconds it isn't. The swipe then goes to the element where the
        // touch began.
        if (duration <= InputConfig.SwipeDurationThreshold || way.Length() <= InputConfig.SquaredSwipeThreshold)
            return;
        Dispatch.Send<ISwipeHandler, SwipeEventData>(
            Dispatch.FindHandler<ISwipeHandler>(pointer.PressHit),
            new SwipeEventData(pointer, DirectionOf(way), duration),
            static (handler, data) => handler.OnSwipe(data));
    }
}
