/*
 * Builds filled objects by reflection for the round-trip tests. Make picks a rule by type, and
 * MakeCollection and MakeRecord call it again for elements and members, so nested records are
 * filled to the bottom. One random generator runs through all of it, so the values depend on the
 * seed and on the order in which members are visited.
 */
using System.Collections;
using System.Reflection;

namespace Pallmere.ZoneSimulation.Tests.Json;

/// <summary>Creates values of any record type, with a different value in every member.</summary>
internal sealed class SampleValues(int seed)
{
    private readonly Random _random = new(seed);

    public object? Make(Type type)
    {
        // Generic interfaces pass this test, because collection interfaces can be filled with an
        // array further down.
        if (type.IsInterface && !type.IsGenericType || type == typeof(object) || type.IsAbstract && !type.IsInterface)
            return null;
        // The line break, quotes and umlaut make the writer escape and encode text.
        if (type == typeof(string))
            return $"text {_random.Next()} \n\"ü\"";
        if (type == typeof(DateTime))
            return new DateTime(2024, 1, 1).AddMilliseconds(_random.Next());
        if (type == typeof(TimeSpan))
            return TimeSpan.FromMilliseconds(_random.Next());
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(_random.Next(Enum.GetValues(type).Length));
        // Values run from 0 to 126, so they fit even the smallest signed number type.
        if (type.IsPrimitive)
            return type == typeof(bool) ? _random.Next(2) == 1 : Convert.ChangeType(_random.Next(127), type);
        if (Nullable.GetUnderlyingType(type) is { } known)
            return Make(known);

        return typeof(IEnumerable).IsAssignableFrom(type) ? MakeCollection(type) : MakeRecord(type);
    }

    private object MakeCollection(Type type)
    {
        var elements = type.IsArray ? [type.GetElementType()!] : type.GenericTypeArguments;
        // Two type arguments are taken to mean a dictionary, which must be a concrete type with a
        // parameterless constructor.
        if (elements.Length == 2)
        {
            var entries = (IDictionary)Activator.CreateInstance(type)!;
            entries.Add(Make(elements[0])!, Make(elements[1]));
            return entries;
        }

        var array = Array.CreateInstance(elements[0], 2);
        for (var index = 0; index < array.Length; index++)
            array.SetValue(Make(elements[0]), index);

        // An interface such as IEnumerable<T> takes the array itself, while a List<T> is
        // constructed from it.
        return type.IsAssignableFrom(array.GetType()) ? array : Activator.CreateInstance(type, array)!;
    }

    private object MakeRecord(Type type)
    {
        var constructor = type.IsValueType || type.GetConstructor([]) is not null ? null : type.GetConstructors()[0];
        // The record stays typed as object, so a struct is boxed once and the setters below change
        // that same box.
        var record = constructor?.Invoke([.. constructor.GetParameters().Select(parameter => Make(parameter.ParameterType))])
            ?? Activator.CreateInstance(type)!;

        // A setter with one parameter belongs to an ordinary property. This leaves out read-only
        // properties and indexers, whose setters take more.
        foreach (var property in type.GetProperties().Where(property => property.SetMethod?.GetParameters().Length == 1))
            property.SetValue(record, Make(property.PropertyType));
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            field.SetValue(record, Make(field.FieldType));

        return record;
    }
}
