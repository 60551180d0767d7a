using System.Collections;

namespace Pallmere.ZoneSimulation.Tests.Entities;

/// <summary>The small farm with a free area and a player at level 7, and methods to add entities.</summary>
internal sealed class EntityZone
{
    private readonly UnveilGroupId _yard, _fog;

    public EntityZone()
    {
        _yard = World.AddOpenArea();
        _fog = World.AddArea();
        World.Player.LevelData[0] = World.Player.LevelData[0] with { Level = 7 };
    }

    public World World { get; } = new();

    public IZoneLocator Locator => World.Simulation;

    /// <summary>The lists of the state with entries, except those that were filled from the beginning.</summary>
    public IEnumerable<string> FilledLists =>
        from state in (object[])[World.Home, World.Player]
        from list in state.GetType().GetFields()
        where list.GetValue(state) is IList { Count: > 0 }
            && list.Name is not (nameof(ZonePlayerState.LevelData) or nameof(ZoneStageState.UnveiledGroups))
        select list.Name;

    /// <summary>Returns an id that the design knows. It is either reserved for buildings of the player or placed on the farm.</summary>
    public EntityId Designed(int key, Key type, bool isPlaced = false, int constructionStage = 0, bool isUnveiled = false)
    {
        var id = new EntityId(key);
        var stage = World.Config.Stages[0];
        stage.ZoneTypeConfigs.Add(new() { EntityId = id, ZoneType = type });
        if (isPlaced)
        {
            stage.StageObjects.Add(new()
            {
                EntityId = id,
                StageId = stage.StageId,
                UnveilAreaId = isUnveiled ? _yard : _fog,
                X = 10,
                Y = 10,
                FootprintRotation = 1,
                ViewRotation = 30,
                ConstructionStage = constructionStage,
            });
        }

        return id;
    }

    /// <summary>Adds a building in the same way as a player.</summary>
    public EntityId Build(Key type)
    {
        var id = EntityId.Invalid;
        World.Execute(new Change(zone =>
        {
            id = zone.EntityManager.BuildEntityInStage(type, EntityIdConstants.HomeStage);
            zone.BuildModeLogic.OnBuildingAdded(id, EntityIdConstants.HomeStage);
        }));
        return id;
    }

    public void Remove(EntityId id) => World.Execute(new Change(zone =>
    {
        zone.BuildModeLogic.OnBuildingRemoved(id);
        zone.EntityManager.RemoveEntityFromStage(id);
    }));
}
