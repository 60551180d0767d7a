namespace Pallmere.Game.World;

/// <summary>One kind of plant and how it is placed on the ground.</summary>
public sealed record MicroVegetationEntry(Mesh Mesh, Material Material)
{
    /// <summary>The probability relative to the other entries of its preset.</summary>
    public int Weight { get; init; } = 1;

    public float HeightOffset { get; init; }

    public float Scale { get; init; } = 1;

    /// <summary>The rotation about the vertical axis, in degrees.</summary>
    public float Rotation { get; init; }

    /// <summary>The probability that the plant is mirrored.</summary>
    public float RandomFlip { get; init; }

    /// <summary>The greatest random change of the size, as a share of it.</summary>
    public float RandomScale { get; init; }

    /// <summary>The greatest distance from the plant's point, as a share of the lattice's distance.</summary>
    public float RandomOffset { get; init; }

    /// <summary>The share of a full turn by which the plant is rotated at random.</summary>
    public float RandomRotation { get; init; }

    public bool PlaceOnWaterSurface { get; init; }

    /// <summary>How far the plant leans with the ground: 0 for upright, 1 for at a right angle to the ground.</summary>
    public float FollowSlope { get; init; }

    /// <summary>The cosine of the steepest slope on which the plant grows.</summary>
    public float RemoveFromSlope { get; init; }

    /// <summary>Whether the plant takes the colour of the ground, as grass does. Flowers keep their own colours.</summary>
    public bool TakesGroundColor { get; init; }

    /// <summary>Whether the plant casts shadows, if the quality level allows it.</summary>
    public bool CastsShadows { get; init; }

    /// <summary>
    /// The distance from the camera at which no plants of this kind are left. There are fewer of them the farther away they are.
    /// </summary>
    public float FarthestView { get; init; } = 100;
}
