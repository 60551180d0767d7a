using System.Runtime.Serialization;

namespace Modules.ZoneSimulation.Ids;

/// <summary>
/// Identifies a world object, stage, quest, quest condition, event or design record. Only key 0 is invalid. The top bit is set in ids that
/// were created while the game was running, and in a few old design ids.
/// </summary>
[JsonRecord]
public record struct EntityId : IComparable<EntityId>
{
    public static readonly EntityId Invalid = default;

    public int Key;

    public EntityId(int key) => Key = key;

    public EntityId(EntityReference reference) => Key = reference.Key;

    [FormatIgnore, IgnoreDataMember]
    public readonly bool IsValid => Key != Invalid.Key;

    [FormatIgnore, IgnoreDataMember]
    public readonly bool IsInvalid => Key == Invalid.Key;

    public readonly int CompareTo(EntityId other) => Key.CompareTo(other.Key);

    public readonly bool Equals(EntityId other) => Key == other.Key;

    public readonly override int GetHashCode() => Key;

    public readonly override string ToString() => $"EntityId: {Key}";
}
