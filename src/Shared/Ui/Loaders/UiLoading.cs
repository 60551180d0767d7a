namespace Com.Tarvosk.Core.Frontend.Ui;

internal static class UiLoading
{
    /// <summary>Logs that a loader has found no screen.</summary>
    public static void ReportMissing(string what) => CoreLogger.Error(UiServiceLoggerTags.UiService_UiService, what);

    public static void ReportNoPresenter(string name) =>
        ReportMissing($"The loaded scene object \"{name}\" has no {nameof(UiPresenter)} component.");
}
