/*
 * Wraps the integer key of a process in its own type, so that it can't be mixed up with other ids.
 * Key 0, the default, is invalid.
 */
using System.Runtime.Serialization;

namespace Modules.ZoneSimulation.Ids;

/// <summary>Identifies a timed process.</summary>
[JsonRecord]
public record struct ProcessId
{
    public static readonly ProcessId Invalid = default;

    public int Key;

    public ProcessId(int key) => Key = key;

    [FormatIgnore, IgnoreDataMember]
    public readonly bool IsValid => Key != Invalid.Key;

    [FormatIgnore, IgnoreDataMember]
    public readonly bool IsInvalid => Key == Invalid.Key;

    /// <summary>
    /// The record's == and != operators also go through this method.
    /// </summary>
    public readonly bool Equals(ProcessId other) => Key == other.Key;

    public readonly override int GetHashCode() => Key;

    public readonly override string ToString() => $"ProcessId: {Key}";
}
