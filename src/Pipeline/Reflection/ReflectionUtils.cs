namespace Pallmere.Pipeline;

/// <summary>Finds out from its declaration which kind of records a table or a field contains.</summary>
public static class ReflectionUtils
{
    public static bool IsZoneKeyConfigType(Type type, [NotNullWhen(true)] out Type? configType) =>
        Holds(type, out configType) && configType.IsAssignableTo(typeof(IZoneKeyConfig));

    /// <summary>Whether the type is a record of an entity. Records of placed objects aren't, because they are found by stage.</summary>
    public static bool IsEntityConfigType(Type type, [NotNullWhen(true)] out Type? configType) =>
        Holds(type, out configType)
        && configType.IsAssignableTo(typeof(IEntityConfig))
        && !configType.IsAssignableTo(typeof(IWorldObjectConfig));

    public static bool IsStandaloneConfigType(Type type) => type.IsDefined(typeof(StandaloneConfigAttribute));

    public static bool IsZoneKeyConfigField(FieldInfo field, [NotNullWhen(true)] out Type? configType) =>
        IsZoneKeyConfigType(field.FieldType, out configType);

    public static bool IsEntityConfigField(FieldInfo field, [NotNullWhen(true)] out Type? configType) =>
        IsEntityConfigType(field.FieldType, out configType);

    public static bool IsStandaloneConfigField(FieldInfo field) => IsStandaloneConfigType(field.FieldType);

    public static bool IsListConfigField(FieldInfo field, [NotNullWhen(true)] out Type? configType) =>
        Holds(field.FieldType, out configType) && configType.IsDefined(typeof(ListConfigAttribute));

    /// <summary>Returns only base types, so that a search for these finds every provider once.</summary>
    public static List<Type> FindAllIdProviderTypes() => typeof(IIdProvider).Assembly.GetTypes().FilteredList(type =>
        type is { IsInterface: false, IsGenericType: false, BaseType: { } parent }
        && type.IsAssignableTo(typeof(IIdProvider))
        && !parent.IsAssignableTo(typeof(IIdProvider)));

    internal static bool IsDefault([NotNullWhen(false)] object? value, Type type) =>
        value is null || (type.IsValueType && value.Equals(Activator.CreateInstance(type)));

    private static bool Holds(Type type, [NotNullWhen(true)] out Type? configType) =>
        (configType = type.GenericTypeArguments.FirstOrDefault()) is not null;
}
