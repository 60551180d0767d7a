/*
 * Configures a conversion building type: which items fill it, what a milestone pays before boosts,
 * and how long its cooldown lasts.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneConversionBuildingConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;

    /// <summary>The cooldown in seconds.</summary>
    public int CooldownDuration;

    [FilterByArcheType(ZoneArchetype.Consumable)] public Key CooldownSkipItem;
    public int CooldownSkipItemAmount;
    public ZoneIntData TargetResource;
    /// <summary>
    /// The value of an entry is the fill points per item.
    /// </summary>
    public List<ZoneIntData> SourceResources;
}
