using Newtonsoft.Json;

namespace Pallmere.Game.Diagnostics;

public sealed class ClientTrackingServiceState : IServiceData
{
    /// <summary>The stored queue has been read, so it may be written.</summary>
    public bool Initialized { get; set; }

    public List<TrackingEvent> UnsentEvents { get; } = [];
}

/// <summary>Posts each record at once. Those that fail are tried again whenever a zone is ready, in a later run if need be.</summary>
public sealed class ClientTrackingService : BaseService<ClientTrackingServiceState>, IClientTrackingService
{
    public const string UnsentEventsPlayerPrefKey = "TrackingEvents";

    // Without type names, which would let a file choose classes. Times stay the texts that they were.
    private static readonly JsonSerializerSettings Storage = new() { DateParseHandling = DateParseHandling.None };

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IShopSalePopupService ShopSalePopupService = null!;

    private ShopOffer? NextOffer =>
        ShopSalePopupService.GetNextFullscreenOfferToShowAfterTriggerAction(markOfferAsSeen: false, skipStartingOfferCooldown: false);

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
        MessageHub.UnsubscribeAll(this);
        if (!State.Initialized)
            return;
        LocalPersistenceService.SetString(UnsentEventsPlayerPrefKey, JsonConvert.SerializeObject(State.UnsentEvents, Storage));
        LocalPersistenceService.Save();
    }

    public void SendOfferPopupOpenedTracking(ShopOffer? offer, ScreenTransitionCondition condition) =>
        MessageHub.Publish(new ScreenOpenEvent($"{condition}", nameof(ScreenType.SaleScreen), TrackingEventScope.System, offer?.SaleName));

    private void SendOrQueue(IClientTrackingEvent record)
    {
        if (!NetworkService.PermanentlyOffline)
            Post(new TrackingEvent(record.EventName, record.EventType, record.EventScope, record.Payload, record.Context));
    }

    private void Resend(ZoneReadyEvent ready)
    {
        if (NetworkService.PermanentlyOffline)
            return;
        List<TrackingEvent> queue = [.. State.Initialized ? [] : ReadStoredEvents(), .. State.UnsentEvents];
        State.Initialized = true;
        State.UnsentEvents.Clear();
        queue.ForEach(Post);
    }

    private void Post(TrackingEvent record)
    {
        var unsent = State.UnsentEvents;
        var data = new DataTrackingEvent(
            record.EventName.ToLowerInvariant(), TrackingUtils.GetEnumMemberValue(record.EventType).ToLowerInvariant(),
            record.EventScope.ToString().ToLowerInvariant(), record.Context, record.Payload);
        NetworkService.SendClientTrackingEvent(data, onFailure: () => unsent.Add(record));
    }

    private List<TrackingEvent> ReadStoredEvents()
    {
        try
        {
            var stored = JsonConvert.DeserializeObject<List<TrackingEvent>>(
                LocalPersistenceService.GetString(UnsentEventsPlayerPrefKey, ""), Storage);
            return stored?.FindAll(static record => record.EventName != null) ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
