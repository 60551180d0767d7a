namespace Pallmere.Engine.Canvas.Lists;

/// <summary>An entry of a long list. It has a view only while it can be seen.</summary>
public interface IDynamicListElement
{
    /// <summary>A view that shows this entry, usually from a pool.</summary>
    Rectangle AcquireElement();

    void ReleaseElement(Rectangle instance);

    /// <summary>Stands for the view's size until there has been one.</summary>
    Vector2 GetSizeEstimate();
}

/// <summary>How entries travel to a new place, in canvas units and seconds.</summary>
public sealed record ItemAnimationProperties
{
    public float TargetVelocity { get; init; } = 50;

    public float Acceleration { get; init; } = 100;

    /// <summary>So near its place, a slow entry creeps the rest of the way at <see cref="SnapSpeed"/>.</summary>
    public float SnapDistance { get; init; } = 50;

    public float SnapSpeed { get; init; } = 16;

    /// <summary>All that make room wait so long for each place that the moved entry travels.</summary>
    public float SeekDelayAbsolutePerIndex { get; init; } = 0.1f;

    /// <summary>And each so long for each place between it and the target.</summary>
    public float SeekDelayRelativePerIndex { get; init; } = 0.1f;

    /// <summary>The share of its speed that a waiting entry loses in a second.</summary>
    public float SeekTimeVelocityFriction { get; init; } = 0.1f;
}
