/*
 * Runs a state chart that picks a weather condition, loads its setting and blends to it.
 * StartService starts the chart, which waits for a StageLoadingEvent, hooks the UI camera and then
 * cycles through condition, load and blend. Loading shifts the active setting to
 * LastWeatherSetting, and the tween only writes LastBlendAlpha. The light itself is set by
 * ApplyActiveWeatherSetting, which the camera component calls again at the end of each frame while
 * the service is active. Tweener ties these together: null means the active setting is applied
 * alone, otherwise the two settings are mixed.
 */
namespace Pallmere.Game.World;

public sealed class WeatherEffectServiceState : IServiceData
{
    public Key ActiveWeatherCondition { get; set; } = Key.Sun;
    /// <summary>
    /// The setting from which a blend starts. It is the previous active setting, so it is null
    /// after the first load.
    /// </summary>
    public WeatherSetting? LastWeatherSetting { get; set; }
    public WeatherSetting? ActiveWeatherSetting { get; set; }
    public bool AreAttachmentsVisible { get; set; } = true;
    /// <summary>
    /// Created by StartService, so SetActiveWeatherCondition can only be called after that.
    /// </summary>
    public IStateChart StateMachine { get; set; } = null!;
    public ApplyWeatherSettingsComponent? ApplyWeatherSettingsComponent { get; set; }

    /// <summary>The blend in progress.</summary>
    public Tween? Tweener { get; set; }

    /// <summary>The duration of the blend in seconds, which replaces the setting's own.</summary>
    public float? OverrideBlendDuration { get; set; }

    /// <summary>
    /// The progress of the blend from 0 (last setting) to 1 (active setting). It only counts while
    /// Tweener is set.
    /// </summary>
    public float LastBlendAlpha { get; set; }
    public TerrainView? Terrain { get; set; }
    public Light? Sun { get; set; }
}

/// <inheritdoc cref="IWeatherEffectsService"/>
public sealed class WeatherEffectsService : BaseService<WeatherEffectServiceState>, IWeatherEffectsService, IStateChartSetup
{
    private static readonly IStateChartEvent StopServiceEvent = StateChartFactory.CreateEvent("evStopService");
    private static readonly IStateChartEvent WeatherConditionChangedEvent = StateChartFactory.CreateEvent("evWeatherConditionChanged");

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IStoryProgress StoryProgress = null!;

    /// <summary>Returns to the condition of the stage at once.</summary>
    public readonly record struct RestoreWeatherConditionEvent : IMessage;

    public required WeatherSetting UiWeatherSetting { get; init; }

    public bool AreAttachmentsVisible => State.AreAttachmentsVisible;

    /// <summary>
    /// The weather of a feast takes precedence over that of the stage.
    /// </summary>
    private Key ConditionOfStage => StoryProgress.FeastWeather is not Key.None and var feast
        ? feast
        : InfoService.Stage.Weather.GetWeatherConditionOfCurrentStage();

    public WeatherSetting? GetActiveWeatherSetting() => State.ActiveWeatherSetting;

    public Key GetActiveWeatherCondition() => State.ActiveWeatherCondition;

    public TerrainView? GetTerrain() => State.Terrain;

    public void SetTerrain(TerrainView? terrain) => State.Terrain = terrain;

    public void SetSun(Light? sun) => State.Sun = sun;

    /// <summary>
    /// The condition changes at once, but the setting follows only when it has been loaded, so the
    /// two getters can disagree for a while. A call without a duration also clears the override of
    /// an earlier call.
    /// </summary>
    public void SetActiveWeatherCondition(Key weatherCondition, float? blendDuration = null)
    {
        State.ActiveWeatherCondition = weatherCondition;
        State.OverrideBlendDuration = blendDuration;
        State.StateMachine.TriggerDelayed(WeatherConditionChangedEvent);
    }

    public void SetParticleSystemVisibility(bool visible)
    {
        // Without this check, each slot would destroy its attachment and create it again for
        // nothing.
        if (State.AreAttachmentsVisible == visible)
            return;
        State.AreAttachmentsVisible = visible;
        MessageHub.Publish(new WeatherAttachmentVisibilityChangedEvent(visible));
    }

    public void ApplyActiveWeatherSetting()
    {
        // Safe to repeat in each frame, since it starts nothing and only reads the state that the
        // chart and the tween have written.
        var state = State;
        if (state.Tweener == null)
        {
            WeatherEffectUtils.ApplyWeatherSetting(state.ActiveWeatherSetting, GetCurrentWeatherParams());
        }
        else
        {
            WeatherEffectUtils.ApplyBlendedWeatherSettings(
                state.LastWeatherSetting, state.ActiveWeatherSetting, state.LastBlendAlpha, GetCurrentWeatherParams());
        }
    }

    public void SetupStateChart(IStateChartEditor editor)
    {
        var loading = editor.State("Loading");
        var loaded = editor.State("StageLoaded");
        var final = editor.Final("Final");
        editor.Initial("Initial").Transition().Target(loading);
        loading.Event<StageLoadingEvent>().Target(loaded);
        loading.Event(StopServiceEvent).Target(final);
        // The hook lives exactly as long as this state. A stop while still waiting for a stage has
        // no hook to remove.
        loaded.Entry(AddUiCameraHook);
        loaded.Nest(SetupWeatherStates);
        loaded.Exit(RemoveUiCameraHook);
        loaded.Event(StopServiceEvent).Target(final);
    }

    protected override void StartService()
    {
        State.StateMachine = StateChartFactory.Create(SetupStateChart);
        State.StateMachine.Start();
    }

    protected override void StopService()
    {
        StopBlend();
        State.StateMachine.Trigger(StopServiceEvent);
    }

    /// <summary>
    /// The inner cycle of a loaded stage. Each change of condition passes through the load, so the
    /// blend starts with a setting that has arrived.
    /// </summary>
    private void SetupWeatherStates(IStateChartEditor editor)
    {
        var fromStage = editor.State("SetWeatherWeatherConditionFromStage");
        var loading = editor.State("WeatherSettingLoading");
        var loaded = editor.State("WeatherSettingLoaded");
        editor.Initial("Initial").Transition().Target(fromStage);
        fromStage.Entry(() =>
        {
            State.ActiveWeatherCondition = ConditionOfStage;
            // Zero is not the same as null here: it suppresses the blend, so the weather of a new
            // or restored stage appears at once, while null would use the setting's own duration.
            State.OverrideBlendDuration = 0;
        });
        fromStage.Transition().Target(loading);
        // The activity is handed to the asset service, so that the chart moves on to the blend
        // only after the load.
        loading.Do(activity => AssetService.LoadAsset<WeatherSetting>(
            State.ActiveWeatherCondition, AssetCategory.WeatherSetting, OnWeatherSettingLoaded, activity));
        loading.Transition().Target(loaded);

        loaded.Entry(BlendToActiveWeatherSetting);
        loaded.Event<StageLoadingEvent>().Target(fromStage);
        loaded.Event<RestoreWeatherConditionEvent>().Target(fromStage);
        // Goes through SetActiveWeatherCondition instead of fromStage, so this change blends with
        // the setting's own duration.
        loaded.EventEffect<ZoneStageWeatherConditionChangedEvent>(_ => SetActiveWeatherCondition(ConditionOfStage));
        loaded.Event(WeatherConditionChangedEvent).Target(loading);
    }

    private void OnWeatherSettingLoaded(WeatherSetting? setting)
    {
        // A load may end after the service was stopped, and its result is then dropped.
        if (!IsActive)
            return;
        // The running blend ends before the settings shift, because its alpha belongs to the old
        // pair. If C arrives during a blend from A to B, the next pair is B and C.
        StopBlend();
        State.LastWeatherSetting = State.ActiveWeatherSetting;
        State.ActiveWeatherSetting = setting;
        // Published after the state is set, because the attachment slots read the active setting
        // while they handle it.
        MessageHub.Publish(new WeatherChangedEvent(State.ActiveWeatherCondition));
    }

    private void BlendToActiveWeatherSetting()
    {
        var state = State;
        // An override of 0 gives no blend even if the setting has 2 seconds; no override gives
        // those 2 seconds. With neither an override nor a setting the value is null, which also
        // fails the test.
        if ((state.OverrideBlendDuration ?? state.ActiveWeatherSetting?.BlendDuration) is > 0 and var seconds)
        {
            // Reset before the call below reads it, or the first frame would use the final alpha
            // of the previous blend.
            state.LastBlendAlpha = 0;
            state.Tweener = Tween.Value(0f, 1f, seconds, alpha => state.LastBlendAlpha = alpha).Then(() => state.Tweener = null);
            state.Tweener.Play();
        }

        ApplyActiveWeatherSetting();
    }

    private void StopBlend()
    {
        State.Tweener?.Kill();
        // Must be cleared, since a Tweener that is left set would keep ApplyActiveWeatherSetting
        // mixing.
        State.Tweener = null;
    }

    private WeatherParams GetCurrentWeatherParams()
    {
        // Until the stage's prefabs are loaded, the parameters stay empty, without terrain, camera
        // or sun.
        if (GameWorldReferenceService is not { IsActive: true, AreStagePrefabsLoaded: true, GameCamera: var camera })
            return default;
        return new WeatherParams
        {
            Terrain = State.Terrain,
            Camera = camera?.Camera,
            SunLight = State.Sun,
            Bloom = camera?.BloomEffect,
            Caustics = camera?.CausticsEffect,
        };
    }

    private void AddUiCameraHook()
    {
        var camera = UiService.GetUICamera()
            ?? throw new InvalidOperationException("Could not add UI camera hooks because the camera is null");
        State.ApplyWeatherSettingsComponent = camera.SceneObject.Add(new ApplyWeatherSettingsComponent { WeatherEffectsService = this });
    }

    private void RemoveUiCameraHook()
    {
        State.ApplyWeatherSettingsComponent?.Destroy();
        State.ApplyWeatherSettingsComponent = null;
    }
}
