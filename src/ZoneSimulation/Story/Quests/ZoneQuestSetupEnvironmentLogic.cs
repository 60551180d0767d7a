/*
 * Applies the world changes that the design ties to moments in the life of a quest. Update handles
 * NPC moves, entity upgrades, weather, stage prefabs and removals, while UnveilHiddenEntities
 * handles unveiling. Both pick the entries of the quest whose trigger equals the given moment, so
 * a quest without such entries changes nothing. A lookup built on first use serves the reverse
 * question, whether a quest has unveiled a given entity, and answers it from quest state.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Changes the world when a story quest starts, when its goals are met and when it is completed.</summary>
public sealed class ZoneQuestSetupEnvironmentLogic(IZoneLocator locator, ZoneBaseQuestStateLogic stateLogic) : ZoneLogic(locator)
{
    /// <summary>
    /// Built once and then kept, so later changes to the design tables would not show up here.
    /// </summary>
    private Dictionary<EntityId, QuestUnveilConfig> HiddenEntityQuestIdLookup => field ??= FindHiddenEntities();

    private IZoneStoryQuestDesignAccess Quests => Design.BaseQuestGd;

    /// <summary>
    /// Only NPC moves and removals check here whether they are already done. Calling this twice for
    /// the same moment would request the upgrades again.
    /// </summary>
    public void Update(EntityId quest, QuestLifecycleEvent moment)
    {
        foreach (var move in Quests.QuestNpcLocationChanges.Get(quest).Where(change => change.Trigger == moment))
            MoveNpc(quest, move);

        foreach (var upgrade in Quests.QuestEntityUpgradeChanges.Get(quest).Where(change => change.Trigger == moment))
            Locator.ConvertZoneTypeLogic.ConvertEntity(upgrade.UpgradeEntity, selectAfterCreation: false);

        foreach (var weather in Quests.QuestWeatherChanges.Get(quest).Where(change => change.Trigger == moment))
            Locator.WeatherLogic.SetWeatherCondition(weather.StageId, weather.WeatherCondition);

        foreach (var prefabs in Quests.QuestStagePrefabsChanges.Get(quest).Where(change => change.Trigger == moment))
            Locator.StagePrefabsLogic.SetStagePrefabsConfig(prefabs.StageId, prefabs.StagePrefabsConfig);

        foreach (var removal in Quests.QuestRemoves.Get(quest).Where(change => change.Trigger == moment))
        {
            if (!Locator.UnveilLogic.IsEntityRemoved(removal.EntityId))
                Locator.CollectLogic.OnObjectRemoved(removal.EntityId, isCollectable: false);
        }
    }

    /// <summary>
    /// Unveils objects and areas when the goals of a quest are met or when it is completed. This is never called for the start of a quest.
    /// </summary>
    public void UnveilHiddenEntities(EntityId quest, QuestLifecycleEvent moment)
    {
        foreach (var unveil in Quests.QuestUnveils.Get(quest).Where(change => change.Trigger == moment))
        {
            if (unveil.EntityId.IsValid)
                Locator.UnveilLogic.UnveilEntity(unveil.EntityId);

            if (unveil.UnveilGroupId.IsValid)
                Locator.UnveilLogic.UnveilGroupCascading(unveil.UnveilGroupId, Now);
        }
    }

    /// <summary>
    /// An entity tied to met goals counts as unveiled in GoalsCompleted and Completed, one tied to
    /// completion only in Completed. Entities that are unveiled only through their group are not in
    /// the lookup and give false.
    /// </summary>
    public bool IsEntityUnveiledByQuest(EntityId entity) =>
        HiddenEntityQuestIdLookup.TryGetValue(entity, out var unveil)
        && (unveil.Trigger, stateLogic.GetQuestState(unveil.QuestId))
            is (QuestLifecycleEvent.QuestGoalComplete, QuestState.GoalsCompleted or QuestState.Completed)
            or (QuestLifecycleEvent.QuestComplete, QuestState.Completed);

    public IEnumerable<EntityId> GetAllAutoGuidanceEntitiesOfQuest(EntityId quest) =>
        Quests.QuestAutoGuidanceEntities.Get(quest).Select(guidance => guidance.EntityId);

    private void MoveNpc(EntityId quest, QuestToNpcLocationChange move)
    {
        var npc = move.NpcEntityId;
        var locations = Locator.LocationLogic;
        if (!locations.HasLocation(npc))
            return;

        // A parked NPC needs no marker, so the marker is read only for a real move.
        var target = move.Park ? ZoneLocationLogic.ParkedCell : CellOf(Design.Markers.Get(move.ZoneMarkerId));
        // Only the cell is compared, so an entry that changes nothing but the rotation ends here,
        // without an event.
        if (target == locations.GetCellFromEntity(npc))
            return;

        locations.ChangeLocation(npc, target.X, target.Y, move.RotationStep);
        Locator.GridLogic.InvalidateCache();

        // The stage is that of the quest, not one looked up for the NPC. The grid object is moved
        // only if that stage is buildable.
        EntityId stage = Quests.QuestStages.Get(quest).StageId;
        if (Design.StageConfigs.Get(stage).StageType == ZoneStageType.Buildable)
            Locator.GridLogic.MoveGridObject(npc, stage, target.X, target.Y, move.RotationStep, onlyAllowPlacementOnPreferredCells: false);
        Publish(new ZoneNpcMovedEvent(npc));
    }

    private static Cell CellOf(ZoneMarkerConfig marker) => new(marker.X, marker.Y);

    private Dictionary<EntityId, QuestUnveilConfig> FindHiddenEntities()
    {
        var lookup = new Dictionary<EntityId, QuestUnveilConfig>();
        foreach (var unveil in Quests.QuestUnveils.GetList())
        {
            // Invalid ids are skipped before TryAdd, so they cause no false duplicates. For a real
            // duplicate the first entry stays, and the error names both quests.
            if (unveil.EntityId.IsValid && !lookup.TryAdd(unveil.EntityId, unveil))
            {
                PallmereCoreLogger.Error(
                    $"Quest {unveil.QuestId} unveils {unveil.EntityId}, but so does {lookup[unveil.EntityId].QuestId}");
            }
        }

        return lookup;
    }
}
