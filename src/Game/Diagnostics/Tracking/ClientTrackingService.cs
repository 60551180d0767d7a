/*
 * Turns tracking messages from the hub into network requests and keeps those that fail.
 * SendOrQueue posts each new record, and the failure callback in Post puts it into UnsentEvents.
 * Each ZoneReadyEvent makes Resend post that list again, the first time together with the records
 * from local storage. StopService writes the remaining list back, but only if the stored one has
 * been read.
 */
using Newtonsoft.Json;

namespace Pallmere.Game.Diagnostics;

public sealed class ClientTrackingServiceState : IServiceData
{
    /// <summary>Whether the stored queue has been read. It must not be written before.</summary>
    public bool Initialized { get; set; }

    public List<TrackingEvent> UnsentEvents { get; } = [];
}

/// <summary>
/// Sends each record at once. Records that couldn't be sent are stored, and sent again whenever the player's state has loaded.
/// </summary>
public sealed class ClientTrackingService : BaseService<ClientTrackingServiceState>, IClientTrackingService
{
    public const string UnsentEventsPlayerPrefKey = "TrackingEvents";

    // Type names aren't read, because a file could then create any class. Times aren't converted either, so that their texts don't change.
    private static readonly JsonSerializerSettings Storage = new() { DateParseHandling = DateParseHandling.None };

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IShopSalePopupService ShopSalePopupService = null!;

    /// <summary>
    /// Asks without marking the offer as seen, so that tracking doesn't change which offer the
    /// player gets.
    /// </summary>
    private ShopOffer? NextOffer =>
        ShopSalePopupService.GetNextFullscreenOfferToShowAfterTriggerAction(markOfferAsSeen: false, skipStartingOfferCooldown: false);

    /// <summary>
    /// Without a shop model the offer is null, and the event is still published, with no sale name.
    /// </summary>
    public void SendLowEnergyOfferPopupOpenedTracking() =>
        SendOfferPopupOpenedTracking(
            ShopServiceWrapper.ShopModel?.GetLowEnergyOffer(), ScreenTransitionCondition.Low_Energy_Offer_Cooldown_Ready);

    public void SendOfferPopupOpenedAfterHomeStageTracking() =>
        SendOfferPopupOpenedTracking(NextOffer, ScreenTransitionCondition.Enter_Home_Stage);

    public void SendOfferPopupOpenedAfterLoginTracking() => SendOfferPopupOpenedTracking(NextOffer, ScreenTransitionCondition.Login);

    protected override void StartService()
    {
        MessageHub.Subscribe<IClientTrackingEvent>(SendOrQueue, this);
        MessageHub.Subscribe<ZoneReadyEvent>(Resend, this);
    }

    protected override void StopService()
    {
        // Unsubscribing first keeps new messages from reaching this service while it stores the
        // list.
        MessageHub.UnsubscribeAll(this);
        // Writing now would replace stored records that haven't been read yet.
        if (!State.Initialized)
            return;
        LocalPersistenceService.SetString(UnsentEventsPlayerPrefKey, JsonConvert.SerializeObject(State.UnsentEvents, Storage));
        LocalPersistenceService.Save();
    }

    public void SendOfferPopupOpenedTracking(ShopOffer? offer, ScreenTransitionCondition condition) =>
        MessageHub.Publish(new ScreenOpenEvent($"{condition}", nameof(ScreenType.SaleScreen), TrackingEventScope.System, offer?.SaleName));

    private void SendOrQueue(IClientTrackingEvent record)
    {
        // A permanently offline game neither sends nor keeps the record.
        if (!NetworkService.PermanentlyOffline)
            Post(new TrackingEvent(record.EventName, record.EventType, record.EventScope, record.Payload, record.Context));
    }

    private void Resend(ZoneReadyEvent ready)
    {
        if (NetworkService.PermanentlyOffline)
            return;
        // Stored records come first, because they are older than those that failed in this
        // session. Later calls take only the list in memory, or the stored records would be sent
        // again.
        List<TrackingEvent> queue = [.. State.Initialized ? [] : ReadStoredEvents(), .. State.UnsentEvents];
        State.Initialized = true;
        // The list is emptied after the copy and before posting. A record that fails again is
        // added to this same list, and clearing it later could lose that record.
        State.UnsentEvents.Clear();
        queue.ForEach(Post);
    }

    private void Post(TrackingEvent record)
    {
        var unsent = State.UnsentEvents;
        var data = new DataTrackingEvent(
            record.EventName.ToLowerInvariant(), TrackingUtils.GetEnumMemberValue(record.EventType).ToLowerInvariant(),
            record.EventScope.ToString().ToLowerInvariant(), record.Context, record.Payload);
        // The record itself is kept and not the converted data, so it can be stored and passes
        // through the same conversion when it is sent again. The callback adds to the list taken
        // above, however late it runs.
        NetworkService.SendClientTrackingEvent(data, onFailure: () => unsent.Add(record));
    }

    private List<TrackingEvent> ReadStoredEvents()
    {
        try
        {
            var stored = JsonConvert.DeserializeObject<List<TrackingEvent>>(
                LocalPersistenceService.GetString(UnsentEventsPlayerPrefKey, ""), Storage);
            // A null result becomes an empty list. Records without a name are dropped, because
            // Post would fail on them and stop the rest of the queue.
            return stored?.FindAll(static record => record.EventName != null) ?? [];
        }
        catch (JsonException)
        {
            // Text that isn't valid JSON counts as an empty queue, so that the records of this
            // session can still be sent and stored.
            return [];
        }
    }
}
