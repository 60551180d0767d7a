namespace Pallmere.Shared.Ui.Templates;

/// <summary>
/// The components whose fields are filled by the ids below them. An id that none of them has goes to the surrounding scope.
/// </summary>
internal sealed class TemplateScope(TemplateScope? outer = null)
{
    private readonly List<(Component Component, ComponentMembers Members)> _components = [];
    private readonly HashSet<(Component, UiRefField)> _bound = [];
    private readonly Dictionary<(Component, UiRefField), List<object>> _collected = [];
    private bool _isFinished;

    public IEnumerable<Component> Components => _components.Select(static entry => entry.Component);

    public void Add(Component component) => _components.Add((component, ComponentMembers.Of(component.GetType())));

    /// <summary>Binds an id to the fields of that name. The callback returns the value for a field's type.</summary>
    public void Bind(string name, Func<Type, object?> answer)
    {
        var isMany = name.EndsWith("[]", StringComparison.Ordinal);
        var fieldName = isMany ? name[..^2] : name;
        var isFound = false;
        foreach (var (component, members) in _components)
        {
            if (!members.References.TryGetValue(fieldName, out var field))
                continue;
            isFound = true;
            Bind(component, field, name, isMany, answer);
        }

        if (!isFound && outer?.Knows(fieldName) == true)
        {
            outer.Bind(name, answer);
        }
        else if (!isFound)
        {
            var others = _components.SelectMany(static entry => entry.Members.References.Keys);
            throw new TemplateValueException(
                $"{ListNames()} has no [UiRef] field \"{fieldName}\"{TemplateValues.Suggest(fieldName, others)}");
        }
    }

    /// <summary>Fills the fields that take something from their own element.</summary>
    public static void BindOwn(Component component, Func<UiRefField, object?> findOwn)
    {
        foreach (var field in ComponentMembers.Of(component.GetType()).References.Values)
        {
            if ((field.Reference.Own || field.Reference.Part != null) && field.Field.GetValue(component) == null)
                field.Field.SetValue(component, findOwn(field));
        }
    }

    /// <summary>Called when all elements inside are complete. Returns the names of fields that are still empty.</summary>
    public IEnumerable<string> Finish(Func<UiRefField, object?> findOwn)
    {
        _isFinished = true;
        foreach (var ((component, field), items) in _collected)
            field.Field.SetValue(component, ToCollection(field, items));
        foreach (var (component, members) in _components)
        {
            BindOwn(component, findOwn);
            foreach (var (name, field) in members.References)
            {
                var isFilled = _bound.Contains((component, field)) || field.Reference.Optional
                    || field.ElementType == typeof(Template) && field.Field.GetValue(component) != null
                    || (field.Reference.Own || field.Reference.Part != null) && field.Field.GetValue(component) != null;
                if (!isFilled)
                    yield return $"{component.GetType().Name}.{name} needs an element: a {field.ElementType.Name} with id=\"{name}{(field.TakesMany ? "[]" : "")}\"";
            }
        }
    }

    private bool Knows(string fieldName) =>
        _components.Exists(entry => entry.Members.References.ContainsKey(fieldName)) || outer?.Knows(fieldName) == true;

    private void Bind(Component component, UiRefField field, string name, bool isMany, Func<Type, object?> answer)
    {
        if (_isFinished)
        {
            // Further copies of an element get the same components as the first one, but don't change the field.
            answer(field.ElementType);
            return;
        }

        if (isMany != field.TakesMany)
        {
            var advice = field.TakesMany ? $"several: write \"{name}[]\"" : "one element: write it without \"[]\"";
            throw new TemplateValueException($"{component.GetType().Name}.{field.Field.Name} takes {advice}");
        }

        if (!_bound.Add((component, field)) && !isMany)
            throw new TemplateValueException($"{component.GetType().Name}.{name} is bound twice");
        var value = answer(field.ElementType)
            ?? throw new TemplateValueException($"{component.GetType().Name}.{name} wants a {field.ElementType.Name}, which this element is not");
        if (!isMany)
            field.Field.SetValue(component, value);
        else if (_collected.TryGetValue((component, field), out var items))
            items.Add(value);
        else
            _collected[(component, field)] = [value];
    }

    private string ListNames() => string.Join(", ", _components.Select(static entry => entry.Component.GetType().Name));

    private static object ToCollection(UiRefField field, List<object> items)
    {
        var array = Array.CreateInstance(field.ElementType, items.Count);
        for (var i = 0; i < items.Count; i++)
            array.SetValue(items[i], i);
        return field.Field.FieldType.IsArray ? array : Activator.CreateInstance(field.Field.FieldType, array)!;
    }
}
