namespace Pallmere.Core.Json;

/// <summary>Marks a record whose JSON format is generated at build time. Its keys are its members in source order.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface)]
public sealed class JsonRecordAttribute : Attribute;

/// <summary>Leaves a public member out of the generated JSON format.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FormatIgnoreAttribute : Attribute;

/// <summary>
/// Marks the partial class that hands out an assembly's generated formatters: those of its records, of the collections
/// that their members hold, and of <paramref name="collections"/> that no member shows.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class JsonResolverAttribute(params Type[] collections) : Attribute
{
    public Type[] Collections => collections;
}
