namespace Pallmere.Game.Story;

/// <summary>Darkens everything except one or two elements.</summary>
public sealed class TutorialCutoutMaskView : GameUiView, ILateUpdate
{
    [UiRef] private readonly Rectangle _cutoutShape = null!;

    private UiData _data;

    public override void SetInitialData(IUiData? data)
    {
        _data = (UiData)data!;
        UpdatePosition();
    }

    public void LateUpdate()
    {
        if (_data.UpdatePosition)
            UpdatePosition();
    }

    private void UpdatePosition()
    {
        if (_data.Target?.SceneObject.IsAlive() != true)
            return;
        var middle = PlaceOf(_data.Target);
        var size = _data.Target.Size;
        if (_data.Target2 != null && _data.Target2.SceneObject.IsAlive())
        {
            var other = PlaceOf(_data.Target2);
            var otherSize = _data.Target2.Size;
            var min = Vector2.Min(middle - size / 2, other - otherSize / 2);
            var max = Vector2.Max(middle + size / 2, other + otherSize / 2);
            middle = (min + max) / 2;
            size = new Vector2(Math.Max(max.X - min.X, max.Y - min.Y));
        }

        _cutoutShape.AnchoredPosition = middle;
        _cutoutShape.SizeDelta = size + _data.SizeDelta;
    }

    private Vector2 PlaceOf(Rectangle target) =>
        ScreenSpaceUtil.RectTransformToVirtualCameraSpace(target, Canvas, Vector2.Zero) + _data.Offset;

    /// <param name="Target2">A second target. With it, the hole is a square that contains both.</param>
    /// <param name="SizeDelta">The value that is added to the size of the hole.</param>
    /// <param name="UpdatePosition">Whether the hole follows its targets.</param>
    public readonly record struct UiData(
        Rectangle Target, Rectangle? Target2 = null, Vector2 Offset = default, Vector2 SizeDelta = default, bool UpdatePosition = false)
            : IUiData;
}
