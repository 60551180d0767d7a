namespace Modules.ZoneSimulation.Logic;

/// <summary>The places that a query for entities searches.</summary>
[Flags]
public enum Include
{
    /// <summary>Objects of the design that aren't unveiled yet or were removed.</summary>
    PrePlacedAndHidden = 1,
    PrePlacedAndUnveiled = 2,
    PlayerPlaced = 4,
    ResourceFactoryItems = 8,
    Orders = 16,
    PlayerCharacter = 32,
}

/// <summary>Common combinations of <see cref="Include"/>. Any other combination can be used too.</summary>
[Flags]
public enum Has
{
    /// <summary>Objects that stand on cells of a stage.</summary>
    LocationState = Include.PrePlacedAndUnveiled | Include.PlayerPlaced,
    ZoneTypeIncludingHidden = LocationState | Include.PrePlacedAndHidden,

    /// <summary>Everything that is in the world.</summary>
    ZoneTypeState = LocationState | Include.ResourceFactoryItems | Include.Orders | Include.PlayerCharacter,
}
