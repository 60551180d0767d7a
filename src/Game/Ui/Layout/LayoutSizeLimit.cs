/*
 * Repeats the measurement of the LayoutGroup on the same object and cuts its three values to the
 * maximum for the axis. The limits count only while the component is enabled, so OnEnabled and
 * OnDisabled both queue a new layout. Code that changes a limit in between has to call SetDirty
 * itself.
 */
namespace Pallmere.Game.Ui;

/// <summary>Limits the width or height that the row or column on the same object requests.</summary>
public sealed class LayoutSizeLimit : Component, ILayoutElement
{
    public bool LimitWidth;
    public float MaxWidth;
    public bool LimitHeight;
    public float MaxHeight;

    public int LayoutPriority => int.MaxValue;

    public float ClampWidth(float value) => LimitWidth && Enabled ? Math.Min(value, MaxWidth) : value;

    public float ClampHeight(float value) => LimitHeight && Enabled ? Math.Min(value, MaxHeight) : value;

    public LayoutSize Measure(Axis axis)
    {
        if (!(axis == Axis.Horizontal ? LimitWidth : LimitHeight) || Get<LayoutGroup>() is not { } group)
            return LayoutSize.NoOpinion;
        var (minimum, preferred, flexible) = group.Measure(axis);
        // With a MaxWidth of 300, a minimum of 100 stays 100 and a preferred width of 450 becomes
        // 300.
        return new LayoutSize(Clamp(minimum), Clamp(preferred), Clamp(flexible));

        float Clamp(float value) => axis == Axis.Horizontal ? ClampWidth(value) : ClampHeight(value);
    }

    public void SetDirty() => LayoutQueue.Add((Rectangle)Transform);

    protected override void OnEnabled() => SetDirty();

    protected override void OnDisabled() => SetDirty();
}
