/*
 * Answers whether the pop-ups, rewards and reminders of events are due. The ShouldOpen methods
 * first make sure that no cinematic runs and then ask the service of the event or the player's
 * data. Because of the short circuit, that second question isn't even asked during a cinematic.
 * The Is and Has methods at the end read only the player's data and leave out the cinematic check,
 * so a caller who cares about it has to ask IsCinematicRunning too.
 */
namespace Pallmere.Game.Hud;

// Whether an event has something to tell. None has while a cinematic runs.
public sealed partial class MainHudService
{
    [Install] private IChestEventService _chestEventService = null!;
    [Install] private ITimedStageEventService _timedStageEventService = null!;
    [Install] private IGoldenPassEventService _goldenPassEventService = null!;
    [Install] private IMazeEventService _mazeEventService = null!;
    [Install] private ITileEventService _tileEventService = null!;
    [Install] private IMultiStageEventService _multiStageEventService = null!;
    [Install] private IMarketChallengeService _marketChallengeService = null!;
    [Install] private IEventMerchantCategoryOfferService _eventMerchantCategoryOfferService = null!;
    [Install] private IEventMerchantSpotlightOfferService _eventMerchantSpotlightOfferService = null!;
    [Install] private IRiftsService _riftsService = null!;
    [Install] private ITimedReminderService _timedReminderService = null!;

    /// <summary>
    /// IsCinematicRunning is also true while input is restricted, so these pop-ups are held back
    /// then as well.
    /// </summary>
    public bool ShouldOpenEndChestEventPopup() => !IsCinematicRunning() && _chestEventService.ShouldOpenEndEventPopup(true);

    /// <summary>
    /// Nothing here rules out that the end of one event and the start of another are due together.
    /// The caller has to choose the order.
    /// </summary>
    public bool ShouldOpenStartChestEventPopup() => !IsCinematicRunning() && _chestEventService.ShouldOpenStartEventPopup();

    public bool ShouldOpenChestEventDailyRewardScreen() =>
        !IsCinematicRunning() && _chestEventService.ShouldOpenDailyRewardChestEventPopup();

    /// <summary>
    /// Asked separately from the daily reward above, so both can be due at the same time, and
    /// neither answer stands for the other.
    /// </summary>
    public bool ShouldOpenChestEventDailyRankingRewardPopup() =>
        !IsCinematicRunning() && _chestEventService.ShouldOpenDailyEventRankingRewardPopup();

    public bool ShouldOpenEndTimedStageEventPopup() => !IsCinematicRunning() && _timedStageEventService.ShouldOpenEndTimedStageEventPopup();

    public bool ShouldOpenStartTimedStageEventPopup() =>
        !IsCinematicRunning() && _timedStageEventService.ShouldOpenStartTimedStageEventPopup();

    public bool ShouldOpenEndGoldenPassEventPopup() => !IsCinematicRunning() && _goldenPassEventService.ShouldOpenEndGoldenPassEventPopup();

    public bool ShouldOpenStartGoldenPassEventPopup() =>
        !IsCinematicRunning() && _goldenPassEventService.ShouldOpenStartGoldenPassEventPopup();

    public bool ShouldOpenGoldenPassMilestonePopup() =>
        !IsCinematicRunning() && _goldenPassEventService.ShouldOpenGoldenPassMilestonePopup();

    public bool ShouldOpenMazeEventDailyRankingRewardPopup() =>
        !IsCinematicRunning() && _mazeEventService.ShouldOpenDailyEventRankingRewardPopup();

    /// <summary>
    /// The caller decides whether the end ranking is required, and the value goes to the service
    /// unchanged. The chest and tile events pass a fixed argument instead.
    /// </summary>
    public bool ShouldOpenEndMazeEventPopup(bool requiresEndRanking) =>
        !IsCinematicRunning() && _mazeEventService.ShouldOpenEndEventPopup(requiresEndRanking);

    public bool ShouldOpenStartMazeEventPopup() => !IsCinematicRunning() && _mazeEventService.ShouldOpenStartEventPopup();

    public bool ShouldOpenStartTileEventPopup() => !IsCinematicRunning() && _tileEventService.ShouldOpenStartEventPopup();

    public bool ShouldOpenEndTileEventPopup() => !IsCinematicRunning() && _tileEventService.ShouldOpenEndEventPopup(false);

    public bool ShouldOpenTileEventDailyRankingRewardPopup() =>
        !IsCinematicRunning() && _tileEventService.ShouldOpenDailyEventRankingRewardPopup();

    public bool ShouldOpenStartMultiStageEventPopup() => !IsCinematicRunning() && _multiStageEventService.ShouldOpenStartEventPopup();

    public bool ShouldOpenEndMultiStageEventPopup() => !IsCinematicRunning() && _multiStageEventService.ShouldOpenEndEventPopup();

    public bool ShouldOpenStartMarketChallengeEventPopup() => !IsCinematicRunning() && _marketChallengeService.ShouldOpenStartEventPopup();

    public bool ShouldOpenEndMarketChallengeEventPopup() => !IsCinematicRunning() && _marketChallengeService.ShouldOpenEndEventPopup();

    public bool ShouldOpenStartEventMerchantCategoryOfferPopup() =>
        !IsCinematicRunning() && _eventMerchantCategoryOfferService.ShouldOpenStartEventPopup();

    public bool ShouldOpenStartEventMerchantSpotlightOfferPopup() =>
        !IsCinematicRunning() && _eventMerchantSpotlightOfferService.ShouldOpenStartEventPopup();

    public bool ShouldOpenEndRiftSeasonPopup() => !IsCinematicRunning() && _riftsService.ShouldOpenEndRiftSeasonPopup();

    /// <summary>Not for a pass that the shop doesn't sell.</summary>
    public bool ShouldOpenEventPassReminderPopup() => !IsCinematicRunning() && _timedReminderService.ShouldOpenEventPassReminderPopup()
        && ShopServiceWrapper.ShopModel
            .HasShopOffer(Player.EventPassEvents.GetEventPassOfferId(_timedReminderService.GetNextEventPassReminderId()));

    /// <summary>
    /// Relies on the reminder service alone. The feature flag for referrals is tested here only for
    /// the reward pop-up below.
    /// </summary>
    public bool ShouldOpenFriendReferralReminderPopup() => !IsCinematicRunning() && _timedReminderService.ShouldOpenFriendReferralPopup();

    /// <summary>
    /// Needs the feature flag and at least one successful referral that the player hasn't seen. An
    /// empty list gives false, so the pop-up is no longer due once all of them count as seen.
    /// </summary>
    public bool ShouldOpenFriendReferralRewardPopup() => !IsCinematicRunning()
        && Player.FriendReferralInfo.IsFeatureFlagEnabled() && Player.FriendReferralInfo.GetSuccessfulUnseenReferrals().Count > 0;

    /// <summary>
    /// Only the existence of a running event matters here, so the event that was found is
    /// discarded.
    /// </summary>
    public bool IsEventRunning(ZoneTypeNames.Key eventType) => Player.Events.TryGetRunningEvent(eventType, Now, out _);

    /// <summary>
    /// Stricter than IsEventRunning: a running chest event whose subtype is None counts as not
    /// running, so the two can give different answers for ChestEvent. The subtype is read only
    /// after an event was found.
    /// </summary>
    public bool IsChestEventRunning() =>
        Player.Events.TryGetRunningEvent(ZoneTypeNames.Key.ChestEvent, Now, out var running)
            && running.EventSubType != ZoneTypeNames.Key.None;

    /// <summary>
    /// Stays true during a cinematic if rewards of an event that was ended by force are there.
    /// </summary>
    public bool HasForcedEventEndRewards() => Player.ForcedEventEndInfo.HasRewardData();

    /// <summary>
    /// Looks for this one compensation only, so any other that the player may have doesn't count.
    /// </summary>
    public bool HasNpcGachaMigration() => Player.CompensationInfo.HasCompensation(CompensationEnum.NpcGachaMigration1);

    /// <summary>
    /// Passes on what the player's tile event data says, without checking here whether a tile event
    /// is running now.
    /// </summary>
    public bool HasClearedTileInTileEvent() => Player.TileEvents.HasClearedTileDuringEvent();
}
