namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>A generated stage. The same inputs give the same record on every machine.</summary>
public struct ZoneProceduralStageData
{
    public EntityId StageId;

    /// <summary>The seed of the attempt that succeeded.</summary>
    public uint Seed;

    public int MapWidth;
    public int MapHeight;
    public int PlayerStartUnveilId;
    public List<ZoneProceduralUnveilGroup> ResultUnveilGroups;
    public List<ZoneProceduralWorldObject> ResultPlacedObjects;
    public List<LineInt> PathEdges;
    public List<EntityId> ResultQuestIds;
    public List<ZoneStageChallengeConfig> ResultTasks;
}

public struct ZoneProceduralUnveilGroup
{
    public int Id;
    public bool NonPlayable;

    /// <summary>The cells as x + y * map width.</summary>
    public List<int> Cells;

    public List<int> Neighbours;
}

public struct ZoneProceduralWorldObject
{
    public Key ZoneType;

    /// <summary>The object's corner with the lowest x and y.</summary>
    public int TargetCell;

    public int TargetRotation;
    public int TargetUnveilGroup;
}
