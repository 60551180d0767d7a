/*
 * Keeps the group of price bubbles around a selected object and moves the selection on when the
 * player confirms. ShowBubble fills ProximityEntities and registers the overlays, whose views read
 * their entry back through GetProximityDataFor. The first click or confirmation of an object only
 * records it in LastSelectedObject; the next one for the same object picks another bubble of the
 * group, whose object is selected in a later frame. A deselection clears the group one frame
 * later, unless ShowBubble is called for a member before that.
 */
namespace Pallmere.Game.Goods;

using static GameWorldOverlayService;

/// <inheritdoc cref="IEnergyBubbleService"/>
public sealed class EnergyBubbleService : BaseService<EnergyBubbleService.ServiceState>, IEnergyBubbleService
{
    /// <summary>
    /// Together with the chosen object, a group has at most three bubbles.
    /// </summary>
    private const int NeighbourCount = 2;

    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    /// <param name="InitialObjectId">The object that the bubbles were gathered around.</param>
    public readonly record struct ProximityData(
        EntityId EntityId, EntityId InitialObjectId, float SqrDistance, GameWorldOverlayType OverlayType);

    public sealed class ServiceState : IServiceData
    {
        public EntityId LastSelectedObject { get; set; } = EntityId.Invalid;

        /// <summary>
        /// Set by a confirmation, and reset by the tick that selects the object or by a deselection
        /// before that.
        /// </summary>
        public EntityId NextSelectedObject { get; set; } = EntityId.Invalid;

        /// <summary>Whether all bubbles go in the next frame, unless a neighbour is selected.</summary>
        public bool IsHidingSoon { get; set; }

        /// <summary>The selected object and then its neighbours, the nearest first.</summary>
        public List<ProximityData> ProximityEntities { get; } = [];

        public HashSet<EntityId> QueuedEntities { get; } = [];
    }

    /// <summary>
    /// Squared, as distances are compared without taking a root: 49 means a radius of 7, so an
    /// object 7 away still counts and one 8 away, with 64, doesn't.
    /// </summary>
    public float MaxSelectionDistanceSquared { get; init; } = 49;

    private List<ProximityData> Bubbles => State.ProximityEntities;

    private GameWorldOverlayType EnergyType =>
        InfoService.Player.RiftInfo.IsUserInProceduralStage() ? GameWorldOverlayType.RiftEnergyCost : GameWorldOverlayType.EnergyCost;

    public void ShowEnergyBubbleOverlay(EntityId entityId) => ShowBubble(entityId, EnergyType);

    public void ShowPremiumBubbleOverlay(EntityId entityId) => ShowBubble(entityId, GameWorldOverlayType.PremiumCost);

    public void HideBubbleOverlay(EntityId entityId)
    {
        if (Find(entityId) is not { } bubble)
            return;
        Bubbles.Remove(bubble);
        Unregister(bubble);
    }

    /// <summary>
    /// True if the whole group is about to go, or if another object with a bubble was recorded
    /// last. If B was recorded last but has no bubble, and no removal is planned, the answer for A
    /// is false.
    /// </summary>
    public bool HasMovedOnFrom(EntityId entityId) =>
        State.IsHidingSoon || State.LastSelectedObject != entityId && Find(State.LastSelectedObject) != null;

    public void EnqueueInteraction(EntityId entityId) => State.QueuedEntities.Add(entityId);

    public void RemoveQueuedInteraction(EntityId entityId) => State.QueuedEntities.Remove(entityId);

    public bool HasQueuedInteractionWith(EntityId entityId) => State.QueuedEntities.Contains(entityId);

    public void SelectCollectable(EntityId entityId) => SelectNextObjectIfSelectionConfirmed(entityId);

    public ProximityData GetProximityDataFor(EntityId entityId) =>
        Find(entityId) ?? throw new InvalidOperationException("Unknown entityId");

    protected override void StartService()
    {
        MessageHub.Subscribe<ZoneLootCollectedEvent>(OnLootCollected, this);
        MessageHub.Subscribe<WorldObjectDeselectedEvent>(OnDeselected, this);
        MessageHub.Subscribe<ClickedOnWorldObjectEvent>(message => SelectNextObjectIfSelectionConfirmed(message.ReferenceId), this);
        MessageHub.Subscribe<CostOverlayDeductionConfirmedEvent>(message => SelectNextObjectIfSelectionConfirmed(message.EntityId), this);
    }

    protected override void StopService()
    {
        HideAllBubbleOverlays(0);
        TickProvider.Unsubscribe(ChangeSelectionOnNextTick);
        MessageHub.UnsubscribeAll(this);
    }

    /// <summary>
    /// ProximityData is a struct, so FirstOrDefault would return an empty entry instead of null.
    /// The index tells the two cases apart.
    /// </summary>
    private ProximityData? Find(EntityId entityId) =>
        Bubbles.FindIndex(bubble => bubble.EntityId == entityId) is >= 0 and var index ? Bubbles[index] : null;

    private void ShowBubble(EntityId entity, GameWorldOverlayType overlayType)
    {
        // The object is already in the group, so the removal planned by a deselection is called
        // off, and the bubbles keep their places around the first object.
        if (Find(entity) != null)
        {
            TickProvider.Unsubscribe(HideAllBubbleOverlays);
            State.IsHidingSoon = false;
            return;
        }

        // Clears the old group now and drops a planned removal, which would otherwise take the new
        // bubbles in the next frame.
        HideAllBubbleOverlays(0);
        if (WorldAssetService.GetWorldObject(entity) is not { } target)
            return;
        // The list is filled before an overlay is registered, because the view looks up its object
        // in Setup, and an unknown one throws there.
        Bubbles.Add(new ProximityData(entity, entity, 0, overlayType));
        if (overlayType != GameWorldOverlayType.PremiumCost)
            Bubbles.AddRange(FindNeighbours(entity, target.Transform.Position, overlayType));
        foreach (var bubble in Bubbles.Where(bubble => !HasQueuedInteractionWith(bubble.EntityId)))
            Register(bubble);
    }

    private IEnumerable<ProximityData> FindNeighbours(EntityId target, Vector3 position, GameWorldOverlayType overlayType)
    {
        // Only objects of the same unveil group are candidates. The null check has to come first,
        // since the distance needs the transform.
        var unveiling = InfoService.Stage.UnveilInfo;
        var neighbours =
            from id in unveiling.GetEntitiesInUnveilGroup(unveiling.GetUnveilGroupFromEntity(target))
            let shown = WorldAssetService.GetWorldObject(id)
            where shown != null && id != target && IsObstacle(id) && !HasQueuedInteractionWith(id)
            let distance = Vector3.DistanceSquared(shown.Transform.Position, position)
            where distance <= MaxSelectionDistanceSquared
            orderby distance
            select new ProximityData(id, target, distance, overlayType);
        return neighbours.Take(NeighbourCount);
    }

    private bool IsObstacle(EntityId id) =>
        ZoneKeyLookUp.GetArchetype(
            InfoService.Stage.ZoneType.Get(id)) is ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType;

    private void Register(ProximityData bubble)
    {
        if (WorldAssetService.GetWorldObject(bubble.EntityId) is { } shown)
            GameWorldOverlayService.RegisterOverlay(bubble.EntityId, shown.Transform, bubble.OverlayType, Vector3.Zero, null);
    }

    private void Unregister(ProximityData bubble) => GameWorldOverlayService.UnregisterOverlay(bubble.EntityId, bubble.OverlayType);

    /// <summary>
    /// Serves both as a tick handler and as a direct call, so it takes itself off the ticks first;
    /// deltaTime plays no part.
    /// </summary>
    private void HideAllBubbleOverlays(float deltaTime)
    {
        TickProvider.Unsubscribe(HideAllBubbleOverlays);
        State.IsHidingSoon = false;
        Bubbles.ForEach(Unregister);
        Bubbles.Clear();
    }

    private void SelectNextObjectIfSelectionConfirmed(EntityId entity)
    {
        if (entity != State.LastSelectedObject)
        {
            State.LastSelectedObject = entity;
            return;
        }

        if (Find(entity) is not { } confirmed)
            return;
        State.NextSelectedObject = GetNextEntityFromProximityData(confirmed);
        // The next object isn't selected in this frame, because the current one only gets its click in the late update and must still be
        // selected then.
        if (State.NextSelectedObject.IsValid)
            TickProvider.TriggerDelayed(() => InNextFrame(ChangeSelectionOnNextTick), SubscriptionOrigin.Zone);
    }

    /// <summary>Returns the object whose bubble is nearest on the screen, or the first one if no bubble is visible.</summary>
    private EntityId GetNextEntityFromProximityData(ProximityData confirmed)
    {
        // If the confirmed bubble has no place, the distances all become infinite, and the stable
        // sort keeps the order of the list. If it is at x = 0 and the others at 30 and -20 on the
        // same height, the squares 900 and 400 choose the second.
        var from = PlaceOf(confirmed);
        return Bubbles.Where(bubble => bubble != confirmed)
            .OrderBy(bubble => (PlaceOf(bubble) - from)?.LengthSquared() ?? float.PositiveInfinity)
            .Select(static bubble => bubble.EntityId)
            .FirstOrDefault(EntityId.Invalid);
    }

    private Vector3? PlaceOf(ProximityData bubble) =>
        GameWorldOverlayService.GetOverlayUiTransform(new GameWorldOverlayView.OverlayId(bubble.EntityId, bubble.OverlayType))?.Position;

    private void ChangeSelectionOnNextTick(float deltaTime)
    {
        TickProvider.Unsubscribe(ChangeSelectionOnNextTick);
        // Recorded before the selection changes: if selecting deselects the old object,
        // OnDeselected finds another object recorded and leaves both fields alone.
        State.LastSelectedObject = State.NextSelectedObject;
        WorldObjectSelectionService.SelectGameWorldObject(State.NextSelectedObject, alignInScreen: false);
        State.NextSelectedObject = EntityId.Invalid;
    }

    private void OnLootCollected(ZoneLootCollectedEvent message)
    {
        if (Find(message.EntityId) != null && InfoService.Player.Energy.GetRemainingEnergyInvestment(message.EntityId) > 0)
            HideAllEnergyBubblesExcept(message.EntityId);
    }

    private void HideAllEnergyBubblesExcept(EntityId entity)
    {
        Bubbles.ForEach(Unregister);
        Bubbles.Clear();
        // The object becomes the centre of a new group of one, so its bubble is pinned.
        Bubbles.Add(new ProximityData(entity, entity, 0, EnergyType));
        Register(Bubbles[0]);
    }

    /// <summary>The bubbles are removed one frame later, so that they stay if another of them is being selected.</summary>
    private void OnDeselected(WorldObjectDeselectedEvent message)
    {
        if (message.EntityId == State.LastSelectedObject)
        {
            // The next click on this object counts as its first again.
            State.LastSelectedObject = EntityId.Invalid;
            State.NextSelectedObject = EntityId.Invalid;
        }

        State.IsHidingSoon = true;
        InNextFrame(HideAllBubbleOverlays);
    }

    private void InNextFrame(Action<float> step)
    {
        // Unsubscribing first keeps a step from being subscribed twice. The step stays subscribed
        // until it removes itself, so it must do that. It must also be passed as a method group,
        // because only an equal delegate is found again.
        TickProvider.Unsubscribe(step);
        TickProvider.Subscribe(step, SubscriptionOrigin.Zone);
    }
}
