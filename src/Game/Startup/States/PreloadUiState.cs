namespace Pallmere.Game.Startup;

/// <summary>
/// Loads the screens of everyday play ahead, while the feature is on. The shipped game leaves it off: neither the start nor the first
/// opening of a screen gets quicker.
/// </summary>
public sealed class PreloadUiState : GameState
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;

    public UiViewType[] PreLoadViews { get; init; } = [];

    public required ZoneState ZoneState { get; init; }

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var preloading = editor.State("PreloadingUi");
        editor.Initial("Initial").Transition().Target(preloading);
        preloading.DoTechTracking("UI preloading");
        preloading.Measure(nameof(PreloadUiElementsWithActivity));
        preloading.Do(PreloadUiElementsWithActivity);
        preloading.Transition().Target(editor.Final("Final"));
    }

    private void PreloadUiElementsWithActivity(IStateChartDoActivity activity)
    {
        // The feature service has its flags only later, from the server or with the save.
        if (NetworkInfoService.LoginConfiguration.OverrideFeatureFlags?.GetValueOrDefault(nameof(GameFeatureFlags.PRELOAD_UIS)) == true)
        {
            foreach (var view in PreLoadViews.Concat(ZoneState.Screens))
                Preload(view, activity.Split()!);
            foreach (var hud in ZoneState.StageHuds)
                hud.PreloadUiWithActivity(activity.Split()!);
        }

        activity.Complete();
    }

    private void Preload(UiViewType view, IStateChartDoActivity activity) => CoroutineService.StartCoroutine(UiService.PreloadUi(view, () =>
    {
        MessageHub.Publish(new LoadingProgressEvent(LoadingTaskSize.Small));
        activity.Complete();
    }));
}
