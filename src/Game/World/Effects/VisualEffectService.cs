/*
 * Runs visual effects on request and reuses their instances. A request reaches SpawnVisualEffect
 * directly or through the message hub; it takes a matching entry from the pool or makes a new one,
 * adds it to the running list and loads its template if needed. On later ticks UpdateEffects
 * starts the effect once its view has a particle system, then ticks it, and moves it to the pool
 * when it is over. The two lists in the state are what every step works on.
 */
namespace Pallmere.Game.World;

public sealed class VisualEffectServiceState : IServiceData
{
    /// <summary>The effects that are loading, waiting to start or playing, with the oldest first.</summary>
    public List<PooledVisualEffect> RunningEffects { get; } = [];

    /// <summary>The finished effects, which can be used again, with the oldest first.</summary>
    public List<PooledVisualEffect> PooledEffects { get; } = [];

    public SceneObject? VisualEffectRoot { get; set; }
}

/// <inheritdoc cref="IVisualEffectService"/>
public sealed class VisualEffectService : BaseService<VisualEffectServiceState>, IVisualEffectService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public ITickProvider TickProvider = null!;

    /// <summary>The highest number of running and pooled instances together.</summary>
    public int VisualEffectCapacity { get; init; } = 30;

    public string RootName { get; init; } = "VFX_Root";

    public int RunningEffectsCount => Running.Count;

    public int PooledEffectsCount => Pooled.Count;

    public int EffectsCount => RunningEffectsCount + PooledEffectsCount;

    private List<PooledVisualEffect> Running => State.RunningEffects;

    private List<PooledVisualEffect> Pooled => State.PooledEffects;

    /// <summary>The parent of all effects. It is destroyed with the scene in which it was created.</summary>
    private SceneObject Root => State.VisualEffectRoot.IsAlive()
        ? State.VisualEffectRoot
        : State.VisualEffectRoot = LoadedScenes.Active.Roots.FirstOrDefault(root => root.Name == RootName) ?? new SceneObject(RootName);

    public void ClearAllVisualEffects()
    {
        foreach (var effect in Running.Concat(Pooled))
            effect.Destroy();
        Running.Clear();
        Pooled.Clear();
    }

    public void ClearVisualEffect(VisualEffectDefinition definition) => Clear(effect => effect.EffectDefinition == definition);

    public void ClearVisualEffect(VisualEffectDefinition definition, Transform? referenceTransform) =>
        Clear(effect => effect.EffectDefinition == definition && effect.ReferenceTransform == referenceTransform);

    public void StopVisualEffect(VisualEffectDefinition definition) => Stop(effect => effect.EffectDefinition == definition);

    public void StopVisualEffect(VisualEffectDefinition definition, Transform? referenceTransform) =>
        Stop(effect => effect.EffectDefinition == definition && effect.ReferenceTransform == referenceTransform);

    public void SpawnVisualEffect(VisualEffectEvent request)
    {
        // Pooled instances can be destroyed together with the scene that holds their root, so
        // entries without a living view are dropped before the search.
        Pooled.RemoveAll(static pooled => !pooled.View.IsAlive());
        var template = request.SelectedVisualEffectAsset;
        var effect = Pooled.FindLast(pooled => pooled.AssetReference.GUID == template.GUID) ?? new PooledVisualEffect(template);
        Pooled.Remove(effect);
        // The reused effect has already left the pool, so it is neither counted nor evicted here.
        FreePoolSpace(1);
        effect.Initialize(request);
        // Must come before the load, because OnLoaded ignores an effect that isn't in the running
        // list, even if the load completes at once.
        Running.Add(effect);
        if (!effect.IsLoaded)
            AssetService.LoadAssetReference<Template>(template, loaded => OnLoaded(effect, loaded), onFailed: () => OnLoaded(effect, null));
    }

    protected override void StartService()
    {
        MessageHub.Subscribe<VisualEffectEvent>(SpawnVisualEffect, this);
        TickProvider.Subscribe(UpdateEffects, SubscriptionOrigin.Zone);
        State.VisualEffectRoot = Root;
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        TickProvider.Unsubscribe(UpdateEffects);
        ClearAllVisualEffects();
    }

    /// <summary>Creates the instance, unless the effect was removed while it was loading.</summary>
    private void OnLoaded(PooledVisualEffect effect, Template? template)
    {
        if (!IsActive || !Running.Contains(effect))
            return;
        if (template == null)
        {
            // A failed load also arrives here, as null. The entry has no view that could be
            // reused, so it doesn't go to the pool.
            Running.Remove(effect);
            return;
        }

        var instance = template.Instantiate(Root);
        effect.View = instance.Get<VisualEffectView>() ?? instance.Add<VisualEffectView>();
        // The particle systems can start by themselves, but the effect isn't at its position yet.
        effect.Extinguish();
    }

    private void FreePoolSpace(int count)
    {
        // With a capacity of 30 and a count of 1, 30 effects leave 0 places, so one is removed; 29
        // leave 1 and nothing is. The test for zero effects ends the loop when the count is larger
        // than the capacity.
        while (EffectsCount > 0 && VisualEffectCapacity - EffectsCount < count)
        {
            // Idle instances go first. A running effect is cut off only when the pool is empty.
            var list = Pooled.Count > 0 ? Pooled : Running;
            list[0].Destroy();
            list.RemoveAt(0);
        }
    }

    /// <summary>
    /// Lets started effects run out, so they reach the pool only when their view reports its end.
    /// One that hasn't started is marked instead, and UpdateEffects pools it without playing it.
    /// </summary>
    private void Stop(Predicate<PooledVisualEffect> matches)
    {
        foreach (var effect in Running.FindAll(matches))
        {
            effect.AbortedDuringLoading = !effect.IsStarted;
            effect.View?.Stop();
        }
    }

    private void Clear(Predicate<PooledVisualEffect> matches)
    {
        // Runs backwards because MoveToPool removes the entry at the index.
        for (var i = Running.Count - 1; i >= 0; i--)
        {
            if (!matches(Running[i]))
                continue;
            if (Running[i].IsStarted)
                MoveToPool(i);
            else
                Running[i].AbortedDuringLoading = true;
        }
    }

    private void UpdateEffects(float seconds)
    {
        for (var i = Running.Count - 1; i >= 0; i--)
        {
            // Without a view the effect is still loading and stays in the list. One whose view was
            // destroyed is pooled too, and the next spawn drops it from there.
            if (Running[i].View is { } view && (!view.IsAlive() || IsOver(Running[i], view)))
                MoveToPool(i);
        }
    }

    private static bool IsOver(PooledVisualEffect effect, VisualEffectView view)
    {
        if (!effect.IsStarted)
        {
            // An aborted effect counts as over. One whose view has no particle system yet isn't,
            // so it is tried again on the next tick.
            if (effect.AbortedDuringLoading || view.GetParticleSystem() == null)
                return effect.AbortedDuringLoading;
            effect.Start();
        }

        view.Tick();
        return view.IsFinished;
    }

    private void MoveToPool(int index)
    {
        Running[index].Extinguish();
        Pooled.Add(Running[index]);
        Running.RemoveAt(index);
    }
}
