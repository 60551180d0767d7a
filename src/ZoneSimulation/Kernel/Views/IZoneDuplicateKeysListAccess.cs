namespace Modules.ZoneSimulation;

/// <summary>Records of which several may share a key.</summary>
public interface IZoneDuplicateKeysListReadAccess<TDataType, in TKeyType>
{
    /// <summary>A new list of all records with the key.</summary>
    List<TDataType> Get(TKeyType key);

    IReadOnlyList<TDataType> GetList();

    bool Contains(TKeyType key);
}

public interface IZoneDuplicateKeysListWriteAccess<TDataType, in TKeyType> : IZoneDuplicateKeysListReadAccess<TDataType, TKeyType>
{
    void Add(TDataType data);

    void RemoveFirst(TKeyType referenceId);
}
