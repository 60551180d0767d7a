namespace Modules.ZoneSimulation;

/// <summary>Records that may have the same key.</summary>
public interface IZoneDuplicateKeysListReadAccess<TDataType, in TKeyType>
{
    /// <summary>Returns all records with the key in a new list.</summary>
    List<TDataType> Get(TKeyType key);

    IReadOnlyList<TDataType> GetList();

    bool Contains(TKeyType key);
}

public interface IZoneDuplicateKeysListWriteAccess<TDataType, in TKeyType> : IZoneDuplicateKeysListReadAccess<TDataType, TKeyType>
{
    void Add(TDataType data);

    void RemoveFirst(TKeyType referenceId);
}
