namespace Pallmere.Game.Startup;

/// <summary>
/// Loads frequently used screens in advance, if the feature is on. The published game leaves it off, because neither its start nor the
/// first opening of a screen becomes faster.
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
        // The flags are read from the login, because the feature service only gets them later from the server or with the save.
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
