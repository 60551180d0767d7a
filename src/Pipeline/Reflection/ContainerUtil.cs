namespace Pallmere.Pipeline;

/// <summary>
/// Fills a record's fields with empty texts, lists and objects. Fields that are structs stay unchanged, with everything in them.
/// </summary>
public static class ContainerUtil
{
    /// <param name="keepExisting">Whether to fill only values that are null, including those inside existing objects.</param>
    public static T InitContainer<T>(T container, bool keepExisting)
    {
        foreach (var field in container?.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
            ?? throw new ArgumentException("Container cannot be null"))
        {
            InitField(container, field, keepExisting);
        }

        return container;
    }

    public static void InitField(object container, FieldInfo field, bool keepExisting)
    {
        if (field.FieldType.IsValueType)
            return;
        if (!keepExisting || field.GetValue(container) is not { } current)
            field.SetValue(container, CreateEmpty(field, keepExisting));
        else if (current is IList list)
            InitList(list);
        else
            InitContainer(current, keepExisting: true);
    }

    /// <summary>Fills the elements of a list or an array. They are written back, because structs are read as copies.</summary>
    public static void InitList(IList list)
    {
        for (var index = 0; index < list.Count; index++)
            list[index] = InitContainer(list[index], keepExisting: true);
    }

    private static object CreateEmpty(FieldInfo field, bool keepExisting) => field.FieldType switch
    {
        var type when type == typeof(string) => "",
        { IsArray: true } type => Array.CreateInstanceFromArrayType(type, 0),
        var type when type.GetConstructor([]) is { } constructor => InitContainer(constructor.Invoke(null), keepExisting),
        var type => throw new InvalidOperationException(
            $"The type: {type.Name} in {field.DeclaringType!.Name} does not provide an empty constructor"),
    };
}
