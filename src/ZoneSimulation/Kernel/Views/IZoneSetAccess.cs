namespace Modules.ZoneSimulation;

/// <summary>Values that are their own keys.</summary>
public interface IZoneCompositeSetReadAccess<TDataType> : IEnumerable<TDataType>
{
    bool Contains(TDataType referenceId);

    IReadOnlyList<TDataType> GetAll();

    bool IsEmpty();
}

public interface IZoneCompositeSetWriteAccess<TDataType, in TContainerKey> : IZoneCompositeSetReadAccess<TDataType>
{
    void Add(TDataType data, TContainerKey containerKey);

    void Remove(TDataType item);

    void RemoveIfPresent(TDataType item);

    void Clear();
}

public interface IZoneSetWriteAccess<TDataType> : IZoneCompositeSetReadAccess<TDataType>
{
    void Add(TDataType data);

    void Remove(TDataType item);

    void RemoveIfPresent(TDataType item);

    void Clear();

    /// <summary>Returns the list itself. After changing it, the caller must invalidate the view.</summary>
    new List<TDataType> GetAll();
}
