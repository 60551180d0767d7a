/*
 * Wraps an entity's key in a struct that can stand in for an EntityId. Conversions in both
 * directions copy the key, so nothing is lost and key 0 stays invalid. Equality and hashing use
 * only the key, also between the two types.
 */
using System.Runtime.Serialization;

namespace Modules.ZoneSimulation.Ids;

/// <summary>Refers to an entity. It can be converted to and from its <see cref="EntityId"/>.</summary>
[JsonRecord]
public struct EntityReference : IEquatable<EntityReference>, IEquatable<EntityId>
{
    public static readonly EntityReference Invalid = default;

    public int Key;

    public EntityReference(int key) => Key = key;

    public EntityReference(EntityId id) => Key = id.Key;

    /// <summary>
    /// Follows from Key, so the attributes keep it out of serialized data.
    /// </summary>
    [FormatIgnore, IgnoreDataMember]
    public readonly bool IsValid => Key != Invalid.Key;

    [FormatIgnore, IgnoreDataMember]
    public readonly bool IsInvalid => Key == Invalid.Key;

    public static implicit operator EntityReference(EntityId id) => new(id.Key);

    public static implicit operator EntityId(EntityReference reference) => new(reference.Key);

    public static bool operator ==(EntityReference left, EntityReference right) => left.Key == right.Key;

    public static bool operator !=(EntityReference left, EntityReference right) => left.Key != right.Key;

    /// <summary>
    /// The mixed operators are needed because both types convert to each other implicitly: without
    /// them, comparing a reference with an id would be ambiguous.
    /// </summary>
    public static bool operator ==(EntityReference left, EntityId right) => left.Key == right.Key;

    public static bool operator !=(EntityReference left, EntityId right) => left.Key != right.Key;

    public static bool operator ==(EntityId left, EntityReference right) => left.Key == right.Key;

    public static bool operator !=(EntityId left, EntityReference right) => left.Key != right.Key;

    public readonly bool Equals(EntityReference other) => Key == other.Key;

    public readonly bool Equals(EntityId other) => Key == other.Key;

    /// <summary>
    /// A boxed EntityId with the same key counts as equal, while null and other types don't.
    /// </summary>
    public readonly override bool Equals(object? obj) => obj switch
    {
        EntityReference reference => Equals(reference),
        EntityId id => Equals(id),
        _ => false,
    };

    /// <summary>
    /// Must match EntityId.GetHashCode, since a reference can equal an id.
    /// </summary>
    public readonly override int GetHashCode() => Key;

    public readonly override string ToString() => $"EntityReference: {Key}";
}
