/*
 * Keeps particle effects on the hint objects in the fog groups that border the unveiled ones. A
 * state chart waits for a stage to load and then runs a check once per second of game time. Stage
 * loads and newly discovered groups only set a flag. The next check clears it and compares the
 * effects with the current targets, so several events within a second cost one update. Leaving the
 * running state, by a stop or another stage load, ends the checks and destroys the effects.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows sparkles on the things that are just behind the edge of the fog.</summary>
public interface IHintService : IBaseService
{
    void ClearAllEffects();
}

public sealed class HintServiceState : IServiceData
{
    public IStateChart StateMachine { get; set; } = null!;

    public List<HintService.EffectData> EffectDataList { get; } = [];

    public bool HintUpdateRequested { get; set; }

    public SceneObject? VisualEffectRoot { get; set; }
}

/// <inheritdoc cref="IHintService"/>
public sealed class HintService : BaseService<HintServiceState>, IHintService
{
    private static readonly IStateChartEvent StopServiceEvent = StateChartFactory.CreateEvent("evStopService");

    [Install] public IInfoService InfoService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] private IAssetService _assetService = null!;

    public string RootName { get; init; } = "VFX_Root";

    public required AssetReference ParticleAssetReference { get; init; }

    /// <summary>
    /// Emptying the list also cancels effects that are still loading, because the load callback
    /// gives up when its entry is no longer listed.
    /// </summary>
    public void ClearAllEffects()
    {
        State.EffectDataList.ForEach(static effect => effect.Destroy());
        State.EffectDataList.Clear();
    }

    protected override void StartService()
    {
        State.StateMachine = StateChartFactory.Create(SetupStateChart);
        State.StateMachine.Start();
        State.VisualEffectRoot = LoadedScenes.Find(RootName) ?? new SceneObject(RootName);
    }

    protected override void StopService() => State.StateMachine.Trigger(StopServiceEvent);

    private void SetupStateChart(IStateChartEditor editor)
    {
        var loading = editor.State("Loading");
        var stageLoaded = editor.State("StageLoaded");
        var running = editor.State("Running");
        var final = editor.Final();

        editor.Initial("Initial").Transition().Target(loading);
        loading.Event<StageLoadedEvent>().Target(stageLoaded);
        loading.Event(StopServiceEvent).Target(final);
        // This state is left again at once. It makes the first stage load and each later one
        // request an update before the checks start.
        stageLoaded.Entry(RequestHintEffectsUpdate);
        stageLoaded.Transition().Target(running);
        running.Entry(() => TickProvider.Subscribe(UpdateHintRequests, SubscriptionOrigin.System, TriggerType.OncePerSecondGameTime));
        running.Exit(() => TickProvider.Unsubscribe(UpdateHintRequests, TriggerType.OncePerSecondGameTime));
        running.Exit(ClearAllEffects);
        running.Event(StopServiceEvent).Target(final);
        // A stage load while running goes through the exits and back in, so the old effects are
        // gone before new targets are chosen.
        running.Event<StageLoadedEvent>().Target(stageLoaded);
        running.EventEffect<UnveilGroupDiscoveredEvent>(_ => RequestHintEffectsUpdate());
    }

    private void RequestHintEffectsUpdate() => State.HintUpdateRequested = true;

    private void UpdateHintRequests(float delta)
    {
        if (!State.HintUpdateRequested)
            return;
        State.HintUpdateRequested = false;
        UpdateHintEffects();
    }

    private void UpdateHintEffects()
    {
        var targets = GetWorldObjectsToHintAt();
        var effects = State.EffectDataList;
        // Goes backwards, because RemoveAt shifts only the entries behind i, which are already
        // done.
        for (var i = effects.Count - 1; i >= 0; i--)
        {
            // Remove both tests for the target and takes it off the list, so what remains after
            // the loop needs a new effect. With effects on A and B and targets B and C, A is
            // destroyed, B stays untouched and C is spawned.
            if (targets.Remove(effects[i].WorldObjectId))
                continue;
            effects[i].Destroy();
            effects.RemoveAt(i);
        }

        targets.ForEach(SpawnNewHintEffect);
    }

    private List<EntityId> GetWorldObjectsToHintAt()
    {
        var fog = InfoService.Stage.UnveilInfo;
        return [.. fog.GetNeighborsOfAllUnveiledGroups(InfoService.Player.Stage.CurrentStage)
            .SelectMany(fog.GetEntitiesInUnveilGroup)
            .Where(IsInHintGroup)];
    }

    /// <summary>
    /// An entity without a configured zone type doesn't count as a hint.
    /// </summary>
    private bool IsInHintGroup(EntityId entity) =>
        InfoService.GameDesign.ZoneTypes.TryGet(entity, out var config)
            && ZoneKeyLookUp.IsInGroup(config.ZoneType, ZoneTypeNames.Group.Hint);

    /// <summary>The effect is listed before it has loaded, so that the next update doesn't create it again.</summary>
    private void SpawnNewHintEffect(EntityId worldObjectId)
    {
        var effect = new EffectData(worldObjectId);
        State.EffectDataList.Add(effect);
        _assetService.LoadAssetReference<ParticleSystem>(ParticleAssetReference, pattern =>
        {
            // By now the service may have stopped, the asset may be missing, or the effect may
            // have been dropped. Contains compares references here, so a newer effect for the same
            // entity doesn't let an older callback through.
            if (!IsActive || pattern == null || !State.EffectDataList.Contains(effect))
                return;
            // The root may have been destroyed with the scene of the previous stage.
            if (!State.VisualEffectRoot.IsAlive())
                State.VisualEffectRoot = new SceneObject(RootName);
            effect.ParticleSystem = pattern.Instantiate(State.VisualEffectRoot);
            effect.ParticleSystem.Transform.Position = InfoService.Stage.Location.GetWorldPositionFromEntity(worldObjectId).ToVector3();
            effect.ParticleSystem.Loops = true;
            effect.ParticleSystem.Play();
        });
    }

    public sealed class EffectData(EntityId worldObjectId)
    {
        public EntityId WorldObjectId { get; } = worldObjectId;

        /// <summary>The effect, or null while it is loading.</summary>
        public ParticleSystem? ParticleSystem { get; set; }

        public void Destroy()
        {
            if (ParticleSystem.IsAlive())
                ParticleSystem.SceneObject.Destroy();
        }
    }
}
