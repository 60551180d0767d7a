namespace Pallmere.Pipeline;

public interface IBaseIdProvider
{
    IEnumerable<int> AllIds { get; }

    bool IsMine(int id);

    /// <summary>Renumbers the first holder of the id; false when there is none.</summary>
    bool ReplaceId(int oldId, int newId);
}

/// <summary>An asset that owns design ids.</summary>
public interface IIdProvider : IBaseIdProvider
{
    IdData? GetIdData(int id);
}

/// <summary>A wrapper whose entries have ids. They count as ids of the asset that holds it.</summary>
public interface IEntityIdSubIdProvider : IBaseIdProvider, IKeyedEntries
{
    IdData GetIdData(int id, string baseAlias);
}

public interface IAliasProvider
{
    IEnumerable<IdAndName> Aliases { get; }

    string GetAlias(int id);

    void SetAlias(int id, string alias);
}

public interface IAliasIdProvider : IAliasProvider, IIdProvider;

public interface IIdData
{
    int Id { get; }
}

/// <summary>What a tool that moves data between assets works with.</summary>
public interface IMigrationContext
{
    IIdToDataService IdToData { get; }

    void ModifyAsset(ConfiguredAsset asset);

    void CreateOrReplaceAsset(ConfiguredAsset asset, string path);
}
