namespace Modules.ZoneSimulation.Logic;

/// <summary>Steps that several kinds of events need when they are joined and when they end.</summary>
public abstract class ZoneEventKindLogic(IZoneLocator locator) : ZoneLogic(locator)
{
    protected const string NotOverYet = "Cannot finish event before it is over";
    protected const string NoEndRewardsYet = "Cannot get uncollected rewards - event is no over yet";

    protected IZoneEventLogic Schedule => Locator.EventLogic;

    protected IZoneEventPassEventLogic Passes => Locator.EventPassEventLogic;

    /// <summary>Adds up the amounts of each type. Types are in the order in which they first appear.</summary>
    protected static List<ZoneIntData> Merge(params IEnumerable<ZoneIntData>[] lists)
    {
        var merged = new List<ZoneIntData>();
        foreach (var list in lists)
            ItemUtils.AddItemsToItemList(list, merged);
        return merged;
    }

    /// <summary>Returns the event if it can be joined, for kinds that store the joined event in their own record.</summary>
    protected ZoneEventTimeInfo GetJoinableEvent(Key kind, EntityId eventId, bool isJoined, GameFeatureFlags flag)
    {
        if (isJoined)
            throw Refusal($"Cannot participate on a {kind} - already participating");
        if (!Locator.UnlockLogic.IsFeatureUnlocked(Key.SeasonalEventsFeature))
            throw Refusal($"Cannot participate on a {kind} - feature is not yet unlocked");
        if (!Locator.FeatureFlagsLogic.IsEnabled(flag))
            throw Refusal($"Cannot participate on a {kind} - featureflag is disabled");
        if (!Schedule.TryGetRunningEvent(kind, Now, out var running))
            throw Refusal($"Cannot participate on a {kind} - event is not scheduled");
        if (running.EventId != eventId)
            throw Refusal($"Cannot participate on a {kind} {eventId}, but found {running.EventId} as the next running event");
        return running;
    }

    /// <summary>Starts the container's quests again, even those that an earlier run has completed.</summary>
    protected void RestartQuests(EntityId container)
    {
        Locator.QuestSystems.ResetCompletedQuestsFromStage(container);
        Locator.QuestSystems.StageEntered(container);
    }

    protected void TellQuests(Key action, EntityId stageId, Key item = Key.None) =>
        Locator.QuestSystems.ActionPerformed(action, item, stageId, EntityId.Invalid, 1);

    protected int CountVisibleQuests(EntityId container, bool completed) =>
        Locator.Quests.CountQuestsOnStage(container, excludeInProgress: completed, excludeHidden: true, excludeInactive: false);

    /// <summary>Counts the completed goals. The quest with the grand prize isn't one.</summary>
    protected int CountCompletedGoals(EntityId container) =>
        Math.Min(CountVisibleQuests(container, completed: true), CountVisibleQuests(container, completed: false) - 1);

    protected void EnsurePassJoinable(EntityId passId)
    {
        if (passId.IsValid)
            Passes.EnsureJoinable(passId);
    }

    protected void JoinPass(EntityId passId, ZoneEventPassHost host)
    {
        if (passId.IsValid)
            Passes.ParticipateOnEvent(passId, host);
    }

    protected bool IsPassActive(EntityId passId) => passId.IsValid && Passes.IsEventPassActive(passId);

    protected List<ZoneIntData> GetUnclaimedPassRewards(EntityId passId) => IsPassActive(passId) ? Passes.GetUnclaimedRewards(passId) : [];

    protected IReadOnlyList<Key> GetMainPassReward(EntityId passId) =>
        passId.IsValid ? [Passes.GetLastMilestones(passId, 1)[0].PassReward.ZoneType] : [];

    protected void FinishPass(EntityId passId)
    {
        if (IsPassActive(passId))
            Passes.FinishActiveEvent(passId);
    }

    /// <summary>The rewards of finished quests and achievements, and the grand prize if they earn it.</summary>
    protected List<ZoneIntData> GetUncollectedQuestRewards(EntityId eventId)
    {
        var achievements = Locator.EventMilestones;
        var earnsGrandPrize = !achievements.IsFinalRewardClaimed(eventId)
            && achievements.IsFinalRewardClaimable(eventId, isEventEnding: true);
        return
        [
            .. Locator.Quests.GetUncollectedRewardsFromFinishedQuests(eventId),
            .. achievements.GetUncollectedRewardsFromFinishedQuests(eventId),
            .. earnsGrandPrize ? achievements.GetGrandPrizeRewards(eventId) : [],
        ];
    }

    protected void CleanUpQuests(EntityId eventId)
    {
        Locator.Quests.CleanUpActiveQuestsFromStage(eventId);
        Locator.EventMilestonesLogic.CleanupActiveQuestsAndCollectUncollectedRewards(eventId);
    }

    protected List<ZoneIntData> AfterConversion(List<ZoneIntData> rewards, List<ZoneEventEndItemConversionConfig>? rules, DateTime time) =>
        Locator.EventEndItemConversionLogic.GetItemConversionResultForOwnedAndUnclaimedItems(rewards, rules, time);

    /// <summary>
    /// Refuses if any reward of the event's end can't be granted. The end pays in several steps, and if a later one refused, the next
    /// attempt would pay the earlier ones again.
    /// </summary>
    protected void EnsureEndGrantable(List<ZoneIntData> rewards, List<ZoneEventEndItemConversionConfig>? conversions) =>
        Locator.ItemLogic.EnsureGrantable([.. rewards, .. AfterConversion(rewards, conversions, Now)]);

    protected void ConvertItems(List<ZoneEventEndItemConversionConfig>? rules) =>
        Locator.EventEndItemConversionLogic.ConvertItems(rules, Now);

    protected void CloseUnlessClosing(EntityId stageId)
    {
        if (!Locator.StageLogic.IsStageClosedOrClosing(stageId))
            Locator.StageLogic.CloseStageNow(stageId);
    }

    /// <summary>Closes a stage that will be played again from its first quest on.</summary>
    protected void CloseForReuse(EntityId stageId)
    {
        CloseUnlessClosing(stageId);
        Locator.QuestSystems.ResetCompletedQuestsFromStage(stageId);
    }

    /// <summary>
    /// Returns the number of fragments that the player has. It is the full number once the building stands, in either of its forms.
    /// </summary>
    protected int GetFragmentProgress(Key fragment)
    {
        var building = Design.Fragments.Get(fragment).Building;
        var stands = Stands(building) || Stands(Locator.ConvertZoneTypeLogic.GetConvertType(building));
        return stands ? GetRequiredFragments(building) : Locator.FragmentLogic.GetAmount(fragment);

        bool Stands(Key type) => type != Key.None && Locator.ZoneTypeLogic.Any(type, exists: true);
    }

    protected int GetRequiredFragments(Key building) => Locator.FragmentLogic.GetRequiredFragmentsForBuilding(building).Value;
}
