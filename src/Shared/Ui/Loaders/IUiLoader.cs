namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Where a layer gets its screens from.</summary>
public interface IUiLoader
{
    /// <summary>Calls back once, before the routine ends; without a presenter when there is none.</summary>
    IEnumerator LoadUi(IUiDefinition uiDefinition, Action<IUiDefinition, UiPresenter?> onLoaded);

    void UnloadUi(UiPresenter uiPresenter);

    /// <summary>Another object like the one that carries the presenter.</summary>
    UiPresenter Instantiate(UiPresenter uiPresenter);
}

internal static class UiLoading
{
    /// <summary>What a loader tells when it has nothing to hand on.</summary>
    public static void ReportMissing(string what) => CoreLogger.Error(UiServiceLoggerTags.UiService_UiService, what);

    public static void ReportNoPresenter(string name) =>
        ReportMissing($"The loaded scene object \"{name}\" has no {nameof(UiPresenter)} component.");
}
