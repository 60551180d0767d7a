namespace Pallmere.Engine.Canvas.Lists;

/// <summary>How entries move to a new place, in canvas units and seconds.</summary>
public sealed record ItemAnimationProperties
{
    public float TargetVelocity { get; init; } = 50;

    public float Acceleration { get; init; } = 100;

    /// <summary>At this distance from its place, a slow entry moves the rest of the way at <see cref="SnapSpeed"/>.</summary>
    public float SnapDistance { get; init; } = 50;

    public float SnapSpeed { get; init; } = 16;

    /// <summary>Entries that make way wait this long for each place that the moved entry passes.</summary>
    public float SeekDelayAbsolutePerIndex { get; init; } = 0.1f;

    /// <summary>Each entry that makes way also waits this long for each place between it and the target.</summary>
    public float SeekDelayRelativePerIndex { get; init; } = 0.1f;

    /// <summary>The share of its speed that a waiting entry loses in a second.</summary>
    public float SeekTimeVelocityFriction { get; init; } = 0.1f;
}
