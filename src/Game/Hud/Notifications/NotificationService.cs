/*
 * Turns finished productions, buildings and orders into notices and keeps them until the HUD takes
 * them. A handler calls CreateNotification, which publishes a ShowNotificationSliderEvent. The
 * service receives that message itself in OnShowNotificationSlider, as it does when other code
 * publishes one, then queues the notice and asks the HUD to poll. Withdraw goes the other way and
 * removes notices from both the queue and the screen. The order board has a single flag,
 * IsOrderReady, which decides when its notice comes and goes.
 */
namespace Pallmere.Game.Hud;

public sealed class NotificationServiceState : IServiceData
{
    /// <summary>
    /// False at the start, so notices only collect in the queue until EnableSlideNotifications is
    /// called.
    /// </summary>
    public bool AreNotificationsAllowed { get; set; }

    /// <summary>The notices, oldest first.</summary>
    public List<NotificationSliderData> NotificationQueue { get; } = [];

    /// <summary>
    /// The state that was last announced. OnOrderBoardChanged compares the board with it, so that
    /// only a change leads to a message.
    /// </summary>
    public bool IsOrderReady { get; set; }
}

/// <summary>Creates notices for things that have become ready, and removes notices that are no longer true.</summary>
public sealed class NotificationService : BaseService<NotificationServiceState>, INotificationService
{
    /// <summary>
    /// These keys also serve to find notices again: a collect action withdraws only those with the
    /// same target and this key.
    /// </summary>
    private const string ReadyToCollect = "readyToCollect";
    private const string ReadyToInaugurate = "readyToInaugurate";
    private const string OrderReadyToComplete = "orderReadyToComplete";

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ICinematicService CinematicService = null!;

    private bool IsAnyOrderFulfilled => InfoService.Stage.OrderBoard.IsAnyOrderFulfilled(TimeService.GetDateTimeNow());

    public void EnableSlideNotifications()
    {
        if (!IsActive)
            return;
        State.AreNotificationsAllowed = true;
        // Polls made while notices were forbidden had no effect, so the ones that have gathered
        // need a new one.
        MessageHub.Publish(new PollNotificationSliderQueueEvent());
    }

    public void DisableSlideNotifications()
    {
        if (IsActive)
            State.AreNotificationsAllowed = false;
    }

    /// <summary>Returns whether a notice may appear now. In a lesson, it would hide what the player is asked to click.</summary>
    public bool AreNotificationsAllowed() => IsActive && State.AreNotificationsAllowed && !CinematicService.IsCinematicPlaying();

    public int NotificationQueueCount() => State.NotificationQueue.Count;

    /// <summary>
    /// Throws on an empty queue, so NotificationQueueCount has to be checked first.
    /// </summary>
    public NotificationSliderData DequeueNotification()
    {
        var oldest = State.NotificationQueue[0];
        State.NotificationQueue.RemoveAt(0);
        return oldest;
    }

    public int GetAmountOfNotificationsForType(Key type) => State.NotificationQueue.Count(notice => notice.Key == type);

    /// <summary>
    /// Touches only the queue. A notice that is already on the screen stays there, unlike with
    /// Withdraw.
    /// </summary>
    public void RemoveNotificationsForType(Key type) => State.NotificationQueue.RemoveAll(notice => notice.Key == type);

    protected override void StartService()
    {
        MessageHub.Subscribe<ProductionFinishedEvent>(OnProductionFinished, this);
        MessageHub.Subscribe<ConstructionFinishedEvent>(OnConstructionFinished, this);
        MessageHub.Subscribe<LimitedProductionBuildingFinishedEvent>(OnLimitedProductionFinished, this);
        MessageHub.Subscribe<TaskBoardSkipTimerExpiredEvent>(_ => OnOrderBoardChanged(), this);
        MessageHub.Subscribe<ZoneCollectAction>(collect => RemoveNotificationsForGuidanceTarget(collect.Id, ReadyToCollect), this);
        MessageHub.Subscribe<ZoneCollectLimitedProductionBuildingAction>(
            collect => RemoveNotificationsForGuidanceTarget(collect.BuildingId, ReadyToCollect), this);
        MessageHub.Subscribe<ZoneOrderDeleteAction>(_ => OnOrderBoardChanged(), this);
        MessageHub.Subscribe<ZoneStorageChangedEvent>(_ => OnOrderBoardChanged(), this);
        MessageHub.Subscribe<ZoneOrderAddedToBoardEvent>(OnOrderAdded, this);
        MessageHub.Subscribe<ShowNotificationSliderEvent>(OnShowNotificationSlider, this);
        // Everything but an order can only be collected or opened on the stage that the player leaves.
        MessageHub.Subscribe<ZoneStageSwitchedEvent>(
            _ => State.NotificationQueue.RemoveAll(static notice => notice.Key != Key.Orderboard), this);
        // Taken over without a notice. An order that can be completed at the start is not
        // announced, only a later change or a newly added order.
        State.IsOrderReady = IsAnyOrderFulfilled;
    }

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    private void RemoveNotificationsForGuidanceTarget(EntityId target, string messageKey) =>
        Withdraw(notice => notice.GuidanceTargetEntityId == target && notice.MessageKey == messageKey);

    /// <summary>
    /// The same condition is used twice, here on the queue and then by the HUD on the visible
    /// notices, so it may depend only on the notice's data.
    /// </summary>
    private void Withdraw(Predicate<NotificationSliderData> isOutdated)
    {
        State.NotificationQueue.RemoveAll(isOutdated);
        MessageHub.Publish(new NotificationsOutdatedEvent(isOutdated));
    }

    /// <summary>Returns whether the player is on the stage of the entity. Nothing can be collected or opened from another one.</summary>
    private bool IsHere(EntityId entity) => InfoService.Stage.Location.GetStageId(entity) == InfoService.Player.Stage.CurrentStage;

    private void CreateNotification(
        Key key, int amount, string messageKey, Key guidanceTarget = default, EntityId guidanceTargetEntity = default) =>
        MessageHub.Publish(new ShowNotificationSliderEvent(
            new NotificationSliderData(
                guidanceTargetEntity, key, guidanceTarget, amount, IsUnlockNotification: false, HeadlineKey: "", messageKey)));

    private void OnShowNotificationSlider(ShowNotificationSliderEvent notice)
    {
        State.NotificationQueue.Add(notice.Data);
        // Deferred, so that several notices published in a row can all be queued before the HUD
        // counts them. Three of the same type then appear as one with the amount 3.
        MessageHub.PublishDeferred(new PollNotificationSliderQueueEvent());
    }

    private void OnProductionFinished(ProductionFinishedEvent finished)
    {
        if (finished.Skipped || !IsHere(finished.EntityId))
            return;
        var producer = InfoService.Stage.ZoneType.Get(finished.EntityId);
        var isFactory = ZoneKeyLookUp.HasArchetypeType(producer, ZoneArchetype.ResourceFactoryType);
        // The good is the key, so equal goods from different buildings are combined. The guidance
        // points to the building's type for a factory and to the good for everything else.
        CreateNotification(finished.Good, 1, ReadyToCollect, isFactory ? producer : finished.Good, finished.EntityId);
    }

    private void OnLimitedProductionFinished(LimitedProductionBuildingFinishedEvent finished)
    {
        if (!IsHere(finished.EntityId))
            return;
        CreateNotification(Key.MultiProduction, 1, ReadyToCollect, InfoService.Stage.ZoneType.Get(finished.EntityId), finished.EntityId);
    }

    private void OnConstructionFinished(ConstructionFinishedEvent finished)
    {
        if (!finished.Skipped && IsHere(finished.EntityId))
            CreateNotification(finished.Building, 0, ReadyToInaugurate);
    }

    /// <summary>
    /// Doesn't compare with IsOrderReady, so a new order that can be completed at once gets a
    /// notice even if another one was ready before.
    /// </summary>
    private void OnOrderAdded(ZoneOrderAddedToBoardEvent added)
    {
        if (InfoService.Stage.OrderBoard.IsOrderFulfillable(added.SlotIndex, TimeService.GetDateTimeNow()))
            SetOrderReady(true);
    }

    /// <summary>
    /// Storage changes often without any effect on the orders. If one was ready before and one
    /// still is, nothing happens. When the last one stops being ready, the flag turns and the
    /// notice is withdrawn.
    /// </summary>
    private void OnOrderBoardChanged()
    {
        if (IsAnyOrderFulfilled != State.IsOrderReady)
            SetOrderReady(!State.IsOrderReady);
    }

    private void SetOrderReady(bool isReady)
    {
        // Stored before anything is published, so a handler that leads back to OnOrderBoardChanged
        // finds the new state and doesn't announce it twice.
        State.IsOrderReady = isReady;
        if (isReady)
            CreateNotification(Key.Orderboard, 0, OrderReadyToComplete);
        else
            Withdraw(static notice => notice.Key == Key.Orderboard);
    }
}
