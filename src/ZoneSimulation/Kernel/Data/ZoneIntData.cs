namespace Modules.ZoneSimulation.Data;

/// <summary>An amount of one type: the unit in which items are granted, spent, stored and rewarded.</summary>
[JsonRecord]
public record struct ZoneIntData
{
    public static readonly ZoneIntData None = default;

    public ZoneTypeNames.Key ZoneType;
    public int Value;

    public ZoneIntData(ZoneTypeNames.Key zoneType, int value)
    {
        ZoneType = zoneType;
        Value = value;
    }

    public readonly override string ToString() => $"[ZoneIntData] {Value} {GameEnum.GetName(ZoneType)}";
}
