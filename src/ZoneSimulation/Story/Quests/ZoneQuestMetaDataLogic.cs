/*
 * Answers questions about story quests from design tables that are looked up by quest id, and from
 * the events that the quests belong to. Several lookups supply a default when a quest has no row,
 * so such rows are needed only for exceptions. The skin of a quest links it to a kind of event,
 * and through that to the feature flag that can disable it and to the start time from which its
 * delay counts. The name of the event is found by another path, from the stage of the quest.
 * Nothing here changes quest state.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>The design of story quests, and of the events that they belong to.</summary>
public sealed class ZoneQuestMetaDataLogic(IZoneLocator locator, IZoneStoryQuestDesignAccess quests, ZoneBaseQuestStateLogic stateInfo)
    : ZoneQuestConditionMetaDataInfo(locator, quests)
{
    public static string GetLocaId(EntityId id) => $"{(uint)id.Key}";

    public static string QuestNameLocaKey(EntityId quest) => LocaKey(quest, "name", quest);

    public static string QuestDescriptionLocaKey(EntityId quest) => LocaKey(quest, "description", quest);

    public static string ConditionDescriptionLocaKey(EntityId quest, EntityId goal) => LocaKey(quest, "goal_description", goal);

    public override bool IsQuestHidden(EntityId quest) => quests.QuestsHidden.TryGet(quest)?.Value ?? false;

    /// <summary>
    /// A quest without a row counts as enabled, whereas a missing row in IsQuestHidden means false.
    /// </summary>
    public bool IsQuestEnabled(EntityId quest) => quests.QuestsEnabled.TryGet(quest)?.Value ?? true;

    public bool GetShowRewardScreen(EntityId quest) => quests.QuestShowRewardScreen.TryGet(quest)?.Value ?? false;

    public ZoneQuestSkin GetQuestSkin(EntityId quest) => quests.QuestSkins.TryGet(quest)?.Value ?? ZoneQuestSkin.Default;

    public QuestToCinematics? GetReferencedCinematic(EntityId quest) => quests.QuestsReferencedCinematics.TryGet(quest);

    public List<QuestUnlockId> GetQuestUnlocks(EntityId quest) => quests.QuestUnlocks.Get(quest);

    public string GetName(EntityId quest) => quests.QuestNames.Get(quest).StringValue;

    public Key GetNpc(EntityId quest) => quests.QuestNpcs.Get(quest).NPC;

    public int GetQuestPriority(EntityId quest) => quests.QuestPriority.Get(quest);

    /// <summary>
    /// No filter for hidden quests or feature flags is applied here, unlike in
    /// IsQuestVisibleForPlayer.
    /// </summary>
    public List<QuestText> GetActiveQuestNames() => [.. stateInfo.GetAllActiveQuests().Select(quests.QuestNames.Get)];

    /// <summary>
    /// The "or" belongs to the state pattern and not to the whole condition, so a hidden or
    /// disabled quest stays invisible in both states. Quests that are not started or already
    /// completed are invisible too.
    /// </summary>
    public bool IsQuestVisibleForPlayer(EntityId quest) =>
        !IsQuestHidden(quest)
        && !IsQuestDisabledByFeatureFlag(quest)
        && stateInfo.GetQuestState(quest) is QuestState.Active or QuestState.GoalsCompleted;

    /// <summary>Everything that completing the quest grants.</summary>
    public List<ZoneIntData> GetGrantedRewards(EntityId quest) => quests.QuestRewards.Get(quest).Select(reward => reward.Reward);

    /// <summary>The rewards that screens show: items and unlocked buildings, but no features.</summary>
    public List<ZoneIntData> GetQuestRewards(EntityId quest) =>
    [
        .. GetGrantedRewards(quest).Where(reward => !ZoneKeyLookUp.IsInGroup(reward.ZoneType, Group.UnlockFeature)),
        .. GetQuestUnlocks(quest)
            .Where(unlock => ZoneKeyLookUp.IsInGroup(unlock.UnlockType, Group.Buildings))
            .Select(unlock => new ZoneIntData(unlock.UnlockType, 1)),
    ];

    /// <summary>
    /// The plain and the Main skin of an event share one flag. Skins that are not listed never
    /// disable a quest, so a new event skin needs an arm here and in GetEventStart.
    /// </summary>
    public override bool IsQuestDisabledByFeatureFlag(EntityId quest) => GetQuestSkin(quest) switch
    {
        ZoneQuestSkin.TimedStageEvent or ZoneQuestSkin.TimedStageEventMain => !Locator.TimedStageEventLogic.IsEventFeatureFlagEnabled(),
        ZoneQuestSkin.MazeStageEvent or ZoneQuestSkin.MazeStageEventMain => !Locator.MazeEventLogic.IsEventFeatureFlagEnabled(),
        ZoneQuestSkin.ChestEvent => !Locator.ChestEventLogic.IsEventFeatureFlagEnabled(),
        _ => false,
    };

    public override bool IsQuestBlockedByStartDelay(EntityId quest) => IsQuestBlockedByStartDelay(quest, Now);

    public bool IsQuestBlockedByStartDelay(EntityId quest, DateTime time) => GetRemainingBlockingDuration(quest, time) != null;

    /// <summary>
    /// Returns how long the quest is still delayed. Delays begin with the quest's event, so quests without an event have none.
    /// </summary>
    public TimeSpan? GetRemainingBlockingDuration(EntityId quest, DateTime time)
    {
        // Both a delay row and a known event start are needed. If either is missing, the null
        // result means that nothing blocks the quest.
        if (!quests.QuestStartDelay.TryGet(quest, out var delay) || GetEventStart(quest, time) is not { } start)
            return null;

        // With a delay of 2 days, 36 hours after the event start leaves 12 hours. At exactly 48
        // hours the remainder is zero, which becomes null, so the quest is free from that instant
        // on.
        var remaining = start.AddDays(delay.StartDelayInDays) - time;
        return remaining > TimeSpan.Zero ? remaining : null;
    }

    /// <summary>
    /// When no event matches the stage, the result is false and eventName is an empty string, not
    /// null.
    /// </summary>
    public bool IsEventQuest(EntityId quest, out string eventName)
    {
        var name = FindEventName(GetQuestStageId(quest));
        eventName = name ?? "";
        return name != null;
    }

    /// <summary>
    /// Goal 7 of quest 12 gives "Quests.Key12.goal_description_7", while the name of that quest
    /// gives "Quests.Key12.name_12".
    /// </summary>
    private static string LocaKey(EntityId quest, string text, EntityId id) => $"Quests.Key{GetLocaId(quest)}.{text}_{GetLocaId(id)}";

    private static string IdText(EntityId id) => GameIdMeta.GetName(id, nameof(EntityId));

    /// <summary>
    /// The guards make a quest whose maze or chest event is not active fall through to null, before
    /// its event is read. The timed event has no guard because a null event already yields a null
    /// start.
    /// </summary>
    private DateTime? GetEventStart(EntityId quest, DateTime time) => GetQuestSkin(quest) switch
    {
        ZoneQuestSkin.TimedStageEvent or ZoneQuestSkin.TimedStageEventMain => Locator.TimedStageEventLogic.GetActiveEvent()?.StartTime,
        ZoneQuestSkin.MazeStageEvent or ZoneQuestSkin.MazeStageEventMain when Locator.MazeEventLogic.HasActiveEvent() =>
            Locator.MazeEventLogic.GetActiveEvent().StartTime,
        ZoneQuestSkin.ChestEvent when Locator.ChestEventLogic.HasActiveEvent() => Locator.ChestEventLogic.GetRunningEvent(time).StartTime,
        _ => null,
    };

    /// <summary>
    /// The first match wins, in the order chest, timed stage, maze, tile. Null means that the stage
    /// belongs to no active event.
    /// </summary>
    private string? FindEventName(EntityId stage)
    {
        var chest = Locator.ChestEventLogic;
        var timed = Locator.TimedStageEventLogic;
        if (chest.HasActiveEvent() && (stage == chest.GetActiveEventContainer() || stage == chest.GetActiveEventQuestContainer()))
            return NameOf(chest.GetRunningEvent(Now).EventSubType);

        if (timed.IsCurrentActiveTimedStage(stage) && timed.GetActiveEvent() is { } timedEvent)
            return IdText(timedEvent.EventStage);

        if (Locator.MazeEventLogic.HasActiveEvent() && Locator.MazeEventLogic.GetActiveEvent().EventId == stage)
            return IdText(stage);

        // The tile event is matched by its container but named after its own id. In the maze check
        // above, the stage and the event id are the same value.
        if (Locator.EventLogic.HasActiveEvent(Key.TileEvent) && Locator.TileEventLogic.GetActiveEventContainer() == stage)
            return IdText(Locator.TileEventLogic.GetActiveEventId());

        return null;
    }
}
