namespace Pallmere.Shared.Ui.Templates;

/// <summary>A word of the template language: the element that it creates, and the attributes that only it has.</summary>
public sealed class ElementKind(string name, Action<Element> make, params ElementKind.AttributeSet[] attributes)
{
    public string Name { get; } = name;

    /// <summary>Called after all attributes were read, for kinds whose look depends on missing ones.</summary>
    public Action<Element>? Finish { get; init; }

    /// <summary>Called after the children were created.</summary>
    public Action<Element>? Complete { get; init; }

    internal IEnumerable<string> AttributeNames => attributes.SelectMany(static set => set.Keys);

    internal void Make(Element element) => make(element);

    internal bool Knows(string attribute) => Array.Exists(attributes, set => set.ContainsKey(attribute));

    internal bool TryRead(Element element, string attribute, string value)
    {
        foreach (var set in attributes)
        {
            if (!set.TryGetValue(attribute, out var read))
                continue;
            read(element, value);
            return true;
        }

        return false;
    }

    public sealed class AttributeSet() : Dictionary<string, Action<Element, string>>(StringComparer.Ordinal);
}
