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

/// <summary>An amount that grows with the player's level; <see cref="Levels"/> ascend.</summary>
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

/// <summary>A type that changes with the player's level; <see cref="Levels"/> ascend.</summary>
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

/// <summary>An amount whose type or number a valid id takes from a level-based table instead.</summary>
[JsonRecord]
public struct ZoneLevelBasedIntData
{
    public ZoneIntData Data;
    public EntityId LevelBasedZoneType;
    public EntityId LevelBasedAmount;
}
