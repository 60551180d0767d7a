namespace Pallmere.Pipeline;

public interface IBaseIdProvider
{
    IEnumerable<int> AllIds { get; }

    bool IsMine(int id);

    /// <summary>Gives the first holder of the id another one. Returns false if there is no holder.</summary>
    bool ReplaceId(int oldId, int newId);
}

/// <summary>An asset that has design ids.</summary>
public interface IIdProvider : IBaseIdProvider
{
    IdData? GetIdData(int id);
}

/// <summary>A wrapper whose entries have ids, which count as ids of its asset.</summary>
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

/// <summary>The services for a tool that moves data between assets.</summary>
public interface IMigrationContext
{
    IIdToDataService IdToData { get; }

    void ModifyAsset(ConfiguredAsset asset);

    void CreateOrReplaceAsset(ConfiguredAsset asset, string path);
}
