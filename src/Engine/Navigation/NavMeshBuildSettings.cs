namespace Pallmere.Engine.Navigation;

/// <summary>The size of the figures that walk, and the resolution of the ground. Lengths are world units.</summary>
public sealed record NavMeshBuildSettings
{
    public float VoxelSize { get; init; } = 0.25f;

    /// <summary>The distance that is kept from obstacles.</summary>
    public float AgentRadius { get; init; } = 0.25f;

    /// <summary>Figures can walk under anything that hangs higher than this.</summary>
    public float AgentHeight { get; init; } = 1.5f;

    /// <summary>The steepest slope that can be walked, in degrees.</summary>
    public float AgentSlope { get; init; } = 45;

    public float AgentStep { get; init; } = 0.4f;
}
