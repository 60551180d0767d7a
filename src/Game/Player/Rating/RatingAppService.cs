/*
 * Keeps the time from which the player may be asked for a rating. StartService loads it from the
 * device or starts a first wait, ShouldShowAppRating compares it with the clock, and
 * ScheduleNextRatingTimeIn moves it. The rating screen calls the latter after each answer.
 */
namespace Pallmere.Game.Player;

/// <inheritdoc cref="IRatingAppService"/>
public sealed class RatingAppService : BaseService<RatingAppService.ServiceState>, IRatingAppService
{
    // The name is misspelt, but this is how it is stored on the players' devices.
    private const string NextRatingTimeDateKey = "RatingAppServie.NextRatingTime";
    private const string OfflinePlayerAccountId = "OfflinePlayer";
    private const Key Feature = Key.RatingAppFeatureUnlock;

    private static readonly TimeSpan InitializeTimeSpan = TimeSpan.FromDays(3);

    [Install] public INetworkService NetworkService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;

    /// <summary>
    /// Built anew at each use, so the session at that moment decides which account's time is read
    /// or written.
    /// </summary>
    private string PreferenceKey =>
        NextRatingTimeDateKey + (NetworkService.SessionInfo is { } session ? $"{session.AccountId}" : OfflinePlayerAccountId);

    public bool ShouldShowAppRating() => InfoService.Player.Unlocks.IsFeatureUnlocked(Feature)
        && FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.APP_RATING_POPUP) && TimeService.GetDateTimeNow() >= State.NextRatingTime;

    /// <summary>
    /// Sets the state and the stored value together. ShouldShowAppRating reads only the state, and
    /// the stored value serves the next start.
    /// </summary>
    public void ScheduleNextRatingTimeIn(TimeSpan timeFromNow) =>
        LocalPersistenceService.SetTime(PreferenceKey, State.NextRatingTime = TimeService.GetDateTimeNow() + timeFromNow);

    protected override void StartService()
    {
        // The first wait is stored at once, so restarting the game doesn't begin the three days
        // again.
        if (LocalPersistenceService.GetTime(PreferenceKey, "next rating time") is { } stored)
            State.NextRatingTime = stored;
        else
            ScheduleNextRatingTimeIn(InitializeTimeSpan);
        if (!InfoService.Player.Unlocks.IsFeatureUnlocked(Feature))
            MessageHub.Subscribe<ZoneFeatureUnlockedEvent>(OnFeatureUnlocked, this);
    }

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    /// <summary>
    /// A delay of zero makes the time condition true immediately and replaces the rest of the first
    /// wait.
    /// </summary>
    private void OnFeatureUnlocked(ZoneFeatureUnlockedEvent unlocked)
    {
        if (unlocked.ZoneType == Feature)
            ScheduleNextRatingTimeIn(TimeSpan.Zero);
    }

    public sealed class ServiceState : IServiceData
    {
        public DateTime NextRatingTime { get; set; }
    }
}
