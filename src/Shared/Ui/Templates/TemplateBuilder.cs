/*
 * Turns the XML of a template into scene objects and collects errors instead of stopping at the
 * first. For each element it makes the parts, reads attributes, adds components, binds ids to
 * fields of the surrounding scope, places the object and only then builds the children. A Use
 * element starts a second builder for the other template; both then work on the same root object,
 * each with its own parameters, and share one list of errors. Elements that code can refer to keep
 * a Template that runs the same build again for a copy.
 */
using System.Xml;
using System.Xml.Linq;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>
/// Creates the objects of a template and fills the fields of its components. After an error it continues, to find all others.
/// </summary>
internal sealed class TemplateBuilder
{
    /// <summary>
    /// The builder deals with these names itself, so ForAttributes skips them; otherwise they would
    /// be taken for members of components.
    /// </summary>
    private static readonly HashSet<string> ReservedAttributes = ["id", "component", "template", "params", "as", "when", "unless"];

    /// <summary>
    /// Nested builders add to the same list, so the caller sees the errors of used templates too.
    /// </summary>
    private readonly List<TemplateError> _errors;
    private readonly UiTemplate _file;
    private readonly Dictionary<string, Parameter> _parameters;
    /// <summary>
    /// Builds the using file's children into a Slot. It is null for a template that is built
    /// directly, whose slots stay empty.
    /// </summary>
    private readonly Action<SceneObject>? _fillSlot;
    /// <summary>
    /// Counts how deeply Use elements are nested, to stop templates that use each other in a
    /// circle.
    /// </summary>
    private readonly int _depth;

    private TemplateBuilder(
        UiTemplate file, List<TemplateError> errors, Dictionary<string, Parameter>? parameters = null,
        Action<SceneObject>? fillSlot = null, int depth = 0)
    {
        _file = file;
        _errors = errors;
        _parameters = parameters ?? DefaultsOf(file);
        _fillSlot = fillSlot;
        _depth = depth;
    }

    /// <summary>
    /// During a check, patterns are built even if no sample is shown, so that their errors are
    /// found.
    /// </summary>
    private bool IsCheck { get; init; }

    public static List<TemplateError> Check(UiTemplate file)
    {
        var errors = new List<TemplateError>();
        var template = new Template(() => new TemplateBuilder(file, errors) { IsCheck = true }.Build(file.Root, null, null));
        // The prototype is read only for its effect: the factory runs and fills the list of
        // errors.
        _ = template.Prototype;
        return errors;
    }

    /// <summary>
    /// Errors are logged but don't prevent the result: the caller gets whatever could be built.
    /// </summary>
    public static SceneObject Build(UiTemplate file)
    {
        var errors = new List<TemplateError>();
        var made = new TemplateBuilder(file, errors).Build(file.Root, null, null);
        foreach (var error in errors)
            CoreLogger.Error(UiServiceLoggerTags.UiService_UiService, error.ToString());
        return LaidOut(made);
    }

    /// <summary>
    /// The value of an attribute with its parameters filled in. It is null if the attribute is missing, or is a parameter that wasn't
    /// given.
    /// </summary>
    public string? ValueOf(XElement source, string attribute) => source.Attribute(attribute) is { } found ? ValueOf(found) : null;

    private static SceneObject LaidOut(SceneObject made)
    {
        LayoutQueue.RebuildNow((Rectangle)made.Transform);
        return made;
    }

    /// <summary>
    /// For example, "title size=32" gives title an empty text and size the text "32". Only the
    /// first equals sign separates, so a default may contain more of them. Names must differ,
    /// because ToDictionary throws on a repeated key.
    /// </summary>
    private static Dictionary<string, Parameter> DefaultsOf(UiTemplate file) =>
        (file.Root.Attribute("params")?.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .Select(static parameter => parameter.Split('=', 2))
        .ToDictionary(static pair => pair[0], static pair => new Parameter(pair.Length > 1 ? pair[1] : "", null));

    private SceneObject Build(XElement source, SceneObject? parent, TemplateScope? outer, UseSite? use = null)
    {
        var made = source.Name == "Use" ? BuildUse(source, parent, outer) : BuildElement(source, parent, outer, use);
        // Code can refer to these elements, so it must also be able to copy them.
        if (source.Attribute("id") != null || source.Attribute("component") != null)
            made.Template = new Template(() => LaidOut(Build(source, null, outer, use)));
        return made;
    }

    /// <summary>
    /// The use is given only for the root of a used template. Each step then runs twice, first for
    /// the template's own source and then for the Use element through the using file's builder, so
    /// the user's attributes override the template's.
    /// </summary>
    private SceneObject BuildElement(XElement source, SceneObject? parent, TemplateScope? outer, UseSite? use)
    {
        // The name is the user's id, else the template's own id, else the element's tag.
        // Animations and parts find objects by this name.
        var subject = new SceneObject(use?.Builder.ValueOf(use.Source, "id") ?? ValueOf(source, "id")
            ?? source.Name.LocalName, parent, new Rectangle());
        var element = new Element(source, subject, this);
        if (ElementKinds.Find(source.Name.LocalName) is not { } kind)
        {
            Report(source, $"there is no element \"{source.Name}\"{TemplateValues.Suggest(source.Name.LocalName, ElementKinds.Names)}");
            // An element of unknown kind remains as a bare object, and its children aren't built.
            return subject;
        }

        Try(source, () => kind.Make(element));
        ReadAttributes(element, kind, source, []);
        // Attributes that name parameters have already been passed to this builder, so they are
        // left out here.
        use?.Builder.ReadAttributes(element, kind, use.Source, _parameters.Keys);
        Try(source, () => kind.Finish?.Invoke(element));

        var scope = AddComponents(element, source, outer);
        var usersScope = use?.Builder.AddComponents(element, use.Source, use.Scope);
        // This must be set before the children are built: slot content and ids given as parameters
        // look up their scope through it.
        use?.SlotScope = usersScope ?? use.Scope;
        // Collects the components that are only created because an id asks for them, so that they
        // are finished with the others.
        var companions = new TemplateScope();
        BindIds(element, kind, source, outer, companions);
        use?.Builder.BindIds(element, kind, use.Source, use.Scope, companions);
        // Members are set only now, because an attribute may name a field of a component that was
        // added for an id just before.
        SetMembers(element, kind, source, []);
        use?.Builder.SetMembers(element, kind, use.Source, _parameters.Keys);
        Try(source, () => element.Place.Apply(subject, parent));

        // Children bind to the components of this element if it has any, otherwise to those
        // further out.
        foreach (var child in source.Elements())
            BuildChild(child, element, scope ?? outer);
        Try(source, () => kind.Complete?.Invoke(element));
        // Animations may refer to children, so their targets can only be checked once the children
        // exist.
        CheckAnimator(element, source);
        // Finishing reports fields that are still unbound, so it has to wait until the children
        // have bound their ids.
        Finish(element, source, companions);
        if (scope != null)
            Finish(element, source, scope);
        if (usersScope != null)
            use!.Builder.Finish(element, use.Source, usersScope);
        return subject;
    }

    private void BuildChild(XElement source, Element parent, TemplateScope? scope)
    {
        // A child is left out if its "when" is false or an empty parameter, or if its "unless" has
        // any value but false. With an empty title, when="{title}" drops the child and
        // unless="{title}" keeps it.
        if (source.Attribute("when") != null
            && ValueOf(source, "when") is null or "false"
            || ValueOf(source, "unless") is not (null or "false"))
        {
            return;
        }

        if (source.Name == "Slot")
            _fillSlot?.Invoke(parent.Content);
        else if (source.Name == "Template")
            BindTemplate(source, parent, scope);
        else if (source.Name == "Animator" || source.Name == "States")
            AddAnimator(source, parent, scope);
        else
            Build(source, parent.Content, scope);
    }

    /// <summary>Inserts another file. The children are placed in that file's slot but still belong to this one.</summary>
    private SceneObject BuildUse(XElement source, SceneObject? parent, TemplateScope? outer)
    {
        var name = source.Attribute("template")?.Value ?? "";
        // The outermost builder has depth 0, so a Use is refused from depth 21 on and reported
        // like an unknown name.
        if (UiTemplates.Find(name) is not { } used || _depth > 20)
        {
            Report(source,
                $"there is no template \"{name}\"{TemplateValues.Suggest(name, UiTemplates.All.Select(static known => known.Name))}");
            return new SceneObject("Missing", parent, new Rectangle());
        }

        var parameters = DefaultsOf(used);
        // The site is created before the parameters because their scopes are looked up through it
        // later.
        var site = new UseSite(source, this, outer);
        foreach (var attribute in source.Attributes().Where(attribute => parameters.ContainsKey(attribute.Name.LocalName)))
        {
            // A parameter without a value keeps the used file's default. The scope is a function
            // because SlotScope is only set while the used root is being built.
            if (ValueOf(attribute) is { } value)
                parameters[attribute.Name.LocalName] = new Parameter(value, () => ScopeOf(attribute.Value, site.SlotScope ?? outer));
        }

        var builder = new TemplateBuilder(used, _errors, parameters, FillSlot, _depth + 1) { IsCheck = IsCheck };
        // The used root gets no outer scope, so its ids can't reach the fields of this file unless
        // they are passed in as parameters.
        return builder.Build(used.Root, parent, null, site);

        // Runs for each Slot that is built, with this file's parameters and the scope of the
        // components around the slot.
        void FillSlot(SceneObject slot)
        {
            var content = new Element(source, slot, this);
            foreach (var child in source.Elements())
                BuildChild(child, content, site.SlotScope);
        }
    }

    /// <summary>Binds an element that isn't shown to a field, which uses it as the pattern for copies.</summary>
    private void BindTemplate(XElement source, Element parent, TemplateScope? scope)
    {
        if (source.Elements().FirstOrDefault() is not { } pattern)
        {
            Report(source, "a Template holds one element");
            return;
        }

        // The pattern is built without an outer scope, so its ids bind only to components inside
        // the pattern. Each copy is built anew from the source.
        var template = new Template(() => LaidOut(Build(pattern, null, null)));
        Bind(source, scope, type => type == typeof(Template) ? template : null);
        if (IsCheck)
            Build(pattern, null, null);
        for (var i = 0; i < SampleCount(source); i++)
            Build(pattern, parent.Content, null);
    }

    /// <summary>Adds named states to the element that contains them.</summary>
    private void AddAnimator(XElement source, Element parent, TemplateScope? scope)
    {
        // The reader gets Try, so that a wrong value in one state is reported and the others are
        // still read.
        var reader = new AnimatorReader(Try);
        var animator = parent.Object.Add<Component>(
            source.Name == "States"
                ? reader.ReadStates(source)
                : new Animator { States = [.. source.Elements().Select(reader.ReadState)] });
        // The field may be declared as a base type of the animator.
        Bind(source, scope, type => type.IsInstanceOfType(animator) ? animator : null);
    }

    private void CheckAnimator(Element element, XElement source)
    {
        var tracks = StatesOf(element.Object).SelectMany(static state => state.Clip.Tracks);
        // Each missing name is reported once, however many tracks use it.
        foreach (var name in tracks.Select(static track => track.Target).Distinct())
        {
            if (name != "" && element.Object.Find(name) == null)
                Report(source, $"there is no \"{name}\" to animate here");
        }
    }

    /// <summary>
    /// An object may have either kind of animator, both or none; a missing one counts as having no
    /// states.
    /// </summary>
    private static IEnumerable<AnimatorState> StatesOf(SceneObject subject) =>
        (subject.Get<Animator>()?.States ?? []).Concat(subject.Get<AnimatorLight>()?.StateAnimations ?? []);

    private int SampleCount(XElement source) => UiTemplates.ShowsSamples ? TemplateValues.Int(ValueOf(source, "sample") ?? "0") : 0;

    private TemplateScope? AddComponents(Element element, XElement source, TemplateScope? outer)
    {
        var names = (ValueOf(source, "component") ?? ValueOf(source, "view") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Null tells the caller that this element opens no scope of its own, so its children use
        // the outer one.
        var scope = names.Length > 0 ? new TemplateScope(outer) : null;
        foreach (var name in names)
        {
            // Each name is tried separately, so an unknown component doesn't keep the others from
            // being added.
            Try(source.Attribute("component")
                ?? source.Attribute("view")!, () => scope!.Add(AddComponent(element, ComponentTypes.Find(name))));
        }

        return scope;
    }

    private static Component AddComponent(Element element, Type type)
    {
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        element.Add(component);
        // The component's own fields are bound after it is added, because the search goes through
        // the element's components.
        TemplateScope.BindOwn(component, field => FindOwn(element, field));
        return component;
    }

    private void BindIds(Element element, ElementKind kind, XElement source, TemplateScope? outer, TemplateScope companions) =>
        Bind(source, outer, type => Answer(element, kind, type, companions));

    private void Bind(XElement source, TemplateScope? outer, Func<Type, object?> answer)
    {
        if (source.Attribute("id") is not { } id)
            return;
        foreach (var word in Words(id.Value))
        {
            // The scope follows from the word as written, the names from the word with parameters
            // filled in. If id="{both}" is given "left right", two fields are bound in the file
            // that gave them; an empty parameter binds nothing.
            foreach (var name in Words(Substitute(word)))
            {
                Try(id, () => (ScopeOf(word, outer) ?? throw new TemplateValueException($"\"{name}\" stands in no component"))
                    .Bind(name, answer));
            }
        }
    }

    private static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>An id that is given as a parameter names a field of the file that gave it.</summary>
    private TemplateScope? ScopeOf(string word, TemplateScope? own) =>
        word is ['{', .. var name, '}'] && _parameters.TryGetValue(name, out var parameter) ? parameter.Scope?.Invoke() : own;

    /// <summary>The element, or the component of it, that fits the type of a field.</summary>
    private static object? Answer(Element element, ElementKind kind, Type type, TemplateScope companions)
    {
        // Objects and rectangles come first, then existing components, the element's own before
        // those of its content. Only if nothing fits is something created: a CanvasGroup, or a
        // component whose type names this kind of element.
        if (type == typeof(SceneObject))
            return element.Object;
        if (type.IsInstanceOfType(element.Rectangle))
            return element.Rectangle;
        var found = element.Object.Components.Concat(element.Content.Components).FirstOrDefault(type.IsInstanceOfType);
        if (found != null)
            return found;
        if (type == typeof(CanvasGroup))
            return element.Add(new CanvasGroup());
        if (type.IsAbstract || !ComponentMembers.Of(type).Kinds.Contains(kind.Name))
            return null;
        var companion = AddComponent(element, type);
        // The new component may have fields of its own to bind and events to wait for, so
        // BuildElement finishes it later.
        companions.Add(companion);
        return companion;
    }

    /// <summary>Reads the attributes that the element's kind knows.</summary>
    private void ReadAttributes(Element element, ElementKind kind, XElement source, ICollection<string> parameters) =>
        ForAttributes(source, parameters, (name, value) =>
        {
            // The kind's own reader takes precedence over the general place attributes. A name
            // that neither knows is left for SetMembers.
            if (!kind.TryRead(element, name, value) && ElementAttributes.Place.TryGetValue(name, out var read))
                read(element, value);
        });

    /// <summary>Reads all other attributes, which name fields or properties of components.</summary>
    private void SetMembers(Element element, ElementKind kind, XElement source, ICollection<string> parameters) =>
        ForAttributes(source, parameters, (name, value) =>
        {
            // IsMember does more than test: it also sets the value on the component that accepts
            // it.
            if (kind.Knows(name) || ElementAttributes.Place.ContainsKey(name) || IsMember(element, name, value))
                return;
            var known = kind.AttributeNames.Concat(ElementAttributes.Place.Keys);
            throw new TemplateValueException($"a {kind.Name} has no \"{name}\"{TemplateValues.Suggest(name, known)}");
        });

    private static bool IsMember(Element element, string name, string value)
    {
        foreach (var component in element.Object.Components.Concat(element.Content.Components))
        {
            // The first component that takes the name gets the value, and the search ends there.
            if (ComponentMembers.Of(component.GetType()).TrySet(component, name, value))
                return true;
        }

        return false;
    }

    private void ForAttributes(XElement source, ICollection<string> parameters, Action<string, string> read)
    {
        foreach (var attribute in source.Attributes())
        {
            var name = attribute.Name.LocalName;
            // An attribute without a value is treated as if it weren't written. Each one is tried
            // separately, so one wrong value doesn't hide the next.
            if (!ReservedAttributes.Contains(name) && !parameters.Contains(name) && ValueOf(attribute) is { } value)
                Try(attribute, () => read(name, value));
        }
    }

    /// <summary>
    /// Only a text that its parameters made empty becomes null. With an empty title, "{title}" is
    /// null, "{title}!" is "!", and an attribute written as empty stays an empty text.
    /// </summary>
    private string? ValueOf(XAttribute attribute) =>
        Substitute(attribute.Value) is var value && value == "" && attribute.Value != "" ? null : value;

    private string Substitute(string value)
    {
        if (!value.Contains('{', StringComparison.Ordinal))
            return value;
        // A name in braces that is no parameter stays in the text as it is.
        foreach (var (name, replacement) in _parameters)
            value = value.Replace("{" + name + "}", replacement.Value, StringComparison.Ordinal);
        return value;
    }

    private void Finish(Element element, XElement source, TemplateScope scope)
    {
        // Fields that no id has bound get a last chance to be found on the element; what is still
        // missing is reported.
        foreach (var missing in scope.Finish(field => FindOwn(element, field)))
            Report(source, missing);
        foreach (var component in scope.Components)
        {
            foreach (var name in ComponentMembers.Of(component.GetType()).NeededEvents)
            {
                if (!Raises(element.Object, name))
                    Report(source, $"{component.GetType().Name} waits for an animation event \"{name}\" that nothing here raises");
            }
        }
    }

    /// <summary>
    /// The event may come from the subject's own states or from any object below it.
    /// </summary>
    private static bool Raises(SceneObject subject, string name) =>
        StatesOf(subject).Any(state => state.Clip.Events.Any(moment => moment.Text == name))
            || subject.Children.Any(child => Raises(child, name));

    private static object? FindOwn(Element element, UiRefField field)
    {
        // Without a named part, the element itself is searched. With one, only that part is, and
        // the field's type decides between the object, its transform and its first fitting
        // component.
        if (field.Reference.Part is not { } part)
            return Answer(element, new ElementKind("", static _ => { }), field.ElementType, new TemplateScope());
        if (element.Object.Find(part) is not { } found)
            return null;
        return field.ElementType == typeof(SceneObject) ? found
            : field.ElementType.IsInstanceOfType(found.Transform) ? found.Transform
            : found.Components.FirstOrDefault(field.ElementType.IsInstanceOfType);
    }

    /// <summary>
    /// Only these two kinds of exception become reports; any other ends the build. What the step
    /// did before it failed remains.
    /// </summary>
    private void Try(IXmlLineInfo place, Action step)
    {
        try
        {
            step();
        }
        catch (Exception exception) when (exception is TemplateValueException or ServiceNotBoundException)
        {
            Report(place, exception.Message);
        }
    }

    private void Report(IXmlLineInfo place, string message) => _errors.Add(TemplateError.At(_file.File, place, message));

    /// <summary>The place where another file uses this one. Its attributes and ids belong to that file.</summary>
    private sealed record UseSite(XElement Source, TemplateBuilder Builder, TemplateScope? Scope)
    {
        /// <summary>The scope of the components that the using file adds to the element, if there are any.</summary>
        public TemplateScope? SlotScope { get; set; }
    }

    /// <param name="Scope">The scope in which an id is resolved. It is only known when the element has its components.</param>
    private sealed record Parameter(string Value, Func<TemplateScope?>? Scope);
}
