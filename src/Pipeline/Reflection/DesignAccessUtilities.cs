/*
 * Fills a design access object by reflection. FillPropertiesWithReflection asks CreateValue for
 * the value of each unset property; CreateValue picks a factory by the property's type and name,
 * and Call binds the factory's type arguments at run time. The two interface types that the caller
 * passes decide which property names count as entity tables and which as tables of zone keys.
 */
namespace Pallmere.Pipeline;

/// <summary>Creates the tables of a design access from the declarations of its properties.</summary>
public static class DesignAccessUtilities
{
    /// <summary>
    /// Call finds this method, ToZoneType and ToStandalone by name among the public methods, so
    /// they must stay public and have no overloads.
    /// </summary>
    public static EntityAccessor<T> ToEntity<T>() where T : struct, IEntityConfig => new();

    public static ZoneTypeAccessor<T> ToZoneType<T>() where T : struct, IZoneKeyConfig => new();

    public static TConfig ToStandalone<TWrapper, TConfig>() where TWrapper : class, IDataWrapper<TConfig> =>
        RuntimeEditorCode.LoadSingleton<TWrapper>().ToConfig();

    public static List<TConfig> ToList<TList, TWrapper, TConfig>()
        where TList : ListConfigWrapper<TWrapper>
        where TWrapper : IDataWrapper<TConfig> =>
        RuntimeEditorCode.LoadSingleton<TList>().Data.Select(item => item.ToConfig());

    /// <summary>Sets every public property that still has its default value. Errors are logged and the property is skipped.</summary>
    public static void FillPropertiesWithReflection(
        object designAccessObject, Type entityDesignAccessInterface, Type zoneTypeAccessInterface)
    {
        foreach (var property in designAccessObject.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance))
        {
            // The try is inside the loop, so that one property that fails doesn't keep the others
            // from being filled.
            try
            {
                // Values that were set beforehand are kept, which lets a caller supply its own
                // table first.
                if (!ReflectionUtils.IsDefault(property.GetValue(designAccessObject), property.PropertyType))
                    continue;
                if (CreateValue(property, entityDesignAccessInterface, zoneTypeAccessInterface) is { } value)
                    property.SetValue(designAccessObject, value);
                else
                    Log.Error($"Failed to set property {property.Name} with type {property.PropertyType}.");
            }
            catch (Exception exception)
            {
                Log.Error($"Failed setting property {property.Name} on object of type {designAccessObject.GetType().FullName} "
                    + $"with exception {exception}");
            }
        }
    }

    private static object? CreateValue(PropertyInfo property, Type entityTables, Type zoneTypeTables)
    {
        var type = property.PropertyType;
        // Standalone configs are recognised by the attribute on their type alone, so they need no
        // entry in either interface.
        if (ReflectionUtils.IsStandaloneConfigType(type))
            return Call(nameof(ToStandalone), TypeConversions.ConfigToWrapper[type], type);
        // Both the name and the type must fit. For a property of type EntityAccessor<X> that the
        // interface declares, config becomes X and the result is ToEntity<X>().
        if (entityTables.GetProperty(property.Name) is not null && ReflectionUtils.IsEntityConfigType(type, out var config))
            return Call(nameof(ToEntity), config);
        if (zoneTypeTables.GetProperty(property.Name) is not null && ReflectionUtils.IsZoneKeyConfigType(type, out config))
            return Call(nameof(ToZoneType), config);
        // The caller logs null as an error and leaves the property unset.
        return null;
    }

    /// <summary>
    /// Exceptions aren't wrapped, so the log shows the real cause instead of a
    /// TargetInvocationException.
    /// </summary>
    private static object? Call(string method, params Type[] types) =>
        typeof(DesignAccessUtilities).GetMethod(method)!.MakeGenericMethod(types)
            .Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null);
}
