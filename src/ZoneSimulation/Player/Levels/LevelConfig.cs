namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneLevelConfigs : IZoneKeyConfig
{
    public readonly Key KeyId => Target;

    public Key Target;
    public List<ZoneLevelDefinition> levelDefinitions;
}

[JsonRecord]
public struct ZoneLevelDefinition
{
    public int Level;
    public int XpNeededForNextLevel;
    public List<ZoneIntData> LevelUpRewards;
}

[JsonRecord]
[ListConfig]
public struct ZonePlayerLevelConfig
{
    public int PlayerLevel;
    public int MaxEnergy;
    public int OrderSlots;
    public int RiftOrderSlots;
}

/// <summary>An amount that depends on the player's level. <see cref="Levels"/> must be sorted.</summary>
[JsonRecord]
public struct ZoneLevelBasedAmountConfig : IEntityConfig
{
    public readonly EntityId KeyId => Id;

    public EntityId Id;
    public List<ZoneLevelAmount> Levels;
}

[JsonRecord]
public struct ZoneLevelAmount
{
    public int PlayerLevel;
    public int Amount;
}

/// <summary>A type that depends on the player's level. <see cref="Levels"/> must be sorted.</summary>
[JsonRecord]
public struct ZoneLevelBasedZoneKeyConfig : IEntityConfig
{
    public readonly EntityId KeyId => Id;

    public EntityId Id;
    public List<ZoneLevelZoneKey> Levels;
}

[JsonRecord]
public struct ZoneLevelZoneKey
{
    public int PlayerLevel;
    public Key ZoneType;
}

/// <summary>An amount. If one of its ids is valid, the type or the number comes from a table by the player's level.</summary>
[JsonRecord]
public struct ZoneLevelBasedIntData
{
    public ZoneIntData Data;
    public EntityId LevelBasedZoneType;
    public EntityId LevelBasedAmount;
}
