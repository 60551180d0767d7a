namespace Modules.ZoneSimulation.Data;

/// <summary>An amount of one type: the unit in which items are granted, spent, stored and rewarded.</summary>
[JsonRecord]
public record struct ZoneIntData
{
    public static readonly ZoneIntData None = default;

    public Key ZoneType;
    public int Value;

    public ZoneIntData(Key zoneType, int value)
    {
        ZoneType = zoneType;
        Value = value;
    }

    public readonly override string ToString() => $"[ZoneIntData] {Value} {GameEnum.GetName(ZoneType)}";
}
