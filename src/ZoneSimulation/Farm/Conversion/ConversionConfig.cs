namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneConversionBuildingConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;

    /// <summary>In seconds.</summary>
    public int CooldownDuration;

    [FilterByArcheType(ZoneArchetype.Consumable)] public ZoneTypeNames.Key CooldownSkipItem;
    public int CooldownSkipItemAmount;
    public ZoneIntData TargetResource;
    public List<ZoneIntData> SourceResources;
}
