/*
 * Decides when the player may be reminded to buy an event pass or to invite friends, and records
 * that a reminder was shown. A caller asks one of the ShouldOpen methods first and calls the
 * matching Mark method once the popup is shown. Both kinds of reminder share LastReminderTime, so
 * showing one also holds back the other for a minute.
 */
namespace Pallmere.Game.Player;

/// <inheritdoc cref="ITimedReminderService"/>
public sealed class TimedReminderService : BaseService<TimedReminderService.ServiceState>, ITimedReminderService
{
    private const float LeastShareOfRewards = 0.1f;

    private static readonly TimeSpan MinimumReminderInterval = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan LastHour = TimeSpan.FromHours(1);

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    private IZonePlayerInfo Player => InfoService.Player;

    private IZoneEventPassEventInfo Passes => Player.EventPassEvents;

    private DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>
    /// The default LastReminderTime lies far in the past, so the first reminder needs no pause.
    /// After one at 12:00:00, the next is possible from 12:01:00 on.
    /// </summary>
    private bool HasPaused => Now >= State.LastReminderTime + MinimumReminderInterval;

    public bool ShouldOpenEventPassReminderPopup() => GetNextEventPassReminderId().IsValid;

    /// <summary>
    /// Without a match, Find gives the default id, which ShouldOpenEventPassReminderPopup reads as
    /// nothing to show.
    /// </summary>
    public EntityId GetNextEventPassReminderId() => Passes.GetActiveEvents().Find(IsReminderDue);

    public void MarkEventPassReminderPopupAsShown(EntityId eventPassId)
    {
        if (Passes.IsEventPassActive(eventPassId))
        {
            // EventDay counts whole days since the start: 47 hours after it, the value is 1.
            MessageHub.Publish(new ZoneEventPassBuyReminderSeenAction
            {
                EventId = eventPassId, EventDay = (Now - Passes.GetActiveEventStartTime(eventPassId, Now)).Days,
            });
        }

        State.LastReminderTime = Now;
    }

    public bool ShouldOpenFriendReferralPopup()
    {
        var referrals = Player.FriendReferralInfo;
        if (!referrals.IsFeatureFlagEnabled() || !HasPaused)
            return false;
        var last = referrals.GetLastReminderTime();
        // A player who has never been reminded waits the full interval from the creation of the
        // character.
        return Now >= (last == default ? Player.CharacterState.CreationTime : last) + referrals.GetTimeBetweenReminders();
    }

    public void MarkFriendReferralPopupAsShown()
    {
        MessageHub.Publish(new ZoneFriendReferralReminderSeenAction());
        State.LastReminderTime = Now;
    }

    protected override void StartService() { }

    protected override void StopService() { }

    /// <summary>
    /// With 25 rewards, the share is 2.5, so the last unlocked index must be at least 3. A pass
    /// that ends at 18:00 is offered until 17:00.
    /// </summary>
    private bool IsReminderDue(EntityId pass) => !Passes.IsPassUnlocked(pass) && IsHostActive(Passes.GetActiveEventHost(pass)) && HasPaused
        && ShopServiceWrapper.ShopModel.HasShopOffer(Passes.GetEventPassOfferId(pass))
        && Passes.GetRewardCount(pass) * LeastShareOfRewards <= Passes.GetLastUnlockedIndex(pass)
        && Now <= Passes.GetActiveEventEndTime(pass, Now) - LastHour
        && Passes.GetEarliestUnseenBuyReminderTime(pass, Now) <= Now;

    private bool IsHostActive(ZoneEventPassHost host) => host switch
    {
        ZoneEventPassHost.None => true,
        ZoneEventPassHost.TimedStage => Player.TimedStageEvents.HasActiveEvent(),
        ZoneEventPassHost.MazeEvent => Player.MazeEvents.HasActiveEvent(),
        ZoneEventPassHost.ChestEvent => Player.ChestEvents.HasActiveEvent(),
        ZoneEventPassHost.TileEvent => Player.TileEvents.HasActiveEvent(),
        _ => throw new ArgumentOutOfRangeException(nameof(host), host, null),
    };

    public sealed class ServiceState : IServiceData
    {
        public DateTime LastReminderTime { get; set; }
    }
}
