/*
 * Sets the quality levels, then gives the services a tracking service that pairs rising levels,
 * from 5 to 20, with retention names.
 */
namespace Pallmere.Content.Diagnostics;

internal static class DiagnosticsContent
{
    public static void AddTo(ContentBuilder content)
    {
        QualityLevels.AddTo(content);
        content.Services.TrackingService = new TrackingService
        {
            LevelToRetentionDays =
                [new(5, "retention_1h"), new(9, "retention_3d"), new(13, "retention_7d"), new(17, "retention_15d"),
                    new(20, "retention_20d")],
        };
    }
}
