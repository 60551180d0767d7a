/*
 * Links messages to the executed action that follows them. SetupAllListeners subscribes ServeWaits
 * and the listeners of the features; when a message arrives, SubscribeToEventAndExecutedAction
 * only queues a callback in _waits, and the next ExecutedZoneActionEvent makes ServeWaits run the
 * queued callbacks in order with that action. On does the same for listeners that need just the
 * time. UnsubscribeFromAllEvents ends this through the owner, this, that the subscriptions were
 * made with.
 */
namespace Pallmere.Game.Diagnostics;

/// <summary>
/// Creates tracking records from the simulation's messages. Each record contains the time of the action that completes next.
/// </summary>
public sealed partial class TrackingDataCollector(IMessageHubService messageHub, TrackingEventEmitter emitter, IZoneLocator zone)
{
    /// <summary>
    /// The order here is the order of the names sent for a production's boosts.
    /// </summary>
    private static readonly ZoneArchetype[] BoostArchetypes =
        [ZoneArchetype.ProductionAmountBoost, ZoneArchetype.ProductionAdditionalResourceBoosts, ZoneArchetype.ProcessSpeedBoost];

    private readonly TrackingEventEmitter _emitter = emitter;
    private readonly IZoneLocator _zone = zone;
    private readonly Queue<Action<IZoneAction>> _waits = [];

    public TrackingEventEmitter ClientTrackingEmitter => _emitter;

    /// <summary>
    /// Only the main type is put in lower case. For a collect action, the name of its zone type
    /// takes the place of the sub type.
    /// </summary>
    public static string GetActionDescription(IZoneAction clientAction) =>
        $"{clientAction.FeatureMainType.ToString().ToLowerInvariant()}-"
        + (clientAction is ZoneCollectAction collect ? GameEnum.GetName(collect.ZoneType) : clientAction.FeatureSubType);

    /// <summary>Begins to collect. Before this call, only the emitter can be used.</summary>
    public void SetupAllListeners()
    {
        messageHub.Subscribe<ExecutedZoneActionEvent>(ServeWaits, this);
        SetupStageListeners();
        SetupBoatListeners();
        SetupCharacterListeners();
        SetupAnimalListeners();
        SetupQuestListeners();
        SetupOrderBoardListeners();
        SetupProductionListeners();
        SetupResourceListeners();
        SetupFriendshipListeners();
        SetupNpcGachaListeners();
        SetupConstructionListeners();
        SetupSharedInGameEventTrackingListeners();
        SetupChestEventTrackingListeners();
        SetupMazeAndTileEventTrackingListeners();
        SetupVideoAdsTrackingListeners();
        SetupPassTrackingListeners();
        SetupShopListeners();
        SetupChestEncounterListeners();
        SetupRiftsListeners();
    }

    public void UnsubscribeFromAllEvents()
    {
        messageHub.UnsubscribeAll(this);
        // Callbacks left in the queue would otherwise run with an unrelated action after a later
        // setup.
        _waits.Clear();
    }

    private void SubscribeToEventAndExecutedAction<T>(Action<T, IZoneAction> callback)
        where T : IMessage =>
        messageHub.Subscribe<T>(message => _waits.Enqueue(action => TrackingUtils.Shielded(kept => callback(kept, action), message)), this);

    /// <summary>Adds a listener that only needs the time of the action.</summary>
    private void On<T>(Action<T, DateTime> callback)
        where T : IMessage => SubscribeToEventAndExecutedAction<T>((message, action) => callback(message, action.ExecutionTime));

    private void ServeWaits(ExecutedZoneActionEvent executed)
    {
        // Each callback leaves the queue before it runs, and those added meanwhile get the same
        // action.
        while (_waits.TryDequeue(out var wait))
            wait(executed.Action);
    }

    private Key TypeOf(EntityId entity) => _zone.ZoneTypeLogic.Get(entity);

    /// <summary>
    /// Names the boosts that have an NPC assigned to the producer at the given time; the array is
    /// empty if there are none.
    /// </summary>
    private string[] GetAppliedBoostsForProcess(Key producer, DateTime startProductionTime) =>
    [
        .. BoostArchetypes
            .Where(boost => _zone.NpcGachaBoostLogic.GetAssignedNpc(producer, boost, startProductionTime) != null)
            .Select(static boost => boost.ToString()),
    ];
}
