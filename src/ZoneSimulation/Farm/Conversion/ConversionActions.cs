/*
 * Defines the player commands for converting an entity, feeding items to a conversion building and
 * skipping its cooldown. Each struct carries the parameters, and ExecuteOn hands them to the
 * matching logic, which makes the checks and throws if it refuses. The feature properties classify
 * the command.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneConvertEntityAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Upgrade;
    public readonly string FeatureSubType => "";

    /// <summary>
    /// The target type isn't part of the command, because the logic looks it up from the entity's
    /// current type. The flag asks for the entity to be selected afterwards.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.ConvertZoneTypeLogic.ConvertEntity(Id, true);
}

public struct ZoneConversionBuildingConvertItemAction : ISinglePlayerAction, IEntityReference, IZoneFeatureItem
{
    public required EntityId Id { get; set; }
    public required Key ItemType;
    /// <summary>
    /// An upper limit that must be at least 1. The logic takes fewer items if the building fills up
    /// sooner.
    /// </summary>
    public required int Amount;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Building;
    public readonly string FeatureSubType => "convert_item";
    public readonly Key FeatureItem => ItemType;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ConversionBuildingLogic.ConvertItem(Id, ItemType, Amount);
}

public struct ZoneConversionBuildingSkipCooldownAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Building;
    public readonly string FeatureSubType => "skip_cooldown";

    /// <summary>
    /// The price comes from the building's config, so the command doesn't carry it.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.ConversionBuildingLogic.SkipCooldown(Id);
}
