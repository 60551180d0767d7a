namespace Modules.ZoneSimulation;

/// <summary>One value for each key, such as a stage's weather by the stage's id.</summary>
public interface IZoneDictionaryReadAccess<in TKeyType, TDataType>
    where TDataType : struct
{
    bool ContainsKey(TKeyType key);

    TDataType? TryGet(TKeyType key);

    TDataType Get(TKeyType key);
}

public interface IZoneDictionaryWriteAccess<in TKeyType, TDataType> : IZoneDictionaryReadAccess<TKeyType, TDataType>
    where TDataType : struct
{
    void Set(TKeyType key, TDataType value);
}

/// <summary>One list for each key, such as a stage's inventory by the stage's id.</summary>
public interface IZoneDictionaryListReadAccess<TDataType, in TKeyType>
{
    bool ContainsKey(TKeyType key);

    /// <summary>Returns the list, or null if the container has none yet. The key must exist.</summary>
    IReadOnlyList<TDataType>? GetList(TKeyType key);
}

public interface IZoneDictionaryListWriteAccess<TDataType, in TKeyType> : IZoneDictionaryListReadAccess<TDataType, TKeyType>
{
    /// <summary>Returns the container's own list, which is created if it is missing. The key must exist.</summary>
    List<TDataType> GetWritableList(TKeyType key);

    void InvalidateIndexLookupCache();
}
