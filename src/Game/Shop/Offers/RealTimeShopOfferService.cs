/*
 * Watches what the player does and puts matching offers on a waiting list, which
 * ShouldShowRealTimeFullscreenOffer checks. TriggerRealTimeFullscreenOffer takes an offer off the
 * list, activates it and stores its window, cooldown and used condition;
 * DeactivateCurrentRealTimeFullscreenOffer follows when the screen has closed and ends an offer
 * without a window. An offer with a window ends through a timed task or a purchase. Windows are
 * read back from the device when the service starts, while the waiting list lives only in the
 * state.
 */
using TriggerKind = Pallmere.Game.Shop.RealTimeFullScreenOfferTriggerType;

namespace Pallmere.Game.Shop;

public sealed class RealTimeShopOfferServiceState : IServiceData
{
    /// <summary>The offers to show, each with the index of the condition that was met.</summary>
    public readonly Dictionary<string, int> RealTimeOffersToShow = [];

    /// <summary>
    /// Holds at most one task, for the window that ends first.
    /// </summary>
    public TimedTask NextOfferExpiryTask;
    /// <summary>
    /// Set when an offer is triggered and cleared when it is deactivated.
    /// </summary>
    public RealTimeFullScreenOfferDefinition? CurrentlyShownOffer;
}

/// <summary>Stores the duration, the cooldown and the used triggers of each offer on the device, separately for each account.</summary>
public sealed class RealTimeShopOfferService : BaseService<RealTimeShopOfferServiceState>, IRealTimeShopOfferService
{
    private const string WindowKey = "ActiveRealtimeFullscreenOfferDateTimeKey";
    private const string CooldownKey = "CooldownRealtimeFullscreenOfferDateTimeKey";
    private const string ConditionKey = "RealtimeFullscreenOfferTriggerConditionKey";

    [Install] public INetworkService NetworkService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    public required List<RealTimeFullScreenOfferDefinition> RealTimeFullScreenOfferDefinitions { get; init; }

    private DateTime Now => TimeService.GetDateTimeNow();

    private IEnumerable<string> OfferIds => RealTimeFullScreenOfferDefinitions.Select(definition => definition.OfferToShow);

    public bool ShouldShowRealTimeFullscreenOffer(string offerId) => State.RealTimeOffersToShow.ContainsKey(offerId);

    public void TriggerRealTimeFullscreenOffer(string offerId)
    {
        // An offer that isn't waiting leaves the index at 0, so its first condition counts as the
        // one met.
        State.RealTimeOffersToShow.Remove(offerId, out var conditionIndex);
        var definition = State.CurrentlyShownOffer =
            RealTimeFullScreenOfferDefinitions.First(definition => definition.OfferToShow == offerId);
        DateTime? windowEnd = definition.DurationInSeconds > 0 ? Now.AddSeconds(definition.DurationInSeconds) : null;
        if (windowEnd != null)
        {
            LocalPersistenceService.SetTime(KeyOf(WindowKey, offerId), windowEnd.Value);
            ScheduleNextOfferExpiryTask();
        }

        ShopServiceWrapper.ActivateShopOffer(offerId, windowEnd);
        // The cooldown runs from the moment of showing, not from the end of the window. With a
        // duration of 3600 and a cooldown of 86400, the offer ends after one hour and can be
        // triggered again 23 hours later.
        if (definition.CooldownInSeconds > 0)
            LocalPersistenceService.SetTime(KeyOf(CooldownKey, offerId), Now.AddSeconds(definition.CooldownInSeconds));
        // The key ends with the offer id and the index, as in 2271 for offer 227 and condition 1,
        // so the offer's other conditions can still trigger it.
        if (definition.TriggerConditions[conditionIndex].IsOneTimeTrigger)
            LocalPersistenceService.SetBool(KeyOf(ConditionKey, offerId + conditionIndex), true);
    }

    public void DeactivateCurrentRealTimeFullscreenOffer()
    {
        (var shown, State.CurrentlyShownOffer) = (State.CurrentlyShownOffer, null);
        // An offer with a duration stays active here until its window ends.
        if (shown is { DurationInSeconds: 0 })
            ShopServiceWrapper.DeactivateShopOffer(shown.OfferToShow);
    }

    protected override void StartService()
    {
        Hear<ZoneStageSwitchedEvent>(TriggerKind.EnterStage, message => message.NewStage);
        Hear<CloseBuildingStagesScreenEvent>(
            TriggerKind.CloseBuildingStageScreen, message => message.ClosedManually ? message.BuildingId : null);
        Hear<CloseProductionBuildingScreenEvent>(
            TriggerKind.CloseProductionBuildingScreen,
            message => message is { ClosedManually: true, HasItemInProduction: false } ? message.BuildingId : null);
        // Only spending counts. It concerns no building, so a definition has to use the invalid id
        // with this trigger.
        Hear<ZoneHardCurrencyChangedEvent>(TriggerKind.SpendPremium, message => message.Delta < 0 ? EntityId.Invalid : null);
        MessageHub.Subscribe<CloseConversionBuildingScreenEvent>(OnCloseConversionBuildingScreen, this);
        MessageHub.Subscribe<ShopReceivedBackendOffers>(_ => UpdateRealTimeOffers(), this);
        MessageHub.Subscribe<CashShopPurchaseCompleteEvent>(OnCashShopPurchaseComplete, this);
        // Clears windows that ended while the service wasn't running. A missing window compares as
        // false and is skipped. This comes before the scheduling, which would otherwise pick a
        // window that has already passed.
        foreach (var offerId in OfferIds.Where(offerId => WindowEndOf(offerId) < Now))
            LocalPersistenceService.DeleteKey(KeyOf(WindowKey, offerId));
        ScheduleNextOfferExpiryTask();

        // A null subject means that the message triggers nothing.
        void Hear<T>(TriggerKind kind, Func<T, EntityId?> subjectOf)
            where T : IMessage => MessageHub.Subscribe<T>(message => CheckForOfferTrigger(subjectOf(message), kind), this);
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        TimedTaskService.RemoveTask(ref State.NextOfferExpiryTask);
    }

    /// <summary>
    /// Stored values are found by this exact text, so changing its parts or their order loses them.
    /// </summary>
    private string KeyOf(string baseKey, string offer) => $"{NetworkService.SessionInfo?.AccountId}{baseKey}{offer}";

    private DateTime? WindowEndOf(string offerId) => LocalPersistenceService.GetTime(KeyOf(WindowKey, offerId));

    /// <summary>
    /// A good that was produced without a cooldown triggers nothing.
    /// </summary>
    private void OnCloseConversionBuildingScreen(CloseConversionBuildingScreenEvent message)
    {
        if (message is { ClosedManually: true, IsOnCooldown: true, HasProducedGood: true })
            CheckForOfferTrigger(message.BuildingId, TriggerKind.CloseConversionScreenMaxed);
        else if (message is { ClosedManually: true, HasProducedGood: false })
            CheckForOfferTrigger(message.BuildingId, TriggerKind.CloseConversionScreen);
    }

    private void CheckForOfferTrigger(EntityId? entityId, TriggerKind triggerType)
    {
        if (entityId == null)
            return;
        foreach (var definition in RealTimeFullScreenOfferDefinitions.Where(
            offer => ShopServiceWrapper.ShopModel.HasShopOffer(offer.OfferToShow)))
        {
            // TryAdd keeps the first condition that is met; later conditions and repeated events
            // don't replace its index.
            foreach (var (index, condition) in definition.TriggerConditions.Index())
            {
                if (condition.Triggers.Contains(new(triggerType, entityId.Value)) && ShouldTriggerRealTimeOffer(definition, index))
                    State.RealTimeOffersToShow.TryAdd(definition.OfferToShow, index);
            }
        }
    }

    private bool ShouldTriggerRealTimeOffer(RealTimeFullScreenOfferDefinition definition, int conditionIndex)
    {
        var (_, isOneTime, stage, most) = definition.TriggerConditions[conditionIndex];
        // A missing cooldown compares as false and so doesn't block. The invalid stage and the
        // default resource type mean no restriction. The resource limit is inclusive: with a limit
        // of 10, an amount of 10 passes and 11 doesn't.
        return !(definition.CooldownInSeconds != 0 && LocalPersistenceService.GetTime(KeyOf(CooldownKey, definition.OfferToShow)) > Now)
            && !(isOneTime && LocalPersistenceService.GetBool(KeyOf(ConditionKey, definition.OfferToShow + conditionIndex), false))
            && (stage == EntityId.Invalid || stage == InfoService.Player.Stage.CurrentStage)
            && (most.ZoneType == default || InfoService.Player.Items.GetAmount(most.ZoneType, Now) <= most.Value);
    }

    /// <summary>
    /// Applies the stored windows to the offers that have just arrived from the server. Offers
    /// without an open window are switched off until they are triggered.
    /// </summary>
    private void UpdateRealTimeOffers()
    {
        foreach (var offerId in OfferIds)
        {
            if (WindowEndOf(offerId) is { } end && end > Now)
                ShopServiceWrapper.ActivateShopOffer(offerId, end);
            else
                ShopServiceWrapper.DeactivateShopOffer(offerId);
        }
    }

    private void OnCashShopPurchaseComplete(CashShopPurchaseCompleteEvent purchase)
    {
        if (OfferIds.Contains(purchase.OfferId))
            EndWindow(purchase.OfferId);
    }

    /// <summary>
    /// The window must be deleted before the next task is scheduled, or the same window would be
    /// picked again.
    /// </summary>
    private void EndWindow(string offerId)
    {
        LocalPersistenceService.DeleteKey(KeyOf(WindowKey, offerId));
        ShopServiceWrapper.DeactivateShopOffer(offerId);
        ScheduleNextOfferExpiryTask();
    }

    /// <summary>
    /// MinBy gives null when no window is stored, and then no task is added. Windows ending at
    /// 12:00 and 15:00 give a task for 12:00, whose EndWindow then schedules the one for 15:00.
    /// </summary>
    private void ScheduleNextOfferExpiryTask()
    {
        TimedTaskService.RemoveTask(ref State.NextOfferExpiryTask);
        if (OfferIds.Where(offerId => WindowEndOf(offerId) != null).MinBy(WindowEndOf) is { } next)
            State.NextOfferExpiryTask = TimedTaskService.AddTask(WindowEndOf(next)!.Value, _ => EndWindow(next));
    }
}
