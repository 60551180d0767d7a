using Com.Tarvosk.Core.Frontend.Localization;
using Com.Tarvosk.Core.Frontend.Logger;
using Com.Tarvosk.Core.Frontend.MainThreadQueue;
using Com.Tarvosk.Core.Frontend.MessageHub;
using Modules.ZoneSimulation;
using Modules.ZoneSimulation.Utils;
using Pallmere.Engine.Maths;

namespace Pallmere.Content;

/// <summary>Gives every tag its labels.</summary>
internal static class LogSettings
{
    private static readonly Color Grey = Color.FromRgb(0xb2b2b2);

    private static readonly Type[] Tags =
    [
        typeof(CoreLogger.LoggerCoreLogger),
        typeof(CoreLoggerMessageBus),
        typeof(CoreLoggerTags),
        typeof(EngineRedirectCategory),
        typeof(LoggerMainThreadQueue),
        typeof(LocalizationLoggerTags),
        typeof(PallmereClientLoggerCategory),
        typeof(ZoneSimulationLoggerCategory),
    ];

    public static LoggerSettings Create()
    {
        var settings = new LoggerSettings { LoggerCategories = [.. Tags.SelectMany(Enum.GetNames).GroupBy(CategoryOf, Create)] };
        settings.SetUseColor(false);
        return settings;
    }

    private static string CategoryOf(string tag) => tag[..tag.IndexOf('_')];

    private static LoggerCategory Create(string category, IEnumerable<string> tags)
    {
        var settings = new LoggerCategory { CategoryName = category };
        foreach (var tag in tags)
            settings.AddTag(new TagSettings(tag[(category.Length + 1)..], category, Grey, false, true, true, true, true, true));
        return settings;
    }
}
