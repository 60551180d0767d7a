using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>All templates by name. A template's name is its file's.</summary>
public static class UiTemplates
{
    private static readonly Dictionary<string, UiTemplate> Known = new(StringComparer.Ordinal);

    public static IEnumerable<UiTemplate> All => Known.Values;

    /// <summary>Whether a text exists, for the check of templates.</summary>
    public static Func<string, bool> HasText { get; set; } = static key => LocalizationService.Instance.IsValidKey(key);

    /// <summary>Elements show the samples of their templates: for pictures of screens without a game behind them.</summary>
    public static bool ShowsSamples { get; set; }

    public static void Add(string name, string file, Func<string> read)
    {
        if (!Known.TryAdd(name, new UiTemplate(name, file, read)))
            throw new ArgumentException($"There are two templates \"{name}\": {Known[name].File} and {file}.");
    }

    /// <summary>Adds the assembly's embedded XML files below the folder.</summary>
    public static void AddFiles(Assembly assembly, string folder)
    {
        foreach (var file in assembly.GetManifestResourceNames())
        {
            if (file.StartsWith(folder + "/", StringComparison.Ordinal) && file.EndsWith(".xml", StringComparison.Ordinal))
                Add(Path.GetFileNameWithoutExtension(file), file, () => Read(assembly, file));
        }
    }

    /// <summary>Gives all elements another attribute. Its reader refuses a value with a <see cref="FormatException"/>.</summary>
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

    /// <summary>An attribute that does something when it is "true".</summary>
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

/// <summary>A screen, or a piece that screens place with "Use" and lists copy.</summary>
public sealed class UiTemplate
{
    private readonly Func<string> _read;
    private readonly List<TemplateError> _errors = [];
    private XElement? _root;
    private bool _isChecked;

    internal UiTemplate(string name, string file, Func<string> read)
    {
        Name = name;
        File = file;
        _read = read;
        Template = new Template(() => TemplateBuilder.Build(this));
    }

    public string Name { get; }

    public string File { get; }

    /// <summary>Makes the objects.</summary>
    public Template Template { get; }

    /// <summary>Empty when the file is no XML.</summary>
    public XElement Root => _root ??= Parse();

    public bool IsScreen => Root.Name == "Screen";

    /// <summary>Makes it once, unseen, and tells everything that is wrong with it.</summary>
    public IReadOnlyList<TemplateError> Check()
    {
        _ = Root;
        if (!_isChecked && _errors.Count == 0)
            _errors.AddRange(TemplateBuilder.Check(this));
        _isChecked = true;
        return _errors;
    }

    private XElement Parse()
    {
        try
        {
            return XElement.Parse(_read(), LoadOptions.SetLineInfo);
        }
        catch (XmlException exception)
        {
            _errors.Add(new TemplateError(File, exception.LineNumber, exception.LinePosition, exception.Message));
            return new XElement("Box");
        }
    }
}
