using Modules.GameEnums;
using Modules.ZoneSimulation.Ids;

namespace Pallmere.Shared.World;

public abstract class AbstractFogView : Component
{
    public abstract bool IsFlatTerrain(int cellX, int cellY, TerrainSurface terrain, Vector3 stagePosition);
}

public abstract class AbstractWorldObjectComponent : Component
{
    protected ZoneTypeNames.Key _zoneType;
}

public abstract class AbstractStageEditor : Component
{
    public Action? OnWorldObjectsUpdated;

    public abstract void RecreateWorldObjects();

    public abstract void RequestUpdateWorldObjects();

    public abstract bool SetStage(EntityId stageId);
}

/// <summary>Photographs models.</summary>
public abstract class RenderToTextureComponentBase : Component;
