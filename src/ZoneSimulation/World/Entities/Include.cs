namespace Modules.ZoneSimulation.Logic;

/// <summary>Where an entity query looks.</summary>
[Flags]
public enum Include
{
    /// <summary>Objects of the design that are not unveiled yet, or gone.</summary>
    PrePlacedAndHidden = 1,
    PrePlacedAndUnveiled = 2,
    PlayerPlaced = 4,
    ResourceFactoryItems = 8,
    Orders = 16,
    PlayerCharacter = 32,
}

/// <summary>The usual sums of <see cref="Include"/>; any other sum serves as well.</summary>
[Flags]
public enum Has
{
    /// <summary>What stands on the cells of a stage.</summary>
    LocationState = Include.PrePlacedAndUnveiled | Include.PlayerPlaced,
    ZoneTypeIncludingHidden = LocationState | Include.PrePlacedAndHidden,

    /// <summary>Everything that is in the world.</summary>
    ZoneTypeState = LocationState | Include.ResourceFactoryItems | Include.Orders | Include.PlayerCharacter,
}
