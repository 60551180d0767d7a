/*
 * Maps progress in timed events, passes, sales, video ads and rifts to records and sends them
 * through Backend, like the records about the farm. Where several records describe the same thing,
 * a shared helper builds the pairs, so that prizes, event currencies and rift companions keep one
 * layout. Item lists, quest names and resource categories come from the helpers used for farm
 * records. Companion also reads _playerData, so a rift start reports the characters as they are
 * during the call.
 */
using static Pallmere.Game.Diagnostics.TrackingEventType;
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Diagnostics;

// This part creates the records about timed events, passes, offers, videos and rifts, which the server can also derive from the player's
// actions.
public sealed partial class TrackingEventEmitter
{
    /// <summary>
    /// The rarity is appended without a separator, so "1" gives "chest_encounter_chest_type1". The
    /// spawn and open records both use this prefix, which keeps their chest types comparable.
    /// </summary>
    private const string ChestTypePrefix = "chest_encounter_chest_type";

    public void SendEventParticipationEvent(string eventName, DateTime time) =>
        Backend("event-participate", Event, time, ("ingame_name", eventName));

    public void SendEventCompletionEvent(string eventKey, DateTime time) =>
        Backend("event-complete", Event, time, ("ingame_name", eventKey));

    public void SendEventQuestCompletionEvent(EntityId questId, string eventName, DateTime time) =>
        Backend("event-quest-complete", Event, time, ("quest_id", QuestText(questId)), ("entity_id", questId.Key),
            ("ingame_name", eventName));

    /// <summary>
    /// The event is described twice, by its own name and by its archetype as the mechanic; Prize
    /// then adds three pairs for the content.
    /// </summary>
    public void SendGrandPrizeCollectedEvent(Key eventKey, ZoneIntData grandPrizeContent, DateTime time) => Backend(
        "event-grand-prize-win", Event, time,
        [("ingame_name", NameOf(eventKey)), ("ingame_mechanic", ArchetypeOf(eventKey)), .. Prize(grandPrizeContent)]);

    /// <summary>
    /// Prize is spread into the middle and adds three pairs, which makes nine in all. Its keys
    /// begin with "reward_", so a new pair here should not reuse one of them.
    /// </summary>
    public void SendChestEventChestOpenedEvent(
        Key eventKey, ChestEventChestType chestType, string trackingId, ZoneIntData chestContent, bool containsDailyPrize, int cost,
        int progressPoints, DateTime time) => Backend(
        "event-chest-open", Event, time,
        [
            ("ingame_name", NameOf(eventKey)), ("chest_type", GameEnum.GetName(chestType)), ("chest_id", trackingId),
                .. Prize(chestContent),
            ("daily_special", containsDailyPrize), ("currency_spend", cost), ("progression_points", progressPoints),
        ]);

    public void SendEventBuildingLevelupEvent(Key eventKey, Key building, int newLevel, int currentCycle, DateTime time) => Backend(
        "event-building-level-up", Event, time,
        ("ingame_name", NameOf(eventKey)), ("building_name", NameOf(building)), ("new_level", newLevel), ("cycle", currentCycle));

    /// <summary>
    /// Only turns the stage id into its name; the record itself is the one for tile event maps, so
    /// both kinds of event arrive under "event-map-complete".
    /// </summary>
    public void SendMazeEventStageFinishedEvent(EntityId eventKey, EntityId stageId, int stars, DateTime time) =>
        SendTileEventMapCompletedEvent(eventKey, MetaText(stageId), stars, time);

    /// <summary>
    /// stageId is sent as given, so callers must pass the readable name already, as
    /// SendMazeEventStageFinishedEvent does.
    /// </summary>
    public void SendTileEventMapCompletedEvent(EntityId eventKey, string stageId, int stars, DateTime time) =>
        Backend("event-map-complete", Event, time, ("ingame_name", MetaText(eventKey)), ("map_name", stageId), ("star_rating", stars));

    public void SendMazeEventAchievementClaimed(EntityId eventKey, string taskId, string stepId, DateTime time) =>
        Backend("event-task-progress", Event, time, ("ingame_name", MetaText(eventKey)), ("task_id", taskId), ("step_id", stepId));

    /// <summary>
    /// rewards may be null, for example for a step without any, and the reward value is then null
    /// and not an empty list.
    /// </summary>
    public void SendEventPassProgressEvent(
        EntityId eventPassEvent, List<ZoneIntData>? rewards, string step, bool isPremiumLaneUnlocked, bool isCompleted, DateTime time) =>
            Backend(
        "event-pass-progress", Event, time,
        ("ingame_name", MetaText(eventPassEvent)), ("step_id", step), ("reward", Items(rewards)), ("is_paid", isPremiumLaneUnlocked),
        ("is_complete", isCompleted));

    public void SendEventCurrencySpendEvent(string eventName, ZoneIntData currency, string usageContext, DateTime time) =>
        SendEventCurrency("event-currency-spend", eventName, currency, usageContext, time);

    public void SendEventCurrencyReceiveEvent(string eventName, ZoneIntData currency, string usageContext, DateTime time) =>
        SendEventCurrency("event-currency-receive", eventName, currency, usageContext, time);

    public void SendGoldenPassTaskFinishedEvent(EntityId goldenPassEvent, EntityId taskId, int eventCurrencyEarned, DateTime time) =>
        Backend(
        "goldenpass-complete-task", GoldenPass, time,
        ("event_id", $"{goldenPassEvent}"), ("task_id", $"{taskId}"), ("currency_earned", eventCurrencyEarned));

    /// <summary>
    /// reward_type holds the name of the item here, whereas in Prize the same key holds its
    /// category and the name is under reward_content. Code that reads both records has to tell them
    /// apart.
    /// </summary>
    public void SendGoldenPassRewardCollectedEvent(
        EntityId goldenPassEvent, ZoneIntData reward, ZoneGoldenPassPassType passType, int rewardLaneIndex, bool isMilestone,
        DateTime time) => Backend(
        "goldenpass-collect-reward", GoldenPass, time,
        ("event_id", $"{goldenPassEvent}"), ("reward_type", NameOf(reward.ZoneType)), ("reward_amount", reward.Value),
        ("reward_lane", TrackingUtils.GetEnumMemberValue(passType)), ("reward_index", rewardLaneIndex),
        ("milestone_unlocked", isMilestone));

    /// <summary>
    /// The pass type is converted by the same helper as reward_lane in the reward record, so the
    /// two texts match for the same pass.
    /// </summary>
    public void SendGoldenPassPassBoughtEvent(EntityId goldenPassEvent, ZoneGoldenPassPassType passType, int eventDay, DateTime time) =>
        Backend(
        "goldenpass-buy-pass", GoldenPass, time,
        ("event_id", $"{goldenPassEvent}"), ("pass_type", TrackingUtils.GetEnumMemberValue(passType)), ("event_day", eventDay));

    /// <summary>
    /// The prefix marks the source of the reward: index "3" is sent as "endless_sale_3". A null
    /// offer is left to Optional.
    /// </summary>
    public void SendEndlessSaleClaimRewardEvent(string rewardIndex, string? shopOffer, DateTime time) =>
        Backend("claim-reward-event", Progress, time, [("reward_id", "endless_sale_" + rewardIndex), .. Optional("shop_offer", shopOffer)]);

    public void SendCashShopFreeGiftClaimedEvent(DateTime time) => Backend("free-gift-claim", TrackingEventType.Shop, time);

    public void SendVideoAdBackendTrackingEvent(VideoAdTrackingData video, DateTime time) =>
        Backend("video-ads", VideoAd, time, PayloadOf(video));

    /// <summary>
    /// Extends the general video payload with the production that was skipped. The time and cost
    /// are what was still left, not the full values. The building comes as an entity id and is
    /// named by MetaText, while SendProductionStarted gets a Key and uses NameOf.
    /// </summary>
    public void SendVideoAdProductionFinishBackendTrackingEvent(
        VideoAdTrackingData video, DateTime time, int secondsToCompletion, int costToCompletion, Key productionItem,
        string[]? appliedBoostTypes, EntityId productionBuildingId) => Backend(
        "video-ads-skip-production", VideoAd, time,
        [
            .. PayloadOf(video), ("production_name", NameOf(productionItem)), ("production_building", MetaText(productionBuildingId)),
            ("production_time_remaining", secondsToCompletion), ("production_costs_remaining", costToCompletion),
                .. Boosts(appliedBoostTypes),
        ]);

    public void SendChestEncounterChestSpawnedEvent(string rarity, DateTime time) =>
        Backend("chest-spawn", Progress, time, ("chest_type", ChestTypePrefix + rarity));

    public void SendChestEncounterChestOpenedEvent(string rarity, bool isOpenedWithKey, DateTime time) =>
        Backend("chest-open", Progress, time, ("chest_type", ChestTypePrefix + rarity), ("is_opened_with_key", isOpenedWithKey));

    /// <summary>
    /// Reports at most two companions in a list with one element. With no companion npc_stats is
    /// null; with one, the three "second" values are null; from a third on, companions are ignored.
    /// The seed serves as rift_id.
    /// </summary>
    public void SendActiveRiftStartedEvent(uint seed, int cost, IReadOnlyList<Key> npcs, Key riftTheme, DateTime time) => Backend(
        "rift-start", Rift, time,
        ("rift_id", seed), ("rift_costs", cost),
        ("npc_stats", npcs.Count == 0
            ? null
            : new[] { TrackingUtils.Map([.. Companion("first", npcs[0]), .. Companion("second", npcs.Count > 1 ? npcs[1] : null)]) }),
        ("rift_theme", NameOf(riftTheme)));

    /// <summary>
    /// Must get the same seed as the start record, because rift_id is the only value that links the
    /// two.
    /// </summary>
    public void SendActiveRiftFinishedEvent(uint seed, DateTime time) => Backend("rift-end", Rift, time, ("rift_id", seed));

    public void SendTreasureRiftStartedEvent(int cost, DateTime time) => Backend("treasure-rift-start", Rift, time, ("rift_costs", cost));

    public void SendTreasureRiftFinishedEvent(DateTime time) => Backend("treasure-rift-end", Rift, time);

    /// <summary>
    /// Sends both the change and the resulting total, so a reader does not need earlier records to
    /// know the balance.
    /// </summary>
    public void SendRiftPointsChangedEvent(int riftPointsDelta, int riftPointsAmount, DateTime time) =>
        Backend("rift-points", Rift, time, ("rift_points_added", riftPointsDelta), ("rift_points_overall", riftPointsAmount));

    /// <summary>
    /// Gives the name registered for an id, unlike the golden pass records, which send the
    /// formatted id itself.
    /// </summary>
    private static string MetaText(EntityId id) => GameIdMeta.GetName(id, nameof(EntityId));

    /// <summary>
    /// Splits a prize into name, category and amount. Buildings are tested first because
    /// ResourceCategoryOf does not check that group and could report a building as "unknown".
    /// </summary>
    private static (string, object?)[] Prize(ZoneIntData prize) =>
    [
        ("reward_content", NameOf(prize.ZoneType)),
        ("reward_type",
            ZoneKeyLookUp.IsInGroup(prize.ZoneType, Group.Buildings)
                ? GameEnum.GetName(Group.Buildings)
                : ResourceCategoryOf(prize.ZoneType)),
        ("reward_amount", prize.Value),
    ];

    /// <summary>
    /// Shared by spending and receiving, so kind is what tells the direction and usageContext gives
    /// the reason as "action".
    /// </summary>
    private void SendEventCurrency(string kind, string eventName, ZoneIntData currency, string usageContext, DateTime time) => Backend(
        kind, Event, time,
        ("ingame_name", eventName), ("currency_name", NameOf(currency.ZoneType)), ("amount", currency.Value), ("action", usageContext));

    /// <summary>
    /// Returns three pairs whose keys start with place: "first" gives first_npc_id,
    /// first_npc_element and first_npc_level.
    /// </summary>
    private (string, object?)[] Companion(string place, Key? companion)
    {
        var id = $"{place}_npc_id";
        var element = $"{place}_npc_element";
        var level = $"{place}_npc_level";
        // A missing companion keeps its three keys with null values, so the layout of npc_stats is
        // the same for one and for two companions.
        if (companion is not { } npc)
            return [(id, null), (element, null), (level, null)];
        var npcs = _playerData.NpcGachaNpcInfo;
        npcs.TryGetNpcTheme(npc, out var theme);
        return [(id, NameOf(npc)), (element, NameOf(theme)), (level, npcs.GetNpcLevel(npc))];
    }
}
