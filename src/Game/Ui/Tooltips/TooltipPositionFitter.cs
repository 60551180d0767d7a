namespace Pallmere.Game.Ui;

/// <summary>Places the panel of a tooltip near its target, at the first place where it is completely on the screen.</summary>
public sealed class TooltipPositionFitter : Component, IResizeObserver
{
    private static readonly Vector2 ScreenPadding = new(10, 10);
    private static readonly Vector2 LeastPanelPadding = new(80, 80);
    private static readonly Vector2 MostPanelPadding = new(300, 300);
    private static readonly Vector2 TargetMargin = new(12, 12);

    /// <summary>
    /// The possible places of the panel's centre, as multiples of its size from the target: above, beside, below, at the corners, and on
    /// the target itself.
    /// </summary>
    private static readonly Vector2[] OffsetPriorities =
    [
        new(0, 0.5f), new(-0.25f, 0.5f), new(0.25f, 0.5f), new(-0.5f, 0), new(0.5f, 0), new(-0.25f, -0.5f), new(0.25f, -0.5f),
        new(0, -0.5f),
        new(-0.5f, 0.5f), new(0.5f, 0.5f), new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0, 0),
    ];

    public PositionMode TooltipPositionMode;

    private Vector2 _targetPosition;
    private Vector2 _panelPadding = LeastPanelPadding;
    private bool _coversTarget;

    /// <summary>The place of a panel that fits nowhere.</summary>
    public enum PositionMode
    {
        /// <summary>The centre of the screen.</summary>
        StandardRelativeOffsets = 0,
        FitLeftOrRightOfClickPosition = 1,
    }

    public UiCanvas Canvas => field ??= SceneObject.GetInParents<UiCanvas>()!;

    public Rectangle RectTransform => (Rectangle)Transform;

    /// <param name="targetSize">
    /// The size of the target, or null for a panel that lies on its target. Otherwise the panel doesn't cover the target, unless that is very
    /// large.
    /// </param>
    public void SetTargetPosition(Vector2 targetPosition, Vector2 offset, Vector2? targetSize)
    {
        _coversTarget = targetSize == null;
        _panelPadding = Vector2.Clamp((targetSize ?? default) / 2 + TargetMargin, LeastPanelPadding, MostPanelPadding);
        _targetPosition = targetPosition + offset;
        AlignToTargetPosition();
    }

    public void AlignToTargetPosition()
    {
        if (IsRunning)
            RectTransform.LocalPosition = new Vector3(_coversTarget ? _targetPosition : GetFittingTooltipPosition(_targetPosition), 0);
    }

    public Vector2 GetFittingTooltipPosition(Vector2 targetPosition)
    {
        var screen = ScreenSpaceUtil.GetVirtualCameraSpaceRect(Canvas);
        var reach = RectTransform.Size / 2 + ScreenPadding;
        foreach (var offset in OffsetPriorities)
        {
            var middle = targetPosition + offset * (RectTransform.Size + 2 * _panelPadding);
            if (screen.Contains(middle + reach) && screen.Contains(middle - reach))
                return middle;
        }

        return TooltipPositionMode == PositionMode.FitLeftOrRightOfClickPosition
            ? GetLeftOrRightOfClickPosition(targetPosition)
            : Vector2.Zero;
    }

    public Vector2 GetLeftOrRightOfClickPosition(Vector2 clickPosition)
    {
        var half = RectTransform.Size / 2;
        // The maximum distance between the centres of the panel and of the screen.
        var room = ScreenSpaceUtil.GetVirtualSpaceSize(Canvas) / 2 - ScreenPadding - half;
        var left = clickPosition.X - half.X - _panelPadding.X;
        var right = clickPosition.X + half.X + _panelPadding.X;
        return new Vector2(
            left > -room.X ? left : right < room.X ? right : 0, room.Y < 0 ? 0 : Math.Clamp(clickPosition.Y, -room.Y, room.Y));
    }

    public void OnResized() => AlignToTargetPosition();
}
