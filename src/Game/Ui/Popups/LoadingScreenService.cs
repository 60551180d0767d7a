namespace Pallmere.Game.Ui;

public sealed class LoadingScreenServiceState : IServiceData
{
    public bool IsDownloading { get; set; }
}

/// <param name="Text">The key of the text.</param>
public sealed record LoadingHintDefinition(string Text, SpriteAssetReference IconReference);

/// <inheritdoc cref="ILoadingScreenService"/>
public sealed class LoadingScreenService : BaseService<LoadingScreenServiceState>, ILoadingScreenService
{
    [Install] private IUiServiceWrapper _uiServiceWrapper = null!;
    [Install] private IMessageHubService _messageHub = null!;
    [Install] private ICoroutineService _coroutineService = null!;

    public required UiViewType LoadingScreenType { get; init; }

    public required UiViewType LoadingStagesScreenViewType { get; init; }

    /// <summary>The hints. Each time the screen opens, it shows the next one.</summary>
    public IReadOnlyList<LoadingHintDefinition> LoadingScreenHints { get; init; } = [];

    public void ShowLoadingScreen(LoadingCategory category)
    {
        _uiServiceWrapper.OpenUi(LoadingScreenType, new LoadingScreenInitialData(category));
        _messageHub.Publish(new LoadingScreenOpenedEvent(category));
    }

    public void CloseLoadingScreen()
    {
        _uiServiceWrapper.CloseUi(LoadingScreenType);
        _messageHub.Publish(new LoadingScreenClosedEvent());
    }

    public void OpenLoadingStagesScreen(EntityId stageId, string? overrideNameKey = null) =>
        _uiServiceWrapper.OpenUi(LoadingStagesScreenViewType, new LoadingStagesScreenView.ViewData(stageId, overrideNameKey));

    public void HideLoadingStagesScreen() => _messageHub.Publish(new LoadingStagesScreenView.HideLoadingStagesScreenAction());

    public void ShowDownloadMode() => SetDownloading(true);

    public void HideDownloadMode() => SetDownloading(false);

    public bool IsDownloadMode() => IsActive && State.IsDownloading;

    public void PreloadUi(IStateChartDoActivity activity) =>
        _coroutineService.StartCoroutine(_uiServiceWrapper.PreloadUi(LoadingScreenType, () => activity.Complete()));

    private void SetDownloading(bool isDownloading)
    {
        State.IsDownloading = isDownloading;
        _messageHub.Publish(new LoadingDownloadEvent(isDownloading));
    }
}
