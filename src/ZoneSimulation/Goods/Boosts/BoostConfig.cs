namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneProcessSpeedBoostConfig : IZoneBoostConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public readonly ZoneTypeNames.Key Target => TargetType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneTypeNames.Key TargetType;

    /// <summary>In seconds.</summary>
    public float Duration;

    /// <summary>Extra speed: 100 halves the time.</summary>
    public int Percent;
}

[JsonRecord]
public struct ZoneProductionAmountBoostConfig : IZoneBoostConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public readonly ZoneTypeNames.Key Target => TargetZoneType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneTypeNames.Key TargetZoneType;

    /// <summary>In seconds.</summary>
    public float Duration;

    public int Percent;
    public int Additional;
    public int ChancePercentage;
}

[JsonRecord]
public struct ZoneProductionAdditionalResourceBoostsConfig : IZoneBoostConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public readonly ZoneTypeNames.Key Target => TargetZoneType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneTypeNames.Key TargetZoneType;

    /// <summary>In seconds.</summary>
    public float Duration;

    public int ChancePercentage;
}

[JsonRecord]
public struct ZoneOrderRewardBoostConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    [FilterByArcheType(ZoneArchetype.AdventureNpcType)] public ZoneTypeNames.Key NpcType;
    public ZoneTypeNames.Key ItemType;

    /// <summary>In seconds.</summary>
    public float Duration;

    public int Percent;
}

[JsonRecord]
public struct ZoneBuddyDropBoostConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    [FilterByArcheType(ZoneArchetype.AdventureNpcType)] public ZoneTypeNames.Key BuddyType;

    /// <summary>In seconds.</summary>
    public float Duration;

    public int Percent;
}
