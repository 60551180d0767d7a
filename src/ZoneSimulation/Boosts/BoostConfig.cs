/*
 * Describes timed boosts as JSON records, one struct for each kind of effect, and each found by
 * its own zone type through KeyId. The process speed boost and both production boosts also expose
 * what they act on as Target, so code that works with IZoneBoostConfig needn't know the concrete
 * struct. The order reward and buddy drop boosts offer only the key, and their subjects have to be
 * read from their own fields.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneProcessSpeedBoostConfig : IZoneBoostConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    /// <summary>
    /// The field behind Target is TargetType here but TargetZoneType in the production boosts, so
    /// shared code should read the property.
    /// </summary>
    public readonly ZoneTypeNames.Key Target => TargetType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneTypeNames.Key TargetType;
    public float Duration;
    public int Percent;
}

[JsonRecord]
public struct ZoneProductionAmountBoostConfig : IZoneBoostConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public readonly ZoneTypeNames.Key Target => TargetZoneType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneTypeNames.Key TargetZoneType;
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
    public float Duration;
    public int ChancePercentage;
}

/// <summary>
/// Two keys, NpcType and ItemType, describe the subject, which the single Target of
/// IZoneBoostConfig could not express.
/// </summary>
[JsonRecord]
public struct ZoneOrderRewardBoostConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneTypeNames.Key NpcType;
    public ZoneTypeNames.Key ItemType;
    public float Duration;
    public int Percent;
}

[JsonRecord]
public struct ZoneBuddyDropBoostConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneTypeNames.Key BuddyType;
    public float Duration;
    public int Percent;
}
