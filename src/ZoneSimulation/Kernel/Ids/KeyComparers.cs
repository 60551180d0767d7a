/*
 * Provides equality comparers for the id structs, for use in dictionaries and sets. Each compares
 * the Key field and returns it as the hash code, so equal ids hash alike. They hold no state, so
 * one Instance can serve every collection.
 */
namespace Modules.ZoneSimulation.Ids;

public sealed class EntityIdKeyComparer : IEqualityComparer<EntityId>
{
    public static readonly EntityIdKeyComparer Instance = new();

    public bool Equals(EntityId x, EntityId y) => x.Key == y.Key;

    public int GetHashCode(EntityId id) => id.Key;
}

/// <summary>
/// An EntityId passed here converts to a reference implicitly and keeps its key.
/// </summary>
public sealed class EntityReferenceKeyComparer : IEqualityComparer<EntityReference>
{
    public static readonly EntityReferenceKeyComparer Instance = new();

    public bool Equals(EntityReference x, EntityReference y) => x.Key == y.Key;

    public int GetHashCode(EntityReference reference) => reference.Key;
}

/// <summary>
/// Invalid ids share key 0, so they equal each other here.
/// </summary>
public sealed class ProcessIdKeyComparer : IEqualityComparer<ProcessId>
{
    public static readonly ProcessIdKeyComparer Instance = new();

    public bool Equals(ProcessId x, ProcessId y) => x.Key == y.Key;

    public int GetHashCode(ProcessId id) => id.Key;
}

public sealed class UnveilGroupIdKeyComparer : IEqualityComparer<UnveilGroupId>
{
    public static readonly UnveilGroupIdKeyComparer Instance = new();

    public bool Equals(UnveilGroupId x, UnveilGroupId y) => x.Key == y.Key;

    public int GetHashCode(UnveilGroupId id) => id.Key;
}
