using System.Reflection;

namespace Pallmere.Content.Startup;

/// <summary>Sets the labels of every tag. They are created when the first line is logged.</summary>
internal static class LogSettings
{
    private static readonly Color Grey = Color.FromRgb(0xb2b2b2);

    private static readonly Assembly[] Code =
    [
        typeof(CoreLogger).Assembly,
        typeof(PallmereCoreLogger).Assembly,
        typeof(LoggerSettings).Assembly,
        typeof(NetworkLoggerEnum).Assembly,
        typeof(CompositionRoot).Assembly,
    ];

    public static LoggerSettings Create()
    {
        var tags = Code.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsEnum && type.IsDefined(typeof(LoggerTagAttribute), false))
            .Append(typeof(CoreLogger.LoggerCoreLogger))
            .SelectMany(Enum.GetNames)
            .Where(tag => tag.Contains('_'));
        var settings = new LoggerSettings { LoggerCategories = [.. tags.GroupBy(CategoryOf, Create)] };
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
