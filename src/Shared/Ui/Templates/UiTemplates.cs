using System.Reflection;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>All templates by name, which is the name of their file.</summary>
public static class UiTemplates
{
    private static readonly Dictionary<string, UiTemplate> Known = new(StringComparer.Ordinal);

    public static IEnumerable<UiTemplate> All => Known.Values;

    /// <summary>Whether a text exists. This is used when templates are checked.</summary>
    public static Func<string, bool> HasText { get; set; } = static key => LocalizationService.Instance.IsValidKey(key);

    /// <summary>Whether elements show the samples in their templates, for pictures of screens without a running game.</summary>
    public static bool ShowsSamples { get; set; }

    public static void Add(string name, string file, Func<string> read)
    {
        if (!Known.TryAdd(name, new UiTemplate(name, file, read)))
            throw new ArgumentException($"There are two templates \"{name}\": {Known[name].File} and {file}.");
    }

    /// <summary>Adds all XML files below the folder that are embedded in the assembly.</summary>
    public static void AddFiles(Assembly assembly, string folder)
    {
        foreach (var file in assembly.GetManifestResourceNames())
        {
            if (file.StartsWith(folder + "/", StringComparison.Ordinal) && file.EndsWith(".xml", StringComparison.Ordinal))
                Add(Path.GetFileNameWithoutExtension(file), file, () => Read(assembly, file));
        }
    }

    /// <summary>Adds an attribute to all kinds of elements. Its reader throws a <see cref="FormatException"/> for a wrong value.</summary>
    public static void AddAttribute(string name, Action<Element, string> read) => ElementAttributes.Place[name] = (element, text) =>
    {
        try
        {
            read(element, text);
        }
        catch (FormatException refusal)
        {
            throw new TemplateValueException(refusal.Message);
        }
    };

    /// <summary>Adds an attribute whose action runs when its value is "true".</summary>
    public static void AddSwitch(string name, Action<Element> apply) => AddAttribute(name, (element, text) =>
    {
        if (TemplateValues.Bool(text))
            apply(element);
    });

    public static UiTemplate? Find(string name) => Known.GetValueOrDefault(name);

    internal static void Clear() => Known.Clear();

    private static string Read(Assembly assembly, string file)
    {
        using var reader = new StreamReader(assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }
}
