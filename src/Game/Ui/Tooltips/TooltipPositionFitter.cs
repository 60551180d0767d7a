namespace Pallmere.Game.Ui;

/// <summary>Puts a tooltip's panel at the first place around its target where all of it is on the screen.</summary>
public sealed class TooltipPositionFitter : Component, IResizeObserver
{
    private static readonly Vector2 ScreenPadding = new(10, 10);
    private static readonly Vector2 LeastPanelPadding = new(80, 80);
    private static readonly Vector2 MostPanelPadding = new(300, 300);
    private static readonly Vector2 TargetMargin = new(12, 12);

    /// <summary>From the target to the panel's middle, in sizes of the padded panel: above, beside, below, the corners, right on it.</summary>
    private static readonly Vector2[] OffsetPriorities =
    [
        new(0, 0.5f), new(-0.25f, 0.5f), new(0.25f, 0.5f), new(-0.5f, 0), new(0.5f, 0), new(-0.25f, -0.5f), new(0.25f, -0.5f),
        new(0, -0.5f),
        new(-0.5f, 0.5f), new(0.5f, 0.5f), new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0, 0),
    ];

    public PositionMode TooltipPositionMode;

    private Vector2 _targetPosition;
    private Vector2 _panelPadding = LeastPanelPadding;

    /// <summary>Where a panel goes that fits at none of the places.</summary>
    public enum PositionMode
    {
        /// <summary>To the middle of the screen.</summary>
        StandardRelativeOffsets = 0,
        FitLeftOrRightOfClickPosition = 1,
    }

    public UiCanvas Canvas => field ??= SceneObject.GetInParents<UiCanvas>()!;

    public Rectangle RectTransform => (Rectangle)Transform;

    /// <param name="targetSize">The panel keeps clear of the target, unless that is very large.</param>
    public void SetTargetPosition(Vector2 targetPosition, Vector2 offset, Vector2 targetSize)
    {
        _panelPadding = Vector2.Clamp(targetSize / 2 + TargetMargin, LeastPanelPadding, MostPanelPadding);
        _targetPosition = targetPosition + offset;
        AlignToTargetPosition();
    }

    public void AlignToTargetPosition()
    {
        if (IsRunning)
            RectTransform.LocalPosition = new Vector3(GetFittingTooltipPosition(_targetPosition), 0);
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
        // How far the panel's middle may be from the screen's.
        var room = ScreenSpaceUtil.GetVirtualSpaceSize(Canvas) / 2 - ScreenPadding - half;
        var (left, right) = (clickPosition.X - half.X - _panelPadding.X, clickPosition.X + half.X + _panelPadding.X);
        return new Vector2(
            left > -room.X ? left : right < room.X ? right : 0, room.Y < 0 ? 0 : Math.Clamp(clickPosition.Y, -room.Y, room.Y));
    }

    public void OnResized() => AlignToTargetPosition();
}
