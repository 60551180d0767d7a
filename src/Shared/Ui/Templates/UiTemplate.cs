using System.Xml;
using System.Xml.Linq;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>The template of a screen, or of a piece that screens insert with "Use" and that lists copy.</summary>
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

    /// <summary>Creates the objects.</summary>
    public Template Template { get; }

    /// <summary>The root element of the file. It is empty if the file isn't valid XML.</summary>
    public XElement Root => _root ??= Parse();

    public bool IsScreen => Root.Name == "Screen";

    /// <summary>Creates the template once, invisibly, and returns everything that is wrong with it.</summary>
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
