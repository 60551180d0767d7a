/*
 * Keeps the current quality level and applies it to shadows, water, cameras, resolution and the
 * target frame rate. SetPerformanceLevel stores a changed level and then calls
 * ApplyCurrentPerformanceLevel, which takes all values from the entry of PlatformLevels that the
 * state's index selects. Starting the service creates the sampler and the state chart, whose entry
 * action loads the saved level. Screens that cover the world register occluders, and these decide
 * together with the level whether the game camera draws.
 */
namespace Pallmere.Game.Diagnostics;

public sealed class PerformanceTuningServiceState : IServiceData
{
    /// <summary>
    /// With -1 no level is chosen yet. It differs from every clamped level, so the first
    /// SetPerformanceLevel isn't skipped as unchanged. Level can't be read before that, because the
    /// index is outside the list.
    /// </summary>
    public int CurrentPerformanceLevel { get; set; } = -1;
    public FpsSampler Sampler { get; set; } = null!;
    public Routine[] SamplingRoutines { get; set; } = [];
    public IStateChart StateMachine { get; set; } = null!;
    public bool DoesStageFogUseGpuInstancing { get; set; }
    public bool IsWebGlInFullWindow { get; set; }
    public HashSet<GameCameraOccluder> GameCameraOccluders { get; } = [];
    public FpsStatisticSampledEvent LastSampleFpsEvent { get; set; }
}

/// <inheritdoc cref="IPerformanceTuningService"/>
public sealed partial class PerformanceTuningService : BaseService<PerformanceTuningServiceState>, IPerformanceTuningService
{
    public const string PlayerPrefsPerformanceLevelKey = "PerformanceLevel";
    /// <summary>
    /// Width divided by height. It gives the tallest view that is requested from a web page for a
    /// level's width.
    /// </summary>
    public const float LowestSupportedAspectRatio = 1.5f;

    [Install] public IMessageHubService MessageHubService = null!;
    [Install] public IUiServiceWrapper UIService = null!;
    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IGameWorldRenderTextureService GameWorldRenderTextureService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public ITextureGenerationService TextureGenerationService = null!;

    public event Action? OnPerformanceLevelChanged;

    /// <summary>The levels for phones and desktops.</summary>
    public required IReadOnlyList<PerformanceTuningLevel> MobileLevels { get; init; }

    public required IReadOnlyList<PerformanceTuningLevel> BrowserLevels { get; init; }

    public (int X, int Y) MinimumRenderResolution { get; init; } = (1280, 720);

    /// <summary>The size of the game on a web page in percent, unless it fills the window.</summary>
    public (int X, int Y) WebGLViewSizePercent { get; init; } = (100, 100);

    /// <summary>The size that the game requests from a web page, or null on other platforms.</summary>
    public ((int X, int Y)? MaxResolution, (int X, int Y) SizePercent)? BrowserView { get; private set; }

    public IReadOnlyList<PerformanceTuningLevel> PlatformLevels => ApplicationHelper.IsWebGL() ? BrowserLevels : MobileLevels;

    public float GeneratedTextureScale => Level.GeneratedTextureScale;

    public float MicroVegetationShare => Level.MicroVegetationShare;

    public bool IsStageFogUseGpuInstancingEnabled
    {
        get => State.DoesStageFogUseGpuInstancing;
        // The flag is set first, so that fog that is created again can already read the new value.
        set
        {
            State.DoesStageFogUseGpuInstancing = value;
            LoadedScenes.FindAll<BaseFogView>().ForEach(static fog => fog.RecreateParticles());
        }
    }

    private PerformanceTuningLevel Level => PlatformLevels[State.CurrentPerformanceLevel];

    public bool IsMicroVegetationEnabled() => Level.AllowMicroVegetation;

    public bool IsMicroVegetationShadowEnabled() => Level.AllowMicroVegetationShadow;

    public int GetPerformanceLevel() => State.CurrentPerformanceLevel;

    public void SetPerformanceLevel(int level, bool keepGeneratedTextures)
    {
        // With three levels, 7 becomes 2 and -4 becomes 0. The list must not be empty, because
        // Math.Clamp throws if its upper bound is -1.
        level = Math.Clamp(level, 0, PlatformLevels.Count - 1);
        if (level == State.CurrentPerformanceLevel)
            return;
        // This must precede the call at the end, which reads the level from the state.
        State.CurrentPerformanceLevel = level;
        // The stored values begin with -1.
        LocalPersistenceService.SetInt(PlayerPrefsPerformanceLevelKey, level - 1);
        LocalPersistenceService.Save();
        // Levels can differ in GeneratedTextureScale, so cached textures may have the wrong size
        // for the new level unless the caller keeps them.
        if (!keepGeneratedTextures)
            TextureGenerationService.ClearCaches(clearLocalTextureFileCache: true);
        ApplyCurrentPerformanceLevel();
    }

    public void ApplyCurrentPerformanceLevel()
    {
        using var measurement = new ProfilingService.ProfilingHandle("ApplyCurrentPerformanceLevel");
        // The level is already stored at this point, but nothing is applied and no listener is
        // called. It takes effect when this method is called again with the stage loaded.
        if (GameWorldReferenceService is not { IsActive: true, AreStagePrefabsLoaded: true })
            return;
        var level = Level;
        ApplyShadows(level);
        WorldRenderer.Samples = level.Samples;
        ShallowWater.Cuts = level.ShoreCuts;
        if (GameWorldReferenceService.GameCamera is { } camera)
        {
            camera.AllowOpaquePassCapturing = level.AllowCaptureOpaquePass;
            camera.AllowBloom = level.AllowBloom;
            camera.AllowToneMapping = level.AllowToneMapping;
            camera.AllowCaustics = level.AllowCaustics;
        }

        // A camera that rests from now on still draws the new picture, which would stay black.
        UpdateGameCameraState();
        GameWorldRenderTextureService.SetResolutionLimits(level.MaxPixelWidth, level.ResolutionScaleFactor, MinimumRenderResolution);
        if (ApplicationHelper.IsWebGL())
        {
            // In the full window there is no maximum. Otherwise the height follows from the width:
            // 1500 pixels divided by 1.5 allow 1000.
            BrowserView = State.IsWebGlInFullWindow
                ? (null, (100, 100))
                : ((level.MaxPixelWidth, (int)(level.MaxPixelWidth / LowestSupportedAspectRatio)), WebGLViewSizePercent);
        }

        // This sets the normal rate even if the merge board's rate was in use, so that one has to
        // be requested again afterwards.
        UpdateTargetFrameRate(inMergeBoard: false);
        // Listeners come last, so that they find all settings of the new level in place.
        OnPerformanceLevelChanged?.Invoke();
    }

    public void UpdateTargetFrameRate(bool inMergeBoard) =>
        Time.TargetFrameRate = inMergeBoard ? Level.TargetFramerateMergeBoard : Level.TargetFramerate;

    public void RegisterGameCameraOccluder(GameCameraOccluder occluder)
    {
        // Add returns false for an occluder that is already registered, and the cameras are
        // updated only if the set has changed.
        if (IsActive && State.GameCameraOccluders.Add(occluder))
            UpdateGameCameraState();
    }

    public void UnregisterGameCameraOccluder(GameCameraOccluder occluder)
    {
        if (IsActive && State.GameCameraOccluders.Remove(occluder))
            UpdateGameCameraState();
    }

    public bool IsWebGlMaximized() => State.IsWebGlInFullWindow;

    public void ToggleWebGlMaximized()
    {
        State.IsWebGlInFullWindow = !State.IsWebGlInFullWindow;
        ApplyCurrentPerformanceLevel();
    }

    protected override void StartService()
    {
        // The sampler must exist before the chart starts, because the running state starts the
        // coroutine that uses it. It gets one counter for each level of the platform.
        State.Sampler = new FpsSampler(PlatformLevels.Count);
        State.StateMachine = StateChartFactory.Create(SetupStateChart);
        State.StateMachine.Start();
    }

    protected override void StopService()
    {
        State.GameCameraOccluders.Clear();
        OnPerformanceLevelChanged = null;
        // Ends the tuning state, and with it the sampling routines.
        State.StateMachine.Trigger(StopServiceEvent);
    }

    private void ApplySavedSettings()
    {
        var standard = (int)PerformanceTuningServiceUtils.GetDefaultQualityLevel(DeviceTraits.Current);
        // The standard is shifted like a stored value, so that adding 1 fits both: without a
        // stored value, High (1) is passed as 0 and becomes 1 again. Since the current level is
        // still -1 at the first start, the result is applied and also stored.
        SetPerformanceLevel(LocalPersistenceService.GetInt(PlayerPrefsPerformanceLevelKey, standard - 1) + 1, keepGeneratedTextures: true);
    }

    private void ApplyShadows(PerformanceTuningLevel level)
    {
        // On a web page the shadow map follows the level's picture width, unless the render
        // texture service reports that it is clamped. Other platforms use the fixed size of the
        // level.
        var size = ApplicationHelper.IsWebGL() && !GameWorldRenderTextureService.IsClamped
            ? ShadowUtil.GetBestFittingShadowMap(level.MaxPixelWidth)
            : level.ShadowResolution;
        // This applies to all scenes, including inactive ones and those that are loaded later.
        Lighting.ShadowMapSize = size;
        foreach (var light in LoadedScenes.FindAll<Light>(includeInactive: true))
        {
            light.Shadows = level.Shadows;
            light.ShadowMapSize = size;
        }
    }

    private void UpdateGameCameraState()
    {
        // One occluder that disables the camera is enough. Without occluders the level isn't read,
        // so this also works before one is chosen.
        var isOn = !State.GameCameraOccluders.Any(occluder => occluder.DisablesGameCamera(Level));
        if (GameWorldReferenceService.GameCamera is { } camera && camera.IsAlive())
            camera.Camera.Enabled = isOn;
        // While the world is drawn, the UI camera clears only the depth and leaves the world's
        // colours beneath the UI. Otherwise it clears the colours itself.
        UIService.GetUICamera()?.ClearMode = isOn ? ClearMode.Depth : ClearMode.Color;
    }
}
