namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Loads the screens of a layer.</summary>
public interface IUiLoader
{
    /// <summary>Calls back once, before the routine ends. The presenter is null if there is no such screen.</summary>
    IEnumerator LoadUi(IUiDefinition uiDefinition, Action<IUiDefinition, UiPresenter?> onLoaded);

    void UnloadUi(UiPresenter uiPresenter);

    /// <summary>Creates another object like the one that has the presenter.</summary>
    UiPresenter Instantiate(UiPresenter uiPresenter);
}

internal static class UiLoading
{
    /// <summary>Logs that a loader has found no screen.</summary>
    public static void ReportMissing(string what) => CoreLogger.Error(UiServiceLoggerTags.UiService_UiService, what);

    public static void ReportNoPresenter(string name) =>
        ReportMissing($"The loaded scene object \"{name}\" has no {nameof(UiPresenter)} component.");
}
