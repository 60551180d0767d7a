/*
 * Player actions for collecting from, upgrading and converting limited production buildings. Each
 * one carries only the id of the building and forwards it to one of two logics, depending on
 * whether the building is upgradeable. The actions check nothing themselves, so any refusal has to
 * come from the logic.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneCollectLimitedProductionBuildingAction : ISinglePlayerAction
{
    public required EntityId BuildingId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.LimitedProductionBuilding;
    public readonly string FeatureSubType => "Collect";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.LimitedProductionBuildingLogic.Collect(BuildingId);
}

/// <summary>
/// Converts through the logic for plain limited buildings; upgradeable ones have their own action,
/// which calls another logic.
/// </summary>
public struct ZoneConvertLimitedProductionBuildingAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Upgrade;
    public readonly string FeatureSubType => "";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.LimitedProductionBuildingLogic.ConvertBuilding(Id);
}

/// <summary>
/// Counts under the Upgrade feature like the plain conversion, but with a subtype of its own.
/// </summary>
public struct ZoneConvertUpgradeableLimitedProductionBuildingAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Upgrade;
    public readonly string FeatureSubType => "Convert";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.UpgradeableLimitedProductionBuildingLogic.Convert(Id);
}

/// <summary>
/// Despite the shorter name, this goes to the upgradeable building logic. It is reported under
/// LimitedProductionBuilding, as collecting is, and not under Upgrade.
/// </summary>
public struct ZoneUpgradeLimitedProductionBuildingAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.LimitedProductionBuilding;
    public readonly string FeatureSubType => "upgrade";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.UpgradeableLimitedProductionBuildingLogic.Upgrade(Id);
}
