namespace Pallmere.Game.World;

/// <summary>A world object that stands on the building grid.</summary>
public abstract class GridObjectComponent : AbstractWorldObjectComponent
{
    /// <summary>The type whose footprint it has: an impostor has that of what it imitates.</summary>
    public abstract ZoneTypeNames.Key FootprintType { get; }
}
