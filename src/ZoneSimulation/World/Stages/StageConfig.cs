namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public class ZoneStageConfig : IContainerWithKey<EntityId>, IStageId
{
    public EntityId ContainerKey => StageId;

    public EntityId StageId;
    public string Name;
    public List<ZoneMarkerConfig> StageMarkers;
    public List<ZoneStageUnveilGroupConfig> StageUnveilGroups;
    public List<ZoneTypeConfig> ZoneTypeConfigs;
    public List<ZoneWorldObjectConfig> StageObjects;
    public List<ZoneInitialProductionConfig> InitialProductions;
    public List<ZoneResourceFactoryConfig> ResourceFactoryConfigs;
    public List<ZoneStageChallengeConfig> StageChallenges;
    public ZoneStageChallengeRewardConfig StageChallengeReward;
    public ZoneStageMilestonesRewardConfig StageMilestonesReward;
    public ZoneEventMilestonesRewardConfig EventMilestonesReward;
    public List<ZoneWorldPuzzleConfig> WorldPuzzles;

    public EntityId GetStageId() => StageId;
}

[JsonRecord]
public struct ZoneStageMetaConfig : IStageId
{
    public EntityId StageId;
    public EntityId PreviousStage;
    public string Name;
    public int Width;
    public int Height;
    public float OffsetX;
    public float OffsetY;
    public float OffsetZ;
    public int PlayerStartX;
    public int PlayerStartY;
    public int BuildingGridX;
    public int BuildingGridY;
    public int BuildingGridWidth;
    public int BuildingGridHeight;
    public ZoneStageType StageType;
    public bool IsDebugStage;
    public Key WeatherCondition;
    public Key StagePrefabsConfig;
    public AssetVariation Theme;
    public List<Key> PlayerCharacters;

    public readonly EntityId GetStageId() => StageId;
}

public enum ZoneStageType
{
    Buildable = 0,
    Exploration = 1,
    NotUsed = 2,
    Event = 3,
    TimedStage = 4,
    MazeEventStage = 5,
    TileEventStage = 6,
    ProceduralStage = 7,
    RiftTreasureStage = 8,
    MultiStageEventStage = 9,
    VisualProgressionStage = 10,
}

[JsonRecord]
public struct ZoneMarkerConfig
{
    public EntityId Entity;
    public EntityId StageId;
    public int X;
    public int Y;
}

[JsonRecord]
public struct ZoneStageExitConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public ZoneIntData StageExitCosts;
}
