namespace Pallmere.Content.Diagnostics;

internal static class DiagnosticsContent
{
    public static void AddTo(ContentBuilder content)
    {
        QualityLevels.AddTo(content);
    }
}
