/*
 * Loads world objects by entity id, places them in the world and keeps lookups of the loaded
 * objects and their renderers. LoadAsset marks an id as active and requests its template. OnLoaded
 * clears the mark, instantiates the template, registers the object and either places it or
 * announces it with its parent. Taking an id out of ActiveLoadOperations cancels its running load,
 * because OnLoaded ignores ids that aren't in the set. StartService subscribes to the tick and the
 * messages that drive this, and StopService ends them.
 */
namespace Pallmere.Game.World;

/// <inheritdoc cref="IWorldAssetService"/>
public sealed partial class WorldAssetService : BaseService<WorldAssetService.Data>, IWorldAssetService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IRayCastService RayCastService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    /// <summary>
    /// A stored entry has at least one renderer of either kind, as RegisterLoadedRenderers doesn't
    /// keep empty ones.
    /// </summary>
    public readonly record struct RendererLookupEntry(Renderer[] Renderers, ICropRenderView[] CropRenderers);

    public sealed class Data : IServiceData
    {
        /// <summary>The stage whose objects were loaded last.</summary>
        public EntityId ShownStage { get; set; } = EntityId.Invalid;

        public bool IsLoadingAssetsBatch { get; set; }
        public HashSet<EntityId> ActiveLoadOperations { get; } = [];
        public Dictionary<EntityId, SceneObject> LoadedWorldObjects { get; } = [];
        public Dictionary<EntityId, RendererLookupEntry> LoadedRenderers { get; } = [];
        public List<EntityId> LoadingAssetsTreasuresQueue { get; } = [];
        public List<EntityId> LoadingAssetsCollectableQueue { get; } = [];
        /// <summary>
        /// Ids wait here until their view has loaded. OnViewLoaded then removes them and publishes
        /// the selection.
        /// </summary>
        public HashSet<EntityId> SelectAfterCreated { get; } = [];
        public HashSet<WorldObjectComponent> CameraHiddenObjects { get; } = [];
    }

    /// <summary>The number of objects that are loaded in one frame during play.</summary>
    public int WorldAssetsLoadedPerFrame { get; init; } = 2;

    public required Func<WorldObjectComponent, SceneObject> Placeholder { get; init; }

    /// <summary>
    /// Returns the entity at whose position the object appears. For a bought animal this is the spawn point that reserved its id.
    /// </summary>
    public static EntityId FindSpot(IInfoService info, EntityId id)
    {
        var type = info.Stage.ZoneType.Get(id);
        // Animals listed in StageObjects stand at their own position, so only other animals need a
        // spawn point.
        if (!ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.Animals) || info.GameDesign.StageObjects.Contains(id))
            return id;
        if (info.GameDesign.AnimalSpawnPoint.TryGet(id, out var spawnPoint))
            return spawnPoint.SpawnPointId;
        Log.Error($"Can't get spawnpoint for {type} {id}");
        return id;
    }

    /// <summary>
    /// Completes the activity at once if the object is already loaded. While a load runs, a
    /// repeated call without an activity does nothing.
    /// </summary>
    public void LoadAsset(EntityId id, IStateChartDoActivity? activity)
    {
        if (State.LoadedWorldObjects.ContainsKey(id))
        {
            activity?.Complete();
            return;
        }

        if (State.ActiveLoadOperations.Add(id))
        {
            // A failure also goes to OnLoaded, with a null template, so the id leaves
            // ActiveLoadOperations and can't hold a batch open.
            AssetService.LoadAsset<Template, EntityId>(
                InfoService.Stage.ZoneType.Get(id), AssetCategory.StateChartPrefab, (template, _) => OnLoaded(template, id, activity), id,
                activity, onFailed: () => OnLoaded(null, id, activity));
        }
        else if (activity != null)
        {
            // The running load's callback holds only the first caller's activity, so a second one
            // would be left without a completion.
            throw new InvalidOperationException(
                $"Entity {id} is being actively loaded, loading it twice with a callback activity is not supported!");
        }
    }

    /// <summary>
    /// The id must be loaded, as the indexer throws for an unknown one.
    /// </summary>
    public void UnloadAsset(EntityId id)
    {
        State.LoadedWorldObjects[id].Destroy();
        UnregisterLoadedWorldObject(id);
    }

    public SceneObject? GetWorldObject(EntityId id) => State.LoadedWorldObjects.GetValueOrDefault(id);

    public void RegisterLoadedWorldObject(SceneObject worldObject, EntityId id) => State.LoadedWorldObjects.Add(id, worldObject);

    /// <summary>
    /// Drops only the lookups and doesn't destroy the scene object. An unknown id is ignored.
    /// </summary>
    public void UnregisterLoadedWorldObject(EntityId id)
    {
        UnregisterLoadedRenderers(id);
        State.LoadedWorldObjects.Remove(id);
    }

    /// <summary>
    /// Takes a snapshot of the view's renderers, so it has to run again when the view's children
    /// change. Without a loaded view an earlier entry stays, while a view without renderers removes
    /// it.
    /// </summary>
    public void RegisterLoadedRenderers(EntityId id)
    {
        if (GetWorldObject(id)?.Get<WorldObjectComponent>()?.LoadedView is not { } view)
            return;
        var entry = new RendererLookupEntry([.. view.GetAllInChildren<Renderer>()], [.. view.GetAllInChildren<ICropRenderView>()]);
        if (entry.Renderers.Length + entry.CropRenderers.Length > 0)
            State.LoadedRenderers[id] = entry;
        else
            UnregisterLoadedRenderers(id);
    }

    public void UnregisterLoadedRenderers(EntityId id) => State.LoadedRenderers.Remove(id);

    /// <summary>
    /// Returns the live dictionary, so callers see later changes.
    /// </summary>
    public IReadOnlyDictionary<EntityId, RendererLookupEntry> GetAllRenderers() => State.LoadedRenderers;

    public void AddCameraHiddenObject(WorldObjectComponent worldObject) => State.CameraHiddenObjects.Add(worldObject);

    public IReadOnlySet<WorldObjectComponent> GetCameraHiddenObjects() => State.CameraHiddenObjects;

    public void ClearCameraHiddenObjects() => State.CameraHiddenObjects.Clear();

    public bool IsHiddenByCamera(WorldObjectComponent worldObject) => State.CameraHiddenObjects.Contains(worldObject);

    public SceneObject CreatePlaceholder(WorldObjectComponent worldObject, SceneObject parent)
    {
        CoreLogger.Warning($"Missing Asset: {worldObject.ZoneType} has no model");
        return new Template(() => Placeholder(worldObject)).Instantiate(parent);
    }

    protected override void StartService()
    {
        MessageHub.Subscribe<WorldObjectsCreatedEvent>(OnWorldObjectsCreated, this);
        MessageHub.Subscribe<WorldObjectRemovedEvent>(OnWorldObjectRemoved, this);
        MessageHub.Subscribe<AssetViewLoadingCompleteEvent>(OnViewLoaded, this);
        TickProvider.Subscribe(LoadQueuedAssets, SubscriptionOrigin.Zone);
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        TickProvider.Unsubscribe(LoadQueuedAssets);
    }

    private void OnLoaded(Template? template, EntityId id, IStateChartDoActivity? activity)
    {
        // IsActive comes first so that a late callback doesn't touch the state of a stopped
        // service. A cancelled id is no longer in the set, and nothing is instantiated for it.
        if (!IsActive || !State.ActiveLoadOperations.Remove(id))
            return;
        var instance = template?.Instantiate();
        if (instance?.Get<WorldObjectComponent>() is not { } worldObject)
        {
            Log.Error(instance == null
                ? $"Could not load: {id}"
                : $"Object: {instance.Name} does not has a: WorldObjectComponent attached");
            instance?.Destroy();
            return;
        }

        // Registered before the id is assigned, so GetWorldObject already finds the object when
        // the EntityId setter adds the world reference.
        RegisterLoadedWorldObject(instance, id);
        worldObject.EntityId = id;
        // A parented object isn't placed here. Its position is left to the receivers of the event.
        if (InfoService.Stage.ParentObject.GetParent(id) is { } parent)
            MessageHub.PublishDeferred(new ParentedWorldObjectLoadedEvent(id, parent));
        else
            Place(instance, id);
        // Parked entities aren't waited for. WaitForView completes the split at once if the view
        // is already there.
        if (activity != null && !InfoService.Stage.Location.IsParked(id))
            worldObject.WaitForView(activity.Split());
    }

    private void Place(SceneObject instance, EntityId id)
    {
        var location = InfoService.Stage.Location;
        var spot = FindSpot(InfoService, id);
        instance.SetParent(GameWorldReferenceService.InteractableRoot.SceneObject, keepWorldPlacement: false);
        instance.Transform.Set(
            location.GetWorldPositionFromEntity(spot).ToVector3(),
            Rotation.Euler(0, location.GetRotation(spot, ZoneLocationLogic.RotationType.Both), 0));
        if (instance.Get<GridObjectComponent>() is not { } gridObject)
            return;
        // The grid data uses the entity's own id, while the transform above uses the spot, so the
        // two can differ for an animal with a spawn point.
        var cell = location.GetCellFromEntity(id);
        gridObject.GridId = location.GetStageId(id);
        gridObject.CellX = cell.X;
        gridObject.CellY = cell.Y;
        gridObject.RotationStep = location.GetRotation(id, ZoneLocationLogic.RotationType.Footprint);
    }

    private void OnViewLoaded(AssetViewLoadingCompleteEvent message)
    {
        // Remove returns true only once for an added id, so a view that loads again doesn't repeat
        // the selection.
        if (State.SelectAfterCreated.Remove(message.EntityId))
            MessageHub.PublishDeferred(new WorldObjectSelectedEvent(message.EntityId));
    }
}
