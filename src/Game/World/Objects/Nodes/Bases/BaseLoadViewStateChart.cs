namespace Pallmere.Game.World;

/// <summary>A node that adds something visible to its object.</summary>
public interface IBaseLoadViewStateChart
{
    Vector3 LocalOffset { get; }
    SceneObject GameObject { get; }
}

public readonly record struct AssetViewLoadingCompleteEvent(EntityId EntityId) : IMessage;

/// <summary>Shows the object's model while its child runs. Afterwards the model is hidden and kept for the next run.</summary>
public abstract class BaseLoadViewStateChart : BaseStateChart, IBaseLoadViewStateChart
{
    private readonly List<Renderer> _renderer = [];
    private SceneObject? _loadedGameObject;

    [Install] public IAssetService AssetService = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    public required BaseStateChart LoadedStateChart { get; init; }

    /// <summary>Whether this node tells the loading stage that the object is complete. If not, another node does.</summary>
    public bool UnblockWaitForView { get; init; } = true;

    /// <summary>
    /// Whether the renderers are collected at once. This is false for a view that gets renderers later, such as a character that still has
    /// to be dressed.
    /// </summary>
    public bool CacheRenderersAndNavMeshSources { get; init; } = true;

    public Vector3 LocalOffset { get; init; }

    public SceneObject GameObject => SceneObject;

    public bool HasLoadedGameObject => _loadedGameObject != null;

    public SceneObject? LoadedGameObject
    {
        get
        {
            if (_loadedGameObject == null)
                Log.Error($"Cannot access main view, because it is not yet loaded: {WorldObject.ZoneType} {EntityId}");
            return _loadedGameObject;
        }
    }

    /// <summary>Adds the transitions that lead from the running child back to loading.</summary>
    protected virtual void AddReloads(IStateChartStateEditor loaded, IStateChartStateEditor loading) { }

    protected abstract void LoadAsset(IStateChartDoActivity activity);

    /// <summary>Called when a new view is in its place, before anything else is told about it.</summary>
    protected virtual void OnViewReplaced() { }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var loading = editor.State("Loading");
        var loaded = editor.State("ObjectLoaded");
        init.Transition().Target(loading);
        loading.Do(LoadAsset);
        loading.Transition().Target(loaded);
        loaded.Entry(() => MessageHub.Publish(new AssetViewLoadingCompleteEvent(EntityId)));
        loaded.NestWithResult(LoadedStateChart, success, fail);
        AddReloads(loaded, loading);
    }

    protected override void OnInitializeNestingLevel() => _loadedGameObject?.ActiveSelf = true;

    protected override void OnCleanupNestingLevel(bool isTerminating)
    {
        SetVisible(false);
        if (isTerminating && WorldAssetService.IsActive)
            WorldAssetService.UnregisterLoadedRenderers(EntityId);
    }

    protected void ShowAgain(IStateChartDoActivity activity)
    {
        WorldObject.SetLoadedView(_loadedGameObject);
        SetVisible(true);
        activity.Complete();
    }

    protected void Load(AssetReference reference, IStateChartDoActivity activity) =>
        AssetService.LoadAssetReference<Template>(
            reference, view => OnAssetLoaded(view, activity), onFailed: () => OnAssetLoaded(null, activity));

    /// <param name="template">The loaded template. Without one a placeholder is shown, so that missing art never stops a stage from
    /// loading.</param>
    protected void OnAssetLoaded(Template? template, IStateChartDoActivity activity)
    {
        if (!this.IsAlive())
            return;
        if (!WorldAssetService.IsActive)
        {
            CrashtrackingLogService.LogNonFatalException(
                $"Asset {template?.Prototype.Name} was loaded and {WorldObject.SceneObject.ScenePath}"
                + " still exists, but WorldAssetService is inactive. This should not happen!");
            return;
        }

        Replace(template?.Instantiate(SceneObject) ?? WorldAssetService.CreatePlaceholder(WorldObject, SceneObject));
        WorldAssetService.RegisterLoadedRenderers(EntityId);
        Finish(activity);
    }

    protected void Finish(IStateChartDoActivity activity)
    {
        activity.Complete();
        if (UnblockWaitForView)
            WorldObject.UnblockWaitForView();
    }

    protected void DestroyView()
    {
        _loadedGameObject?.Destroy();
        _loadedGameObject = null;
        _renderer.Clear();
    }

    private void Replace(SceneObject view)
    {
        DestroyView();
        _loadedGameObject = view;
        view.GetAllInChildren(_renderer);
        view.Transform.LocalPosition = LocalOffset;
        WorldObject.SetLoadedView(view);
        foreach (var trigger in view.GetAllInChildren<AnimatorEventTrigger>())
            trigger.Trigger = EntityId;
        OnViewReplaced();
    }

    private void SetVisible(bool isVisible)
    {
        if (!CacheRenderersAndNavMeshSources)
        {
            _renderer.Clear();
            _loadedGameObject?.GetAllInChildren(_renderer);
        }

        foreach (var renderer in _renderer)
            renderer.Enabled = isVisible;
    }
}
