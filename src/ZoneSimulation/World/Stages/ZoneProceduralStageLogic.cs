/*
 * Checks a generated stage, turns it into a stage design and opens its first areas.
 * LoadProceduralStage replaces the generator's small area numbers with new entity ids, fills the
 * config, registers it and only then calls the other logics, which look the areas up by their new
 * ids. EnsureLoadable runs the same checks without changing anything.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Converts a generated stage into the design of an empty one. From then on it is like any other stage, but saved with the player.
/// </summary>
public sealed class ZoneProceduralStageLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneProceduralStageLogic
{
    /// <summary>
    /// Given to the areas that can't be walked on. Playable areas get no flags.
    /// </summary>
    private const ZoneStageUnveilGroupFlags BorderFlags =
        ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain | ZoneStageUnveilGroupFlags.ContainsBlocker;

    public void EnsureLoadable(ZoneProceduralStageData stageData)
    {
        if (!Locator.IsStageContainerLoaded(stageData.StageId))
            throw Refusal("Cannot Generate a procedural stage that is not loaded");
        // Null and empty lists both pass. A stage that was already loaded with objects is refused
        // here, since AddObject fills this list.
        if (Design.GetStageConfig(stageData.StageId).ZoneTypeConfigs is { Count: > 0 })
            throw Refusal("Cannot Generate a procedural stage that already has data");
        if (Locator.StageLogic.GetStageType(stageData.StageId) != ZoneStageType.ProceduralStage)
            throw Refusal("Not allowed to load procedural data into a non procedural stage");

        // Each area id must occur once, and the start area, the neighbours and the objects may
        // name only existing areas. Otherwise the id lookups while loading would throw after the
        // config had already been changed.
        var areas = stageData.ResultUnveilGroups;
        var ids = areas.Select(area => area.Id).ToHashSet();
        int[] named = [stageData.PlayerStartUnveilId, .. areas.SelectMany(area => area.Neighbours),
            .. stageData.ResultPlacedObjects.Select(x => x.TargetUnveilGroup)];
        // Fewer ids than areas means a duplicate: areas 1, 2 and 2 give two ids for three areas.
        if (ids.Count < areas.Count || !ids.IsSupersetOf(named))
            throw Refusal("The areas of the procedural stage don't have consistent ids");
    }

    public void LoadProceduralStage(ZoneProceduralStageData stageData, Key weather)
    {
        // Must stay first, as nothing below is undone if a later step throws.
        EnsureLoadable(stageData);
        var stageId = stageData.StageId;
        var config = Design.GetStageConfig(stageData.StageId);
        // Every area gets its id before any is converted, because neighbours can refer to areas
        // further down the list. Ids are created in list order, areas before objects.
        var groups = stageData.ResultUnveilGroups.ToDictionary(area => area.Id, _ => new UnveilGroupId(NewId().Key));

        config.Name = $"Procedural {stageData.Seed}";
        (config.StageUnveilGroups ??= []).AddRange(stageData.ResultUnveilGroups.Select(area => new ZoneStageUnveilGroupConfig
        {
            Id = groups[area.Id],
            StageId = stageId,
            UnveilGroupNeighbors = area.Neighbours.Select(neighbour => groups[neighbour]),
            Cells = area.Cells,
            Flags = area.NonPlayable ? BorderFlags : ZoneStageUnveilGroupFlags.None,
        }));
        foreach (var placed in stageData.ResultPlacedObjects)
            AddObject(config, placed, groups[placed.TargetUnveilGroup], stageData.MapWidth);
        config.StageChallenges = [.. stageData.ResultTasks];
        // Makes the new ids known to the design and the caches, which the calls below rely on.
        Register(config);

        Locator.StageLogic.ResetStageCompletion(stageId);
        var border = stageData.ResultUnveilGroups.Where(area => area.NonPlayable).Select(area => area.Id);
        // The border areas are opened along with the start area, which comes last. Distinct
        // prevents unveiling an area twice if the start is itself a border area.
        foreach (var area in border.Append(stageData.PlayerStartUnveilId).Distinct())
            Locator.UnveilLogic.UnveilGroupCascading(groups[area], Now);
        Locator.RiftLogic.SetPlayerStartUnveilGroup(groups[stageData.PlayerStartUnveilId]);
        Locator.WeatherLogic.SetWeatherCondition(stageId, weather);
    }

    private EntityId NewId() => Locator.EntityManager.CreateProceduralStageEntityId();

    /// <summary>
    /// Adds one entry to each of two lists, which belong together through the same entity id.
    /// </summary>
    private void AddObject(ZoneStageConfig config, ZoneProceduralWorldObject placed, UnveilGroupId area, int mapWidth)
    {
        var id = NewId();
        // Cells count row by row, so the map width is needed: at width 40, cell 85 is x = 5, y =
        // 2.
        ZoneStageUnveilGroupConfig.ToCellCoords(placed.TargetCell, mapWidth, out var x, out var y);
        (config.StageObjects ??= []).Add(
            new()
            {
                EntityId = id,
                StageId = config.StageId,
                UnveilAreaId = area,
                X = x,
                Y = y,
                FootprintRotation = placed.TargetRotation,
            });
        (config.ZoneTypeConfigs ??= []).Add(new() { EntityId = id, ZoneType = placed.ZoneType });
    }

    /// <summary>
    /// Publishes the config before any cache is reset, so that whatever is rebuilt afterwards
    /// already includes the stage. A view added to the list below must implement
    /// IZoneDataCachedAccess, as the cast is only checked at run time.
    /// </summary>
    private void Register(ZoneStageConfig config)
    {
        Locator.AddProceduralStageConfig(config);

        // The views are reset first, because one that was read while the stage was empty would hide the new areas from the caches.
        foreach (var view in (object[])[Design.StageUnveilGroups, Design.ZoneTypes, Design.StageObjects, Design.StageChallenges])
            ((IZoneDataCachedAccess)view).InvalidateIndexLookupCache();
        Locator.ClearCaches();
    }
}
