namespace Pallmere.Game.Diagnostics;

/// <summary>Turns the simulation's messages into tracking records, each stamped with the action that completes next.</summary>
public sealed partial class TrackingDataCollector(IMessageHubService messageHub, TrackingEventEmitter emitter, IZoneLocator zone)
{
    private static readonly ZoneArchetype[] BoostArchetypes =
        [ZoneArchetype.ProductionAmountBoost, ZoneArchetype.ProductionAdditionalResourceBoosts, ZoneArchetype.ProcessSpeedBoost];

    private readonly TrackingEventEmitter _emitter = emitter;
    private readonly IZoneLocator _zone = zone;
    private readonly Queue<Action<IZoneAction>> _waits = [];

    public TrackingEventEmitter ClientTrackingEmitter => _emitter;

    public static string GetActionDescription(IZoneAction clientAction) =>
        $"{clientAction.FeatureMainType.ToString().ToLowerInvariant()}-"
        + (clientAction is ZoneCollectAction collect ? GameEnum.GetName(collect.ZoneType) : clientAction.FeatureSubType);

    /// <summary>Without this call the collector only carries its emitter.</summary>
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
        _waits.Clear();
    }

    private void SubscribeToEventAndExecutedAction<T>(Action<T, IZoneAction> callback)
        where T : IMessage =>
        messageHub.Subscribe<T>(message => _waits.Enqueue(action => TrackingUtils.Shielded(kept => callback(kept, action), message)), this);

    /// <summary>For the many listeners that need nothing of the action but its time.</summary>
    private void On<T>(Action<T, DateTime> callback)
        where T : IMessage => SubscribeToEventAndExecutedAction<T>((message, action) => callback(message, action.ExecutionTime));

    private void ServeWaits(ExecutedZoneActionEvent executed)
    {
        while (_waits.TryDequeue(out var wait))
            wait(executed.Action);
    }

    private Key TypeOf(EntityId entity) => _zone.ZoneTypeLogic.Get(entity);

    private string[] GetAppliedBoostsForProcess(Key producer, DateTime startProductionTime) =>
    [
        .. BoostArchetypes
            .Where(boost => _zone.NpcGachaBoostLogic.GetAssignedNpc(producer, boost, startProductionTime) != null)
            .Select(static boost => boost.ToString()),
    ];
}
