/*
 * Pairs a type with an optional entity, for use as a list entry or lookup key. Equality compares
 * both values.
 */
namespace Modules.ZoneSimulation.State;

/// <summary>A type and, where it concerns one, an entity.</summary>
[JsonRecord]
public record struct ZoneTypeEntityTouple
{
    public Key ZoneType;
    public EntityReference EntityId;

    public ZoneTypeEntityTouple(Key zoneType)
        : this(zoneType, EntityReference.Invalid)
    {
    }

    public ZoneTypeEntityTouple(Key zoneType, EntityReference entityId)
    {
        ZoneType = zoneType;
        EntityId = entityId;
    }

    /// <summary>
    /// Equal pairs give equal hashes. Different types on the same valid entity share a hash and are
    /// told apart by equality; without an entity, the type is the hash.
    /// </summary>
    public readonly override int GetHashCode() => EntityId.IsInvalid ? (int)ZoneType : EntityId.Key;

    public readonly override string ToString() => $"{GameEnum.GetName(ZoneType)}_{EntityId}";
}

/// <summary>
/// Passes on the struct's own equality and hash, so lookups with or without this comparer agree.
/// </summary>
public sealed class ZoneTypeEntityToupleComparer : IEqualityComparer<ZoneTypeEntityTouple>
{
    public static readonly ZoneTypeEntityToupleComparer Instance = new();

    public bool Equals(ZoneTypeEntityTouple x, ZoneTypeEntityTouple y) => x == y;

    public int GetHashCode(ZoneTypeEntityTouple touple) => touple.GetHashCode();
}
