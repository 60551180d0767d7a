/*
 * Describes timed boosts, each found by its ZoneType through KeyId. The speed and the two
 * production boosts share IZoneBoostConfig, so common code can read what they apply to. Order
 * reward and buddy drop boosts name an NPC instead and are only keyed configs.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneProcessSpeedBoostConfig : IZoneBoostConfig
{
    public readonly Key KeyId => ZoneType;

    /// <summary>
    /// Offers the target under a common name, as the field is called TargetType here and
    /// TargetZoneType in the production boosts.
    /// </summary>
    public readonly Key Target => TargetType;

    public Key ZoneType;
    public Key TargetType;

    /// <summary>The duration in seconds.</summary>
    public float Duration;

    /// <summary>The additional speed in percent: 100 halves the time.</summary>
    public int Percent;
}

[JsonRecord]
public struct ZoneProductionAmountBoostConfig : IZoneBoostConfig
{
    public readonly Key KeyId => ZoneType;

    public readonly Key Target => TargetZoneType;

    public Key ZoneType;
    public Key TargetZoneType;

    /// <summary>The duration in seconds.</summary>
    public float Duration;

    public int Percent;
    public int Additional;
    /// <summary>
    /// The boost's state has no field for the chance, only for Percent and Additional, so the
    /// chance has to be settled before a boost is added.
    /// </summary>
    public int ChancePercentage;
}

[JsonRecord]
public struct ZoneProductionAdditionalResourceBoostsConfig : IZoneBoostConfig
{
    public readonly Key KeyId => ZoneType;

    public readonly Key Target => TargetZoneType;

    public Key ZoneType;
    public Key TargetZoneType;

    /// <summary>The duration in seconds.</summary>
    public float Duration;

    /// <summary>
    /// The config names no resources. Those are handed over when a boost is added and are kept in
    /// its state.
    /// </summary>
    public int ChancePercentage;
}

[JsonRecord]
public struct ZoneOrderRewardBoostConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    [FilterByArcheType(ZoneArchetype.AdventureNpcType)] public Key NpcType;
    public Key ItemType;

    /// <summary>The duration in seconds.</summary>
    public float Duration;

    public int Percent;
}

[JsonRecord]
public struct ZoneBuddyDropBoostConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    [FilterByArcheType(ZoneArchetype.AdventureNpcType)] public Key BuddyType;

    /// <summary>The duration in seconds.</summary>
    public float Duration;

    public int Percent;
}
