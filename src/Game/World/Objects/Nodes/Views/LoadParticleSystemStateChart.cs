/*
 * Loads the effect in one state and nests the child in the next, which is also reached when no
 * effect is configured. The instance is kept in _loadedParticleSystem: it is hidden when the node
 * is left, shown when it is entered again, and released only on termination.
 */
namespace Pallmere.Game.World;

/// <summary>Plays an effect while its child runs.</summary>
public sealed class LoadParticleSystemStateChart : BaseStateChart, IBaseLoadViewStateChart
{
    private ParticleSystem? _loadedParticleSystem;

    [Install] public IAssetService AssetService = null!;

    public required BaseStateChart LoadedStateChart { get; init; }

    public required AssetReference? ParticleAssetPrefab { get; init; }

    public bool LoopParticleEffect { get; init; } = true;

    public Vector3 LocalOffset { get; init; }

    public float Scale { get; init; } = 1;

    public SceneObject GameObject => SceneObject;

    public bool HasLoadedGameObject => _loadedParticleSystem != null;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var loading = editor.State("Loading");
        init.Transition().Target(loading);
        loading.Do(LoadAsset);
        loading.Transition().Target(editor.State("ParticleSystemLoaded").NestWithResult(LoadedStateChart, success, fail));
    }

    /// <summary>
    /// This serves later runs. On the first one the field is still null, and OnAssetLoaded sets the
    /// visibility instead.
    /// </summary>
    protected override void OnInitializeNestingLevel() => _loadedParticleSystem?.SceneObject.ActiveSelf = true;

    protected override void OnCleanupNestingLevel(bool isTerminating)
    {
        if (_loadedParticleSystem == null)
            return;
        _loadedParticleSystem.SceneObject.ActiveSelf = false;
        // An ordinary exit keeps the hidden instance for the next run. Termination releases it and
        // clears the field, so HasLoadedGameObject turns false.
        if (!isTerminating)
            return;
        AssetService.ReleaseInstance(_loadedParticleSystem);
        _loadedParticleSystem = null;
    }

    private void LoadAsset(IStateChartDoActivity activity)
    {
        // A missing reference is allowed: the activity completes at once and the child runs
        // without an effect.
        if (HasLoadedGameObject || AssetReference.IsNotSet(ParticleAssetPrefab))
            activity.Complete();
        else
            AssetService.LoadAssetReference<Template>(ParticleAssetPrefab, OnAssetLoaded, activity);
    }

    private void OnAssetLoaded(Template? template)
    {
        // The last check keeps one effect per node if a second load was started before the first
        // had finished.
        if (!this.IsAlive() || template == null || HasLoadedGameObject)
            return;
        var effect = template.Instantiate(SceneObject);
        // The particle system may sit on a child of the instance. The offset, scale and visibility
        // below are then applied to that child, not to the instance's root.
        if (effect.GetInChildren<ParticleSystem>() is not { } particles)
        {
            CoreLogger.Error(
                PallmereClientLoggerCategory.PallmereClient_AssetDelivery,
                $"Asset {effect.Name} has no particle system attached, which is required for LoadParticleSystemStateChart");
            return;
        }

        _loadedParticleSystem = particles;
        // The object is off during the setup because PlaysOnEnable starts playback on activation.
        // The final switch therefore starts it with the offset, scale and looping already set.
        particles.SceneObject.ActiveSelf = false;
        particles.Transform.LocalPosition = LocalOffset;
        particles.Transform.LocalScale = new Vector3(Scale);
        particles.Loops = LoopParticleEffect;
        particles.PlaysOnEnable = true;
        // A node that was left while its effect was loading keeps the effect for the next run.
        particles.SceneObject.ActiveSelf = IsActive;
    }
}
