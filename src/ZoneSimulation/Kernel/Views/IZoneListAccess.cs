namespace Modules.ZoneSimulation;

/// <summary>Records found by a unique key. They are handed out as copies; changes go back through <c>Set</c>.</summary>
public interface IZoneListReadAccess<TDataType, in TKeyType> : IEnumerable<TDataType>
    where TDataType : struct
{
    bool Contains(TKeyType referenceId);

    TDataType? TryGet(TKeyType key);

    bool TryGet(TKeyType key, out TDataType result);

    /// <exception cref="ZoneSimulationException">No record has the key.</exception>
    TDataType Get(TKeyType key);

    /// <summary>A live view, not a copy.</summary>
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

    /// <summary>For a record that may not be there yet.</summary>
    void AddOrSet(TKeyType key, TDataType data);
}

/// <summary>The lists of many containers, such as all stages, seen as one.</summary>
public interface IZoneCompositeListWriteAccess<TDataType, TKeyType, in TContainerKey>
    : IZoneListReadAccess<TDataType, TKeyType>, IZoneDataCachedAccess
    where TDataType : struct
{
    void Add(TDataType data, TContainerKey container);

    /// <summary>Removes nothing when one of the keys is missing.</summary>
    void RemoveAll(List<TKeyType> referenceIds);

    void Remove(TKeyType referenceId);

    void RemoveIfPresent(TKeyType referenceId);

    /// <inheritdoc cref="IZoneListWriteAccess{TDataType, TKeyType}.Set"/>
    void Set(TDataType data);
}
