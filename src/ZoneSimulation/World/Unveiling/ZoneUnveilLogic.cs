/*
 * Turns a change in the world into newly unveiled groups and objects. The public methods start
 * from a removed or changed object, from a group, or from a design that has grown, and collect
 * what appears in a Discovery. Discover and DiscoverNeighbors fill it, recursing through groups
 * that nothing blocks, and create the objects on the way. AddNewUnveils then finishes the
 * operation: it tells the quests, saves the groups, marks their cells and publishes the events.
 * Until then IsGroupUnveiled still answers false for the groups found.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Removes the fog. An object of the design is in the world from the moment when its group is unveiled until it is removed. When nothing
/// blocks a group any more, it is cleared and its neighbours are unveiled.
/// </summary>
public sealed partial class ZoneUnveilLogic(
    IZoneLocator locator,
    IZoneCompositeSetWriteAccess<EntityId, EntityId> removedEntities,
    IZoneCompositeSetWriteAccess<UnveilGroupId, EntityId> unveiledGroups)
    : ZoneLogic(locator), IZoneUnveilLogic
{
    /// <summary>
    /// The first id is the removed object, the second the stage it was in.
    /// </summary>
    private readonly IZoneCompositeSetWriteAccess<EntityId, EntityId> _removedEntities = removedEntities;
    private readonly IZoneCompositeSetWriteAccess<UnveilGroupId, EntityId> _unveiledGroups = unveiledGroups;

    /// <summary>
    /// EnsureRemovable comes before any change. Objects of the design go through their group, which
    /// may unveil neighbours; buildings of the player are only reported to the build mode.
    /// </summary>
    public void RemoveEntity(EntityId entityId)
    {
        Locator.EntityManager.EnsureRemovable(entityId);
        if (Design.StageObjects.TryGet(entityId, out var stageObject))
            RemoveStageObject(stageObject);
        else if (Locator.BuildModeLogic.IsBuildByPlayer(entityId))
            Locator.BuildModeLogic.OnBuildingRemoved(entityId);

        // The entity is removed last, because clearing its group needs its place.
        Locator.EntityManager.RemoveEntityFromStage(entityId);
        // Unveiling may have invalidated the grid already, but at that time the entity still stood
        // in its place.
        Locator.GridLogic.InvalidateCache();
    }

    /// <summary>
    /// To be called when an object may have stopped blocking its group. It must still have its
    /// place, since the event carries its cell. The cleared event is published even when no
    /// neighbour is left to unveil.
    /// </summary>
    public void OnEntityInUnveilGroupChanged(EntityId entityId)
    {
        var group = GetGroup(GetUnveilGroupFromEntity(entityId));
        if (!IsUnveilGroupCleared(group))
            return;

        var cell = Locator.LocationLogic.GetCellFromEntity(entityId);
        Publish(new UnveilGroupClearedEvent(cell.X, cell.Y, group.Id));

        var found = new Discovery();
        DiscoverNeighbors(group, found);
        if (found.Groups.Count > 0)
            AddNewUnveils(found, group.StageId);
    }

    /// <summary>
    /// Unveils the group whatever its flags are, which makes this a way in for groups marked
    /// QuestUnveiled. For a group that is unveiled already it does nothing.
    /// </summary>
    public void UnveilGroupCascading(UnveilGroupId unveilGroupId, DateTime executionTime)
    {
        var group = GetGroup(unveilGroupId);
        var found = new Discovery();
        Discover(group, found);
        if (found.Groups.Count == 0)
            return;

        // The loop adds to the set, which must not be enumerated meanwhile, so it runs over a
        // filtered list. The spawned resources join the set so that quests and events include
        // them.
        foreach (var factory in found.Entities.FilteredList(IsIdleResourceFactory))
            found.Entities.Add(SpawnFirstResource(factory, executionTime));

        AddNewUnveils(found, group.StageId);
    }

    /// <summary>
    /// Shows one object without its group: no group is saved and no cell is marked. The Hidden flag
    /// is not checked on this path, so objects that their group left out can appear here.
    /// </summary>
    public void UnveilEntity(EntityId entityId)
    {
        if (IsEntityUnveiled(entityId))
            return;

        var stageObject = Design.StageObjects.Get(entityId);
        var found = new Discovery();
        Discover(stageObject, found);
        AddNewUnveils(found, stageObject.StageId);
    }

    /// <summary>
    /// Brings the world up to date with the design. Divided areas come first, because they add
    /// unveiled groups and rebuild the caches from which the active objects are then read. What is
    /// active but has no records yet, such as an object added to an area that was unveiled before,
    /// is created and announced stage by stage.
    /// </summary>
    public void UnveilLatecomers()
    {
        UnveilAreasThatWereCut();
        var latecomers = GetActiveEntities().FilteredList(id => !Locator.EntityManager.HasRecords(id)).Select(Design.StageObjects.Get);
        foreach (var stage in latecomers.GroupBy(stageObject => stageObject.StageId))
        {
            var found = new Discovery();
            foreach (var entityId in stage.Select(stageObject => stageObject.EntityId))
            {
                FeedFirstly(entityId, stage.Key);
                Locator.EntityManager.CreateUnveiledEntityInStage(entityId, stage.Key);
                found.Entities.Add(entityId);
            }

            AddNewUnveils(found, stage.Key);
        }

        Locator.AnimalLogic.LeaveBuiltOverPlaces();
    }

    /// <summary>Unveils the parts of areas that a newer design has divided.</summary>
    private void UnveilAreasThatWereCut()
    {
        // ToLookup reads all groups before the loop starts, which matters because AddNewUnveils
        // adds to _unveiledGroups inside it.
        foreach (var stage in _unveiledGroups.Select(GetGroup).ToLookup(group => group.StageId))
        {
            var found = new Discovery();
            // If a cleared group 1 was divided into 1 and 2, then 2 is now a hidden neighbour of a
            // cleared group and is found here. In an unchanged design these neighbours are
            // normally unveiled already.
            foreach (var group in stage.Where(IsUnveilGroupCleared))
                DiscoverNeighbors(group, found);
            // Also catches groups that are marked InitiallyUnveiled but are not in the saved set.
            // Only stages that have an unveiled group get this far.
            foreach (var group in Design.StageUnveilGroups)
            {
                if (group.StageId == stage.Key && group.Flags.IsSet(ZoneStageUnveilGroupFlags.InitiallyUnveiled))
                    Discover(group, found);
            }

            if (found.Groups.Count == 0)
                continue;

            AddNewUnveils(found, stage.Key);
            // Objects that were visible before the change have records already.
            ClearCaches();
        }
    }

    /// <summary>Gives an animal feed for its first goods when it appears.</summary>
    private void FeedFirstly(EntityId entityId, EntityId stageId)
    {
        if (!ZoneKeyLookUp.HasArchetypeType(TypeOf(entityId), ZoneArchetype.Animals)
            || !Design.InitialProductions.TryGet(entityId, out var production))
        {
            return;
        }

        // Covers all cycles of the initial production: a recipe that needs 3 of a feed, run for 2
        // cycles, adds 6.
        foreach (var feed in Design.Recipes.Get(production.ProducedGood, TypeOf(entityId)).Ingredients)
            Locator.AnimalFeedLogic.AddFeedAmount(feed.ZoneType, feed.Value * production.ProductionCycles, stageId);
    }

    private void RemoveStageObject(ZoneWorldObjectConfig stageObject)
    {
        var entityId = stageObject.EntityId;
        var caches = Caches;
        // Must be read before the removal is saved. IsBlocking answers false for a collectable or
        // blocker that was removed, so the group would not be checked and its neighbours would
        // stay in the fog.
        var wasBlocking = IsBlocking(entityId);
        var stageId = Locator.LocationLogic.GetStageId(entityId);

        _removedEntities.Add(entityId, stageId);
        caches.ActiveEntities.RemoveEntity(entityId, stageId);
        // An object with a parent neither leaves its group's list nor clears the group.
        if (Locator.ParentObjectLogic.IsParented(entityId))
            return;

        // Has to leave the list before the group is checked. For constructions and encounters
        // IsBlocking does not ask whether the object was removed, so one that is still listed
        // could go on blocking.
        caches.EntitiesByGroup[stageObject.UnveilAreaId].Remove(entityId);
        // Without this condition, each removal from a group that is clear already would publish
        // the cleared event again.
        if (wasBlocking)
            OnEntityInUnveilGroupChanged(entityId);
    }

    /// <summary>
    /// Leaves out groups marked QuestUnveiled, so that clearing a neighbour does not reveal them.
    /// </summary>
    private void DiscoverNeighbors(ZoneStageUnveilGroupConfig group, Discovery found)
    {
        foreach (var neighbor in GetNeighbors(group))
        {
            if (!neighbor.Flags.IsSet(ZoneStageUnveilGroupFlags.QuestUnveiled))
                Discover(neighbor, found);
        }
    }

    /// <summary>
    /// Adding to found.Groups is what ends the recursion. The saved set is written only in
    /// AddNewUnveils, so without it two clear neighbours would discover each other endlessly.
    /// </summary>
    private void Discover(ZoneStageUnveilGroupConfig group, Discovery found)
    {
        if (IsGroupUnveiled(group.Id) || !found.Groups.Add(group.Id))
            return;

        foreach (var stageObject in GetEntitiesInUnveilGroup(group.Id).Select(Design.StageObjects.Get))
        {
            // Hidden objects are not created, but they stay in the group's list, so one that
            // blocks still keeps the group from being cleared.
            if (!stageObject.Hidden)
                Discover(stageObject, found);
        }

        // Groups of a single empty cell are always unveiled, because they would remain as specks of fog.
        foreach (var neighbor in GetNeighbors(group))
        {
            if (neighbor.Cells is [_] && !IsGroupUnveiled(neighbor.Id) && GetEntitiesInUnveilGroup(neighbor.Id).Count == 0)
                found.Groups.Add(neighbor.Id);
        }

        // Checked after the objects were created, since IsBlocking may ask other logics about
        // them. If A is clear and its neighbour B holds a blocker, both are found, and the groups
        // behind B stay hidden.
        if (IsUnveilGroupCleared(group))
            DiscoverNeighbors(group, found);
    }

    /// <summary>
    /// An object that has a state already, for example because UnveilEntity showed it earlier, is
    /// not created twice, but is still announced with the rest.
    /// </summary>
    private void Discover(ZoneWorldObjectConfig stageObject, Discovery found)
    {
        var entityId = stageObject.EntityId;
        if (!IsEntityRemoved(entityId) && Locator.EntityQuery.DoesNotExists(entityId, Has.ZoneTypeState))
        {
            Caches.ActiveEntities.AddEntity(entityId, stageObject.StageId);
            Locator.EntityManager.CreateUnveiledEntityInStage(entityId, stageObject.StageId);
        }

        found.Entities.Add(entityId);
    }

    /// <summary>
    /// Idle means that no production exists, so a factory that has one keeps it.
    /// </summary>
    private bool IsIdleResourceFactory(EntityId entityId) =>
        Locator.ZoneTypeLogic.TryGet(entityId, out var type)
        && Locator.ResourceFactoryLogic.IsFarmedCollectableResourceFactory(type)
        && Locator.ProductionLogic.TryGetProduction(entityId) == null;

    /// <summary>The production starts so far in the past that it ends now, or as early as a date can be.</summary>
    private EntityId SpawnFirstResource(EntityId factory, DateTime executionTime)
    {
        var good = Locator.ResourceFactoryLogic.GetInitialProductionRecipe(factory);
        var duration = TimeSpan.FromSeconds(Design.Recipes.Get(good, TypeOf(factory)).ProductionTime);
        // With an execution time of 12:00 and a duration of one hour, the production runs from
        // 11:00 to 12:00. If the execution time has fewer ticks than the duration, the end moves
        // up to the duration, and the subtraction below gives the earliest date instead of
        // throwing.
        var end = new DateTime(Math.Max(executionTime.Ticks, duration.Ticks), executionTime.Kind);

        Locator.ResourceFactoryLogic.StartProductionAt(factory, good, end - duration);
        return Locator.ResourceFactoryLogic.SpawnResourceAt(factory, end);
    }

    /// <summary>
    /// The order matters: quests hear of the objects first, then the groups are saved and their
    /// cells marked, and the events come last, so that their handlers see the finished state.
    /// </summary>
    private void AddNewUnveils(Discovery found, EntityId stageId)
    {
        List<(EntityId Entity, Key Type)> worldObjects = [];
        foreach (var entityId in found.Entities)
        {
            worldObjects.Add((entityId, TypeOf(entityId)));
            // Producers that are still being built do not get their first goods yet.
            if (Locator.AutoProductionLogic.Data.Contains(entityId) && !Locator.ConstructionLogic.IsUnderConstruction(entityId))
                Locator.AutoProductionLogic.SetFirstProductionsReady(entityId);
        }

        Locator.QuestSystems.WorldObjectUnveiled(worldObjects);
        Locator.QuestSystems.ActionPerformed(Key.QuestActionEntityUnveiled, worldObjects, CurrentStage);

        // The objects may have started a quest that has unveiled some of these groups already.
        foreach (var group in found.Groups.Where(id => !IsGroupUnveiled(id)).Select(GetGroup))
        {
            _unveiledGroups.Add(group.Id, group.StageId);
            MarkCells(Caches, group);
        }

        Locator.GridLogic.InvalidateCache();
        // Carries every group found, including those that a quest has unveiled in the meantime.
        // The event holds the set itself, so it must not be changed afterwards.
        Publish(new UnveilGroupDiscoveredEvent(stageId, found.Groups));
        Publish(new WorldObjectsCreatedEvent(stageId, found.Entities, SelectAfterCreated: false));
    }

    /// <summary>Everything that one operation unveils. Nothing is ever removed from the sets, so they keep their order.</summary>
    private sealed class Discovery
    {
        public HashSet<EntityId> Entities { get; } = [];
        public HashSet<UnveilGroupId> Groups { get; } = [];
    }
}
