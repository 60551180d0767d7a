using System.Reflection;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>The members of a component that a template can fill. They are collected once for each class.</summary>
internal sealed class ComponentMembers
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, ComponentMembers> Known = [];

    private readonly Dictionary<string, PropertyInfo> _properties = new(StringComparer.Ordinal);

    private ComponentMembers(Type type)
    {
        for (var current = type; current != null && current != typeof(Component); current = current.BaseType)
        {
            foreach (var field in current.GetFields(Own))
                Add(field);
            foreach (var property in current.GetProperties(Own).Where(static property => property.SetMethod?.IsPublic == true))
                _properties.TryAdd(property.Name, property);
        }

        NeededEvents = [.. type.GetCustomAttributes<NeedsAnimationEventAttribute>().Select(static needed => needed.Name)];
        Kinds = type.GetCustomAttribute<ForElementAttribute>(inherit: true)?.Kinds ?? [];
    }

    /// <summary>Fields that are filled with an element or one of its components.</summary>
    public Dictionary<string, UiRefField> References { get; } = new(StringComparer.Ordinal);

    /// <summary>Fields that plain attributes can fill.</summary>
    public Dictionary<string, FieldInfo> Values { get; } = new(StringComparer.Ordinal);

    public IReadOnlyList<string> NeededEvents { get; }

    /// <summary>The kinds of elements to which this component is added when a field asks for it.</summary>
    public IReadOnlyList<string> Kinds { get; }

    public static ComponentMembers Of(Type type) =>
        Known.TryGetValue(type, out var members) ? members : Known[type] = new ComponentMembers(type);

    /// <summary>Sets a member, or returns false if there is none with that name. The underscore of a field may be left out.</summary>
    public bool TrySet(Component component, string name, string text)
    {
        if (Values.TryGetValue(name, out var field) || Values.TryGetValue("_" + char.ToLowerInvariant(name[0]) + name[1..], out field))
            field.SetValue(component, TemplateValues.Read(field.FieldType, text));
        else if (_properties.TryGetValue(name, out var property) && TemplateValues.CanRead(property.PropertyType))
            property.SetValue(component, TemplateValues.Read(property.PropertyType, text));
        else
            return false;
        return true;
    }

    /// <summary>The field behind an automatic property has the property's name.</summary>
    private static string NameOf(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    private void Add(FieldInfo field)
    {
        if (field.GetCustomAttribute<UiRefAttribute>() is { } reference)
            References.TryAdd(NameOf(field), new UiRefField(field, reference));
        if (!field.Name.StartsWith('<') && !field.IsInitOnly && TemplateValues.CanRead(field.FieldType))
            Values.TryAdd(field.Name, field);
    }
}

internal sealed record UiRefField(FieldInfo Field, UiRefAttribute Reference)
{
    /// <summary>The type of one element. For an array or list, this is the type of its items.</summary>
    public Type ElementType { get; } = ItemType(Field.FieldType) ?? Field.FieldType;

    public bool TakesMany { get; } = ItemType(Field.FieldType) != null;

    private static Type? ItemType(Type type) => type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;
}
