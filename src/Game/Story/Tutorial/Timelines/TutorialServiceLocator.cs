namespace Pallmere.Game.Story;

/// <summary>Gives the clips and conditions of a timeline access to the services. It belongs on the timeline's object.</summary>
public sealed class TutorialServiceLocator : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IInputRestrictionService InputRestrictionService = null!;
    [Install] public IUiReferenceService UiReferenceService = null!;
    [Install] public IUiServiceWrapper UiServiceWrapper = null!;
    [Install] public IUIHighlightService UiHighlightService = null!;
    [Install] public IInfoService ZoneinfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;
    [Install] public INotificationService NotificationService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public ICinematicCompanionService CinematicCompanionService = null!;
    [Install] public IDeepLinkGuidanceService DeeplinkingGuidanceService = null!;
    [Install] public IMainHudService MainHudService = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;
    [Install] public INavMeshBuilderService NavMeshBuilderService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public ICharacterLookAtService CharacterLookAtService = null!;
    [Install] public IAudioService AudioService = null!;

    public required UiViewType QyvDialogViewType { get; init; }

    public IZonePlayerInfo Player => ZoneinfoService.Player;

    public DateTime Now => TimeService.GetDateTimeNow();

    public GameCamera GameCamera => GameWorldReferenceService.GameCamera!;

    /// <summary>Returns the object of an entity. It throws an exception if there is none in the world.</summary>
    public SceneObject ObjectOf(EntityId entity) => entity == EntityIdConstants.PlayerCharacter
        ? GameWorldReferenceService.PlayerCharacter!
        : GameWorldReferenceService.GetWorldReference(entity).SceneObject;

    public AiAgentStateChart CharacterOf(EntityId entity) => ObjectOf(entity).Get<AiAgentStateChart>()
        ?? throw new InvalidOperationException($"{entity} is no character.");

    public Vector3 PositionOf(EntityReference entity, Vector3 fallback = default, Vector3 offset = default) =>
        TutorialTimelineUtils.GetEntityPosition(ZoneinfoService, GameWorldReferenceService, entity, fallback, offset);

    public Transform? MarkerOf(EntityReference marker) =>
        TutorialTimelineUtils.GetMarkerTransform(ZoneinfoService, GameWorldReferenceService, marker);

    /// <param name="isRipe">Whether to return the plots that can be harvested, or the empty ones.</param>
    public IEnumerable<EntityId> FarmPlots(bool isRipe) =>
        isRipe ? ZoneinfoService.Stage.FarmPlot.GetFarmPlotsReadyToBeHarvested(Now) : ZoneinfoService.Stage.FarmPlot.GetEmptyFarmPlots();

    public IEnumerable<EntityId> EntitiesOf(Key type) =>
        ZoneinfoService.Stage.EntityQuery.GetAll(Has.ZoneTypeState, Player.Stage.CurrentStage, type);

    /// <summary>Returns the distance, which is infinite while one of the two isn't in the world.</summary>
    public float DistanceFromPlayerTo(EntityId entity) =>
        GameWorldReferenceService.PlayerCharacter is { } player && GameWorldReferenceService.TryGetWorldReference(entity, out var subject)
            ? Vector3.Distance(player.Transform.Position, subject.Transform.Position)
            : float.PositiveInfinity;

    /// <summary>Calls the action once, as soon as all elements exist. The wait ends with the subscriber's other subscriptions.</summary>
    public void FindOrWait(UiReferenceKey[] keys, object subscriber, Action<SceneObject[]> act)
    {
        var hasActed = false;
        Look();
        if (!hasActed)
            MessageHub.Subscribe<UiReferenceAddedEvent>(_ => Look(), subscriber);

        void Look()
        {
            if (hasActed || !Array.TrueForAll(keys, UiReferenceService.HasUiReference))
                return;
            hasActed = true;
            act(Array.ConvertAll(keys, key => UiReferenceService.GetUiReference(key)!));
        }
    }
}
