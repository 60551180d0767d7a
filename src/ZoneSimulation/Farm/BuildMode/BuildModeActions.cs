/*
 * Wraps two player commands of the build mode, placing a building and storing one, as actions with
 * a time and random states. ExecuteOn only passes the values on; the called logic does the checks
 * and throws if it refuses.
 */
namespace Modules.ZoneSimulation.Actions.Buildings;

public struct ZoneCreateBuildingAction : ISinglePlayerAction, IZoneFeatureItem
{
    public required Key ZoneType;
    public required int X;
    public required int Y;
    public int FootprintRotation;
    public bool UseHardCurrency;
    /// <summary>
    /// Asks for a won building to be used. The logic still checks that such a reward exists, and
    /// otherwise takes a stored building or charges the price.
    /// </summary>
    public bool PlaceFromRewards;
    public required EntityId StageId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Building;
    public readonly string FeatureSubType => "buy";
    public readonly Key FeatureItem => ZoneType;

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.BuildModeLogic.PurchaseBuilding(ZoneType, StageId, X, Y, FootprintRotation, UseHardCurrency, PlaceFromRewards);
}

public struct ZoneMoveBuildingToInventoryAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Building;
    public readonly string FeatureSubType => "store";

    /// <summary>
    /// The false means that the stored building isn't counted as a gift.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.BuildingInventoryLogic.AddToInventory(Id, false);
}
