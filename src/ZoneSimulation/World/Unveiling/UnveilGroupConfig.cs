namespace Modules.ZoneSimulation.Config;

/// <summary>An area that is unveiled as a whole. Its cells are indices of the stage's grid.</summary>
[JsonRecord]
public struct ZoneStageUnveilGroupConfig : IEntityConfig
{
    /// <summary>The key is the stage's id, and not the group's.</summary>
    public readonly EntityId KeyId => StageId;

    public UnveilGroupId Id;
    [PrimaryKey] public EntityId StageId;
    public List<UnveilGroupId> UnveilGroupNeighbors;
    public List<int> Cells;
    public ZoneStageUnveilGroupFlags Flags;

    public static void ToCellCoords(int cellIndex, int stageWidth, out int x, out int y)
    {
        x = cellIndex % stageWidth;
        y = cellIndex / stageWidth;
    }

    public static int ToCellIndex(int cellX, int cellY, int stageWidth) => cellX + cellY * stageWidth;

    public readonly override string ToString() => $"Id: {Id}, StageId: {StageId}";
}

[Flags]
public enum ZoneStageUnveilGroupFlags
{
    None = 0,
    KeepFogOnUnevenTerrain = 1,
    ContainsBlocker = 2,
    BlockBuilding = 4,
    InitiallyUnveiled = 8,
    IgnoredByGuidance = 16,
    QuestUnveiled = 32,
}
