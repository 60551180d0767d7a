/*
 * Keeps the instantiated stage prefabs in step with the list in the current stage's config.
 * LoadStagePrefabs fetches the config, LoadPrefabs destroys the instances that it no longer lists
 * and requests the missing ones, and OnPrefabLoaded instantiates each template as it arrives. A
 * ZoneStagePrefabsChangedEvent takes the same path, so a prefab that both configs list keeps its
 * instance. Both callbacks check the state again, because the service may have stopped since the
 * request.
 */
namespace Pallmere.Game.World;

/// <inheritdoc cref="IStagePrefabsService"/>
public sealed class StagePrefabsService : BaseService<StagePrefabsService.StateData>, IStagePrefabsService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IAssetService AssetService = null!;

    public sealed class StateData : IServiceData
    {
        public StagePrefabsConfig? LoadedConfig { get; set; }
        public OrderedDictionary<PrefabAssetReference, SceneObject> LoadedPrefabs { get; } = [];
        public bool AreAllStagePrefabsLoaded { get; set; }
    }

    public IReadOnlyCollection<SceneObject> LoadedPrefabs => State.LoadedPrefabs.Values;

    public bool AreAllStagePrefabsLoaded => State.AreAllStagePrefabsLoaded;

    public Key GetPrefabsConfigIdOfCurrentStage() =>
        InfoService.Stage.StagePrefabs.GetStagePrefabsConfig(InfoService.Player.Stage.CurrentStage);

    public void LoadStagePrefabs(IStateChartDoActivity? activity)
    {
        // Stays false until CheckCompleteness finds an instance for each listed prefab, so that
        // readers don't take the old scenery for the new one.
        State.AreAllStagePrefabsLoaded = false;
        var key = GetPrefabsConfigIdOfCurrentStage();
        var share = activity?.Split();
        if (key != Key.None)
        {
            AssetService.LoadAsset<StagePrefabsConfig>(
                key, AssetCategory.StagePrefabsConfig, config => LoadPrefabs(config, share), activity);
            return;
        }

        // Without a config id, the key of the stage itself is used to find the config.
        AssetService.LoadAsset<StagePrefabsConfig>(
            InfoService.Player.Stage.CurrentStage, AssetCategory.StagePrefabsConfig, (config, _) => LoadPrefabs(config, share), activity);
    }

    public void DestroyStagePrefabs()
    {
        foreach (var instance in LoadedPrefabs)
            instance.Destroy();
        State.LoadedPrefabs.Clear();
        // With no config, a template that arrives later is dropped by OnPrefabLoaded.
        State.LoadedConfig = null;
    }

    public T? FindObjectOfTypeInStagePrefabs<T>()
        where T : class => LoadedPrefabs.Select(static root => root.GetInChildren<T>()).FirstOrDefault(static found => found != null);

    protected override void StartService() => MessageHub.Subscribe<ZoneStagePrefabsChangedEvent>(_ => LoadStagePrefabs(null), this);

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    private void LoadPrefabs(StagePrefabsConfig? config, IStateChartDoActivity? share)
    {
        if (!IsActive)
            return;
        State.LoadedConfig = config ?? throw new InvalidOperationException("StagePrefabsConfig could not be loaded.");
        // With A and B loaded and a config of B and C, A is destroyed here, B stays and C is
        // requested below. The array is needed because the loop removes from the dictionary that
        // the query reads.
        foreach (var dropped in State.LoadedPrefabs.Keys.Except(config.Prefabs).ToArray())
        {
            State.LoadedPrefabs.Remove(dropped, out var instance);
            instance!.Destroy();
        }

        foreach (var reference in config.Prefabs.Except(State.LoadedPrefabs.Keys).ToArray())
            AssetService.LoadAssetReference<Template>(reference, template => OnPrefabLoaded(reference, template), share?.Split());
        // If the config lists nothing new, no template callback follows that could set the flag.
        CheckCompleteness();
        share?.Complete();
    }

    private void OnPrefabLoaded(PrefabAssetReference reference, Template? template)
    {
        // The scenery may have changed again while this object was loading.
        if (!IsActive || State.LoadedConfig?.Prefabs.Contains(reference) != true || State.LoadedPrefabs.ContainsKey(reference))
            return;
        if (template == null)
            throw new InvalidOperationException($"Stage prefab {reference} could not be loaded.");
        State.LoadedPrefabs.Add(reference, template.Instantiate());
        CheckCompleteness();
    }

    /// <summary>
    /// An empty list counts as complete. LoadedConfig must be set, which both callers ensure.
    /// </summary>
    private void CheckCompleteness() =>
        State.AreAllStagePrefabsLoaded = State.LoadedConfig!.Prefabs.TrueForAll(State.LoadedPrefabs.ContainsKey);
}
