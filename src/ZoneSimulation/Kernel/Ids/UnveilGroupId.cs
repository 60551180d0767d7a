/*
 * Wraps an integer key in its own type, so that the compiler keeps it apart from entity and
 * process ids. Key 0, the default, is invalid.
 */
using System.Runtime.Serialization;

namespace Modules.ZoneSimulation.Ids;

/// <summary>Identifies an area of a stage that is unveiled as a whole.</summary>
[JsonRecord]
public record struct UnveilGroupId : IComparable<UnveilGroupId>
{
    public static readonly UnveilGroupId Invalid = default;

    public int Key;

    public UnveilGroupId(int key) => Key = key;

    [FormatIgnore, IgnoreDataMember]
    public readonly bool IsValid => Key != Invalid.Key;

    [FormatIgnore, IgnoreDataMember]
    public readonly bool IsInvalid => Key == Invalid.Key;

    /// <summary>
    /// Orders by signed key, so negative keys come before the invalid 0.
    /// </summary>
    public readonly int CompareTo(UnveilGroupId other) => Key.CompareTo(other.Key);

    public readonly bool Equals(UnveilGroupId other) => Key == other.Key;

    public readonly override int GetHashCode() => Key;

    public readonly override string ToString() => $"UnveilGroupId: {Key}";
}
