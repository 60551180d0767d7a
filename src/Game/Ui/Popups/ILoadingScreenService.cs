namespace Pallmere.Game.Ui;

/// <summary>Covers the world while it is loading.</summary>
public interface ILoadingScreenService : IBaseService
{
    void ShowLoadingScreen(LoadingCategory category);

    void CloseLoadingScreen();

    void OpenLoadingStagesScreen(EntityId stageId, string? overrideNameKey = null);

    void HideLoadingStagesScreen();

    void ShowDownloadMode();

    void HideDownloadMode();

    void PreloadUi(IStateChartDoActivity activity);

    bool IsDownloadMode();
}
