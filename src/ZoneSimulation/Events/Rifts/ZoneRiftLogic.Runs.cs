/*
 * Follows a visit from its missions to its payout. Points come from completed quests and from
 * claimable stage challenges, and are calculated from the current state whenever they are asked
 * for, so nothing has to be kept in step. `FinishActiveRift` first makes its checks, then pays,
 * closes the stage, clears the slot and starts the cooldowns. The visit's other fields survive the
 * end of the rift, so readers have to go through `IfActive`, `TryGetActiveRiftSlot` or
 * `GetActiveMissions`.
 */
using System.Diagnostics.CodeAnalysis;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// One visit to a rift. Its missions are quests, and its tasks are the stage's challenges. Rewards are only paid when the rift is finished.
/// </summary>
public sealed partial class ZoneRiftLogic
{
    private static readonly EntityId RiftStage = EntityIdConstants.RiftStage;

    /// <summary>
    /// Still holds the missions of the last visit after the slot is cleared.
    /// </summary>
    private List<EntityId> Missions => State.ActiveRiftQuests ?? [];

    /// <summary>
    /// Asks the stage again at each access, so the result must be read before the stage is closed.
    /// </summary>
    private List<StageChallengeInfo> Tasks => Locator.StageChallengeLogic.GetChallengesInfoForStage(RiftStage);

    private int FinishedTasks => Tasks.Count(task => task.IsClaimable);

    public bool TryGetActiveRiftSeed(out uint seed) => IfActive(() => State.ActiveRiftSeed, out seed);

    public bool TryGetActiveRiftAssetVariationTheme(out AssetVariation theme) =>
        IfActive(() => Design.RiftThemeConfigs.Get(GetRiftSlot(State.ActiveRiftSlot).Theme).ThemeAssetVariation, out theme);

    public bool TryGetActiveRiftMissions([NotNullWhen(true)] out IReadOnlyList<EntityId>? questIds) =>
        IfActive(() => Missions, out questIds);

    /// <summary>
    /// The second condition rejects an active rift whose group isn't valid.
    /// </summary>
    public bool TryGetActiveRiftStartUnveilGroup(out UnveilGroupId unveilGroupId) =>
        IfActive(() => State.ActiveRiftStartUnveilGroup, out unveilGroupId) && unveilGroupId.IsValid;

    public IReadOnlyList<LineInt> GetPathEdges() => State.PathEdges;

    public bool TryGetActiveRiftStartTime(out DateTime startTime)
    {
        // A treasure rift has no slot, so its loaded stage shows that it is open. Both kinds share
        // `StartTime`.
        var isOpen = HasActiveRiftSlot() || Locator.IsStageContainerLoaded(Config.TreasureStageId);
        startTime = isOpen ? State.StartTime : default;
        return isOpen;
    }

    public bool IsUserInProceduralStage() => Locator.StageLogic.GetStageType(CurrentStage) == ZoneStageType.ProceduralStage;

    public bool IsEntityInProceduralStage(EntityId entityId) => Locator.LocationLogic.GetStageId(entityId) == RiftStage;

    public bool AreAllRiftMissionsFinished() => Missions.TrueForAll(Locator.Quests.IsQuestCompleted);

    public int GetRiftPointsFromMission(EntityId questId)
    {
        var difficulty = Design.BaseQuestGd.QuestRiftMissionSettings.Get(questId).Difficulty;
        return PointsOf(difficulty) ?? throw Refusal($"Unhandled MissionDifficulty {difficulty}");
    }

    /// <summary>
    /// If missions worth 10, 20 and 30 are active and the first two are completed, the result is 30
    /// with `countOnlySolved` and 60 without.
    /// </summary>
    public bool TryGetRiftPointsFromMissionsOfActiveRift(bool countOnlySolved, out int gainedRiftPoints) => IfActive(
        () => Missions.Where(quest => !countOnlySolved || Locator.Quests.IsQuestCompleted(quest)).Sum(GetRiftPointsFromMission),
        out gainedRiftPoints);

    public int GetRiftPointsFromFinishedTasks() => Config.TaskRiftPoints * FinishedTasks;

    public int GetTotalRiftPointsFromTasks() => Config.TaskRiftPoints * Tasks.Count;

    public int GetCurrentRiftPointsOfActiveRift() =>
        TryGetRiftPointsFromMissionsOfActiveRift(countOnlySolved: true, out var points)
            ? points + GetRiftPointsFromFinishedTasks()
            : throw Refusal("Cannot get gained points from missions in active rift");

    public int GetMaxPossibleFinishRiftPoints(EntityId riftSlotId)
    {
        // The active rift has real missions and tasks, which count whether finished or not.
        if (riftSlotId == State.ActiveRiftSlot)
            return Missions.Sum(GetRiftPointsFromMission) + GetTotalRiftPointsFromTasks();

        var balancing = BalancingOf(GetRiftSlot(riftSlotId));
        // Estimates from the balancing: missions worth 10 and 30 and three tasks worth 5 give 40 +
        // 15 = 55. A difficulty without points counts as 0 here and doesn't throw.
        return balancing.RiftMissions.Sum(difficulty => PointsOf(difficulty) ?? 0) + Config.TaskRiftPoints * balancing.RiftTaskCount;
    }

    /// <summary>The rewards for a single task.</summary>
    public List<ZoneIntData> GetRiftTaskRewards() => TryGetActiveRiftSlot(out var slot) ? [.. BalancingOf(slot).RiftTaskRewards ?? []] : [];

    /// <summary>
    /// Multiplies each reward by the number of finished tasks: a reward of 5 with two finished
    /// tasks becomes 10.
    /// </summary>
    public List<ZoneIntData> GetRewardsFromFinishedTasks() =>
        FinishedTasks is > 0 and var finished ? GetRiftTaskRewards().Select(item => item with { Value = item.Value * finished }) : [];

    public List<ZoneIntData> GetRiftStageEndRewardsIncludingConversion(DateTime executionTime) =>
        TryGetActiveRiftSlot(out var slot)
            ? AfterConversion(
                [new(Key.RiftPoints, GetCurrentRiftPointsOfActiveRift()), .. GetEndItems(slot)], Config.RiftStageEndItemConversion,
                    executionTime)
            : [];

    public void StartAllRiftMissions() => GetActiveMissions().ForEach(Locator.QuestSystems.StartQuestManually);

    public void StartRiftMission(EntityId riftMissionStarterId)
    {
        if (!Locator.UnveilLogic.IsEntityUnveiled(riftMissionStarterId))
            throw Refusal("Cannot start a RiftMission that is not unveiled");

        Locator.QuestSystems.StartQuestManually(
            GetActiveMissions()[Design.RiftMissionConfigs.Get(TypeOf(riftMissionStarterId)).MissionIndex]);
    }

    public void FinishActiveRift()
    {
        if (!TryGetActiveRiftSlot(out var slot))
            throw Refusal("Player already has no active rift");
        if (HasCooldown(slot.RiftSlotId))
            throw Refusal("RiftSlot is already on cooldown");
        if (!AreAllRiftMissionsFinished())
            throw Refusal("Cannot Finish Rift when there are still unfinished missions");

        // The last checks before the first change. A check added below
        // `ParticipateOnRunningSeason` could fail with part of the payout already made.
        EnsureNoOldSeason();
        EnsureEndGrantable(GetEndItems(slot), Config.RiftStageEndItemConversion);
        // The points and the state of the tasks are stored now, because they depend on the stage
        // that `CloseForReuse` closes below.
        var points = GetCurrentRiftPointsOfActiveRift();
        // Also true for a rift without tasks, since 0 >= 0.
        var hasAllTasks = FinishedTasks >= Tasks.Count;

        // Has to precede `CountFinishedRift`, which writes into the season's list.
        ParticipateOnRunningSeason();
        if (points > 0)
            GrantItem(new(Key.RiftPoints, points));
        CountFinishedRift(slot.RiftSlotId);
        GrantAll([.. GetRewardsFromFinishedTasks(), .. slot.EndRewards]);
        // Runs after the rewards are granted, so that items from this very rift are converted too.
        ConvertItems(Config.RiftStageEndItemConversion);
        CloseForReuse(RiftStage);
        // Clears just the slot. The seed, NPCs and start time are still needed for the cooldowns
        // and the event below.
        State = State with { ActiveRiftSlot = EntityId.Invalid };
        StartCooldowns(slot.RiftSlotId);

        Publish(new ZoneFinishedActiveRiftEvent(
            State.ActiveRiftSeed, slot.RiftSlotId, slot.Theme, State.SelectedRiftNpcs, State.StartTime, Now, points, EntryCost));
        TellQuests(Key.QuestActionFinishRiftStage, RiftStage);
        if (hasAllTasks)
            TellQuests(Key.QuestActionFinishRiftStageWithAllTasks, RiftStage);
    }

    /// <summary>
    /// Returns null for an unknown difficulty, so that the caller decides whether to refuse it or
    /// count it as 0.
    /// </summary>
    private int? PointsOf(ZoneRiftMissionDifficulty difficulty) => difficulty switch
    {
        ZoneRiftMissionDifficulty.Easy => Config.EasyRiftMissionRiftPoints,
        ZoneRiftMissionDifficulty.Medium => Config.MediumRiftMissionRiftPoints,
        ZoneRiftMissionDifficulty.Hard => Config.HardRiftMissionRiftPoints,
        _ => null,
    };

    private ZoneRiftBalancingConfig BalancingOf(ZoneRiftSlotState slot) => Design.RiftBalancingGenerationConfigs.Get(slot.Balancing);

    /// <summary>
    /// The check is needed because `Missions` can still contain the quests of a finished rift.
    /// </summary>
    private List<EntityId> GetActiveMissions() => HasActiveRiftSlot() ? Missions : throw Refusal("Cannot find active rift missions");

    /// <summary>
    /// Shared by the preview and the check before the payout, so both start from the same items.
    /// Rewards of finished quests that the player hasn't collected are included.
    /// </summary>
    private List<ZoneIntData> GetEndItems(ZoneRiftSlotState slot) =>
        [.. Locator.Quests.GetUncollectedRewardsFromFinishedQuests(RiftStage), .. GetRewardsFromFinishedTasks(), .. slot.EndRewards];

    private void CountFinishedRift(EntityId slotId)
    {
        var counts = Season.CompletedRiftsInSlot;
        // The entries are structs, so one is replaced by a changed copy in the list: the first
        // finish adds a 1, the next makes it 2.
        if (counts.TryFindIndex(count => count.RiftSlotId == slotId, out var index))
            counts[index] = counts[index] with { CompletedRifts = counts[index].CompletedRifts + 1 };
        else
            counts.Add(new() { RiftSlotId = slotId, CompletedRifts = 1 });
    }

    private void StartCooldowns(EntityId slotId)
    {
        // The cooldown is a process with the slot's own id. It belongs to the home stage because
        // the rift stage has just been closed.
        Locator.EntityManager.CreateProcess(slotId, EntityIdConstants.HomeStage);
        Locator.ProcessLogic.Start(slotId, Now, TimeSpan.FromSeconds(Config.RiftSlotCooldownDurationSeconds));
        // `Key.None` is no NPC, so it gets neither a cooldown nor a quest message. With two NPCs
        // chosen, the quests are told twice, once for each.
        foreach (var npc in State.SelectedRiftNpcs.Where(npc => npc != Key.None))
        {
            Locator.NpcGachaNpcLogic.StartNpcRiftCooldown(npc);
            TellQuests(Key.QuestActionFinishRiftWithNpc, RiftStage, npc);
        }
    }
}
