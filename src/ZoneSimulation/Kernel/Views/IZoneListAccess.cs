namespace Modules.ZoneSimulation;

/// <summary>Records with a unique key. They are returned as copies, and <c>Set</c> writes changes back.</summary>
public interface IZoneListReadAccess<TDataType, in TKeyType> : IEnumerable<TDataType>
    where TDataType : struct
{
    bool Contains(TKeyType referenceId);

    TDataType? TryGet(TKeyType key);

    bool TryGet(TKeyType key, out TDataType result);

    /// <exception cref="ZoneSimulationException">No record has the key.</exception>
    TDataType Get(TKeyType key);

    /// <summary>Returns a live view, which isn't a copy.</summary>
    IReadOnlyList<TDataType> GetList();
}

public interface IZoneListWriteAccess<TDataType, TKeyType> : IZoneListReadAccess<TDataType, TKeyType>
    where TDataType : struct
{
    void Add(TDataType data);

    void Remove(TKeyType referenceId);

    void RemoveIfPresent(TKeyType referenceId);

    /// <summary>Replaces the record that has the same key.</summary>
    void Set(TDataType data);

    IEnumerable<TKeyType> GetKeys();

    /// <summary>Adds the record, or replaces the one with the same key.</summary>
    void AddOrSet(TKeyType key, TDataType data);
}

/// <summary>The lists of many containers, such as all stages, combined into one.</summary>
public interface IZoneCompositeListWriteAccess<TDataType, TKeyType, in TContainerKey>
    : IZoneListReadAccess<TDataType, TKeyType>, IZoneDataCachedAccess
    where TDataType : struct
{
    void Add(TDataType data, TContainerKey container);

    /// <summary>Removes the records. If one of the keys doesn't exist, it removes none.</summary>
    void RemoveAll(List<TKeyType> referenceIds);

    void Remove(TKeyType referenceId);

    void RemoveIfPresent(TKeyType referenceId);

    /// <inheritdoc cref="IZoneListWriteAccess{TDataType, TKeyType}.Set"/>
    void Set(TDataType data);
}
