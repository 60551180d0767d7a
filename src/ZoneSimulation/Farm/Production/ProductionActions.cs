/*
 * Player actions for production buildings, each a plain value that names one building and the
 * player's choices. ExecuteOn passes these to the logic found through the locator: starting and
 * unlocking go to ProductionBuildingLogic, refuelling to AutoProductionLogic. The structs check
 * nothing themselves, so a refusal comes from the logic that they call.
 */
namespace Modules.ZoneSimulation.Actions.Production;

public struct ZoneProductionStartAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }
    /// <summary>
    /// The item to produce, not the type of the building; the building is given by Id.
    /// </summary>
    public required Key ZoneType;
    public bool UseHardCurrency;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Production;
    public readonly string FeatureSubType => "start";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ProductionBuildingLogic.Create(Id, ZoneType, UseHardCurrency);
}

public struct ZoneProductionUnlockSlotAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Production;
    public readonly string FeatureSubType => "unlock_slot";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ProductionBuildingLogic.UnlockSlot(Id);
}

public struct ZoneAutoProductionRefuelAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// When false, Refuel refuses unless storage holds at least one fuel item; when true, that
    /// storage check is skipped.
    /// </summary>
    public bool UseHardCurrency;

    public readonly MainFeature FeatureMainType => MainFeature.Production;
    public readonly string FeatureSubType => "refuel";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.AutoProductionLogic.Refuel(Id, UseHardCurrency);
}
