/*
 * Design records that describe stages, their markers and their exits, as read from JSON. Stages
 * are identified by EntityId, exits by the key of their object type.
 */
namespace Modules.ZoneSimulation.Config;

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

/// <summary>
/// The numbers are written out so that inserting or reordering members doesn't change the value of
/// the others. New types need an unused number.
/// </summary>
public enum ZoneStageType
{
    Buildable = 0,
    Exploration = 1,
    NotUsed = 2,
    Event = 3,
    TimedStage = 4,
    MazeEventStage = 5,
    TileEventStage = 6,
    /// <summary>
    /// The only type into which ZoneProceduralStageLogic loads a generated stage.
    /// </summary>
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
