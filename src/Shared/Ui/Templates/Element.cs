using System.Xml.Linq;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>An element of a template while it is being made.</summary>
public sealed class Element
{
    internal Element(XElement source, SceneObject subject, TemplateBuilder builder)
    {
        Source = source;
        Object = subject;
        Content = subject;
        Builder = builder;
    }

    public SceneObject Object { get; }

    public Rectangle Rectangle => (Rectangle)Object.Transform;

    /// <summary>The parent of the element's children. Kinds with a frame move it inside.</summary>
    public SceneObject Content { get; set; }

    internal XElement Source { get; }

    internal TemplateBuilder Builder { get; }

    internal Placement Place { get; } = new();

    /// <summary>Whether the element shows its sample texts and data.</summary>
    internal bool ShowsSamples => UiTemplates.ShowsSamples;

    public T Add<T>(T component) where T : Component => Object.Add(component);

    /// <summary>The element's main component, or the subclass of it that its "as" names.</summary>
    public T AddMain<T>() where T : Component
    {
        var type = Builder.ValueOf(Source, "as") is { } name ? ComponentTypes.Find(name) : typeof(T);
        return type.IsAssignableTo(typeof(T))
            ? Add((T)Activator.CreateInstance(type)!)
            : throw new TemplateValueException($"a {type.Name} is no {typeof(T).Name}");
    }

    public T Get<T>() where T : class =>
        Object.Get<T>() ?? Content.Get<T>() ?? throw new TemplateValueException($"a {Source.Name} has no {typeof(T).Name}");

    /// <summary>Adds a part that belongs to the element and isn't in the template. It fills its parent.</summary>
    public static SceneObject AddPart(SceneObject parent, string name)
    {
        var place = new Rectangle();
        var part = new SceneObject(name, parent, place);
        place.Stretch();
        return part;
    }

    public SceneObject AddPart(string name) => AddPart(Object, name);

    /// <summary>Adds a part with a panel in one of the element's styles, such as "bar.fill".</summary>
    public SceneObject AddPart(string name, string panelStyle)
    {
        var part = AddPart(name);
        part.Add(new Panel { Style = TemplateValues.Named(Styles.StyleSheet.Current.Panels, panelStyle, "panel style") });
        return part;
    }
}
