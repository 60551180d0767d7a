/*
 * Keeps one state per landmark type and moves it through the levels and steps of its config.
 * PlaceBuilding adds the state at level 0, and Unlock pays for level 1. After that,
 * ScheduleCompleteStep raises a counter and HandleNextScheduledStep works it off, one step per
 * call. The stored level and levelStep are the indexes of the next step, so costs and rewards must
 * be read before they change.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Landmarks that are mended step by step. The only step of level 0 is the unlock, and the last level opens the landmark's stage. Steps are
/// scheduled first and paid when the client asks for the next one, so that it can show them one after another.
/// </summary>
public sealed class ZoneVisualProgressionBuildingLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneVisualProgressionBuildingState, Key, EntityId> buildingStates)
    : ZoneLogic(locator), IZoneVisualProgressionBuildingLogic
{
    /// <summary>
    /// A step without a material list is free, as null becomes an empty list.
    /// </summary>
    public IReadOnlyList<ZoneIntData> GetUnlockCost(Key zoneKey) => UnlockStepOf(zoneKey).RequiredMaterials ?? [];

    public List<ZoneIntData> GetUnlockRewards(Key zoneKey) => UnlockStepOf(zoneKey).Rewards ?? [];

    public IReadOnlyList<ZoneIntData> GetNextStepCost(Key zoneKey) => NextStepOf(zoneKey).RequiredMaterials ?? [];

    public List<ZoneIntData> GetUpgradeRewards(Key zoneKey) => NextStepOf(zoneKey).Rewards ?? [];

    /// <summary>
    /// The level is capped at the last index: with 4 levels, a landmark at level 4 still gives the
    /// rewards that end level 3.
    /// </summary>
    public List<ZoneIntData> GetFinalStepRewards(Key zoneKey) =>
        LevelOf(zoneKey, Math.Min(GetLevel(zoneKey), GetMaxLevel(zoneKey) - 1)).Steps[^1].Rewards ?? [];

    public ZoneDialogChapter GetUpgradeDialog(Key buildingType, uint level) =>
        Design.GetDialog(LevelOf(buildingType, level).AfterUpgradeDialogType);

    public bool TryGet(Key zoneKey, out ZoneVisualProgressionBuildingState state) => buildingStates.TryGet(zoneKey, out state);

    /// <summary>
    /// States are keyed by type, so this searches them all. A miss yields a default state,
    /// recognised by its empty ReferenceId.
    /// </summary>
    public bool TryGet(EntityId entityId, out ZoneVisualProgressionBuildingState state)
    {
        state = buildingStates.FirstOrDefault(building => building.Id == entityId);
        return state.ReferenceId != Key.None;
    }

    public uint GetLevel(Key zoneKey) => buildingStates.Get(zoneKey).level;

    public uint GetMaxLevel(Key zoneKey) => (uint)ConfigOf(zoneKey).Levels.Count;

    public bool IsUnderConstruction(Key zoneKey) => GetLevel(zoneKey) < GetMaxLevel(zoneKey);

    /// <summary>
    /// True from PlaceBuilding on, even before the unlock.
    /// </summary>
    public bool IsBuildingPlaced(Key zoneKey) => buildingStates.Contains(zoneKey);

    public bool HasPendingUpgradeStep() => buildingStates.Any(IsPending);

    public bool HasPendingUpgradeStep(Key zoneKey) => IsPending(buildingStates.Get(zoneKey));

    /// <summary>
    /// First throws if no step is scheduled.
    /// </summary>
    public Key GetNextPendingUpgradeStep() => buildingStates.First(IsPending).ReferenceId;

    /// <summary>
    /// A landmark whose config names no valid stage doesn't unlock one at any level.
    /// </summary>
    public bool IsExplorationStageUnlocked(Key zoneKey) => GetExplorationStage(zoneKey).IsValid && HasReachedLastLevel(zoneKey);

    /// <summary>
    /// The level check comes first, so that the cost is read only for a level that has steps. With
    /// 4 levels, a landmark can progress at levels 0 to 2 but not at 3.
    /// </summary>
    public bool CanProgress(Key zoneKey) =>
        !HasReachedLastLevel(zoneKey)
        && Locator.UnlockLogic.IsTypeUnlocked(zoneKey)
        && Locator.ItemLogic.CanDeduct(GetNextStepCost(zoneKey), useHardCurrency: false).HasEnough;

    public IReadOnlyList<Key> GetProgressableBuildings() =>
        buildingStates.Select(building => building.ReferenceId).FilteredList(CanProgress);

    /// <summary>
    /// Returns the finished steps and the total of the current level, such as (2, 5). A landmark
    /// past its levels has no steps to count, hence the refusal.
    /// </summary>
    public (uint, uint) GetStepProgress(Key zoneKey) =>
        IsUnderConstruction(zoneKey)
            ? (buildingStates.Get(zoneKey).levelStep, (uint)LevelOf(zoneKey, GetLevel(zoneKey)).Steps.Count)
            : throw Refusal($"Building {zoneKey} is not under construction");

    public EntityId GetExplorationStage(Key zoneKey) => ConfigOf(zoneKey).ExplorationStageId;

    /// <summary>
    /// Key.None is answered without a config lookup, so the result of a search that found no
    /// landmark can be passed in.
    /// </summary>
    public EntityId GetExplorationQuestRequirement(Key zoneKey) =>
        zoneKey == Key.None ? EntityId.Invalid : ConfigOf(zoneKey).ExplorationStageRequiredQuest;

    public Key GetProgressionBuilding(EntityId currentStage) => FindOpenerOf(currentStage).ZoneType;

    public Key GetProgressionBuildingCharacter(EntityId currentStage) => FindOpenerOf(currentStage).Npc;

    /// <summary>
    /// The new state starts at level 0 with no finished or scheduled steps, which is what Unlock
    /// expects.
    /// </summary>
    public void PlaceBuilding(Key zoneKey, EntityId entityId, EntityId stageId)
    {
        buildingStates.Add(new() { ReferenceId = zoneKey, Id = entityId }, stageId);
        Publish(new ZoneConstructionStartedEvent(entityId, zoneKey));
    }

    public void Unlock(Key zoneKey)
    {
        if (GetLevel(zoneKey) != 0)
            throw Refusal($"Not allowed to unlock already unlocked ProgressionBuilding: {zoneKey}");

        // The dialog, the cost and the rewards are all checked before the payment, so that a
        // refusal leaves the landmark locked and the items untouched.
        var dialog = GetUpgradeDialog(zoneKey, 0);
        Locator.ItemLogic.EnsurePayable(GetUnlockCost(zoneKey), useHardCurrency: false);
        Locator.ItemLogic.EnsureGrantable(GetUnlockRewards(zoneKey));

        Locator.ItemLogic.Deduct(GetUnlockCost(zoneKey), useHardCurrency: false);
        GrantAll(GetUnlockRewards(zoneKey));
        var state = buildingStates.Get(zoneKey) with { level = 1 };
        buildingStates.Set(state);
        TellQuests(Key.QuestActionProgressionBuildingUnlocked, zoneKey);
        Publish(new ZoneProgressionBuildingLevelIncreasedEvent(zoneKey, state.level));
        Locator.DialogLogic.ScheduleDialog(state.Id, dialog);
    }

    /// <summary>
    /// Only counts the step. Whether the player can pay is checked when the step is handled, so
    /// several steps can wait at once.
    /// </summary>
    public void ScheduleCompleteStep(Key zoneKey)
    {
        var state = buildingStates.Get(zoneKey);
        state.pendingUpgradeSteps++;
        buildingStates.Set(state);
        Publish(new ZoneProgressionBuildingStepScheduledEvent(zoneKey));
    }

    /// <summary>Completes the next step. If the player can't pay for it, it stays scheduled.</summary>
    public void HandleNextScheduledStep()
    {
        // Takes the first landmark with a scheduled step; the others wait for later calls.
        var type = buildingStates.FirstOrDefault(IsPending).ReferenceId;
        var state = buildingStates.Get(type);
        // Read before the step is completed, because the last step of a level raises the level and
        // would lead to the next level's dialog.
        var dialog = GetUpgradeDialog(type, state.level);
        Locator.ItemLogic.EnsurePayable(GetNextStepCost(type), useHardCurrency: false);
        Locator.ItemLogic.EnsureGrantable(GetUpgradeRewards(type));

        state.pendingUpgradeSteps--;
        // Must be stored before CompleteStep, which reads the state again. Storing this copy
        // afterwards would undo the new step or level.
        buildingStates.Set(state);
        CompleteStep(type);
        Locator.DialogLogic.ScheduleDialog(state.Id, dialog);
    }

    private void CompleteStep(Key zoneKey)
    {
        // Cost and rewards belong to the step at the stored levelStep, so both are handled before
        // it moves on.
        Locator.ItemLogic.Deduct(GetNextStepCost(zoneKey), useHardCurrency: false);
        GrantAll(GetUpgradeRewards(zoneKey));

        var state = buildingStates.Get(zoneKey);
        // In a level of 3 steps, levelStep goes from 1 to 2 and is stored; the next time it
        // reaches 3, and the level rises instead.
        if (++state.levelStep < LevelOf(zoneKey, state.level).Steps.Count)
        {
            buildingStates.Set(state);
            Publish(new ZoneProgressionBuildingStepIncreasedEvent(zoneKey, state.level));
            return;
        }

        // Quests hear of the last step of a level only, not of the steps before it.
        TellQuests(Key.QuestActionBuildingStepCompleted, zoneKey);
        // levelStep returns to 0 because it indexes the steps of the new level.
        buildingStates.Set(state with { level = (ushort)(state.level + 1), levelStep = 0 });
        Publish(new ZoneProgressionBuildingLevelIncreasedEvent(zoneKey, state.level + 1));
    }

    private static bool IsPending(ZoneVisualProgressionBuildingState state) => state.pendingUpgradeSteps != 0;

    /// <summary>
    /// With 4 levels this is true from level 3 on. Adding to the level, rather than subtracting
    /// from the unsigned maximum, avoids a wrap at 0.
    /// </summary>
    private bool HasReachedLastLevel(Key zoneKey) => GetLevel(zoneKey) + 1 >= GetMaxLevel(zoneKey);

    /// <summary>
    /// Reports under the home stage and without an entity, whichever stage the landmark stands on.
    /// </summary>
    private void TellQuests(Key action, Key zoneKey) =>
        Locator.QuestSystems.ActionPerformed(action, zoneKey, EntityIdConstants.HomeStage, EntityId.Invalid, 1);

    private ZoneConstructionLevelsWithStepsConfig ConfigOf(Key zoneKey) => Design.ConstructionLevelsWithStepsConfig.Get(zoneKey);

    /// <summary>
    /// For a stage that no landmark opens, this gives a default config, so callers get a default
    /// type or character.
    /// </summary>
    private ZoneConstructionLevelsWithStepsConfig FindOpenerOf(EntityId stage) =>
        Design.ConstructionLevelsWithStepsConfig.FirstOrDefault(building => building.ExplorationStageId == stage);

    private ZoneConstructionStepsPerLevelConfig LevelOf(Key zoneKey, uint level) => ConfigOf(zoneKey).Levels[(int)level];

    private ZoneConstructionStepPerLevelConfig UnlockStepOf(Key zoneKey) => LevelOf(zoneKey, 0).Steps[0];

    /// <summary>
    /// levelStep counts finished steps, which makes it the index of the next one. A landmark past
    /// its levels has no entry here, and the index throws.
    /// </summary>
    private ZoneConstructionStepPerLevelConfig NextStepOf(Key zoneKey) =>
        LevelOf(zoneKey, GetLevel(zoneKey)).Steps[buildingStates.Get(zoneKey).levelStep];
}
