namespace Pallmere.Core.Json;

/// <summary>Marks a record whose JSON format is generated at build time. Its keys are its members in source order.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface)]
public sealed class JsonRecordAttribute : Attribute;

/// <summary>Leaves a public member out of the generated JSON format.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FormatIgnoreAttribute : Attribute;
