/*
 * Gives authoring assets with an entity id a list of wrapped config records that are looked up by
 * type. Reads go through Find, which takes the first wrapper of the type, and ToConfig, which
 * builds the record for the entity's id. Ordinary edits change the list and mark the asset as
 * dirty, while the migration methods only add to the list and assign a reference id. Records that
 * are sub-id providers contribute further ids, and the id and alias methods cover those along with
 * the entity's own.
 */
namespace Pallmere.Pipeline;

public interface IEntityConfigData
{
    IReadOnlyList<IEntityConfigWrapper> Configs { get; }

    void AddConfig<TConfig>(TConfig config) where TConfig : IEntityConfig;
}

/// <summary>
/// The authoring asset of something that has an entity id and no type key, such as a stage, an event or an amount that depends on the
/// level.
/// </summary>
public abstract class BaseEntityConfigData : ConfiguredAsset, IEntityConfigData, IIdData, IAliasIdProvider
{
    public IReadOnlyList<IEntityConfigWrapper> Configs => ConfigsInternal;

    public abstract int Id { get; }

    public abstract IdContext IdContext { get; }

    /// <summary>
    /// The entity's own id comes first: with Id 5 and one provider that has 7 and 8, the result is
    /// 5, 7, 8. It is computed anew on each enumeration.
    /// </summary>
    public IEnumerable<int> AllIds => SubIdProviders.SelectMany(provider => provider.AllIds).Prepend(Id);

    public IEnumerable<IdAndName> Aliases => AllIds.Select(id => new IdAndName { Id = id, Name = GetAlias(id) });

    public IEnumerable<IEntityIdSubIdProvider> SubIdProviders => Configs.OfType<IEntityIdSubIdProvider>();

    protected List<IEntityConfigWrapper> ConfigsInternal { get; set; } = [];

    /// <summary>The entity's name, which may differ from that of its asset.</summary>
    protected virtual string EntityName => Name;

    public bool HasConfig<TConfig>() where TConfig : IEntityConfig => Find<TConfig>() is not null;

    public bool TryGetConfig<TConfig>([MaybeNullWhen(false)] out TConfig config) where TConfig : IEntityConfig
    {
        var wrapper = Find<TConfig>();
        config = wrapper is null ? default : wrapper.ToConfig(new EntityId(Id));
        return wrapper is not null;
    }

    public TConfig GetConfig<TConfig>() where TConfig : IEntityConfig => TryGetConfig<TConfig>(out var config)
        ? config
        : throw new KeyNotFoundException($"Config {typeof(TConfig).Name} does not exist in Entity {Id}");

    /// <summary>Adds a record, even if there is one of that type. Readers use the first.</summary>
    public void AddConfig<TConfig>(TConfig config) where TConfig : IEntityConfig
    {
        var registry = IdToDataService.Instance;
        // CreateWrapper runs before the list changes, so if it throws, the entity is left as it
        // was.
        ConfigsInternal.Add((IEntityConfigWrapper)registry.CreateWrapper(config));
        registry.AddData(Id, this, shouldDirtyCache: true);
        RuntimeEditorCode.SetAssetDirty(this);
    }

    public void SetConfig<TConfig>(TConfig config) where TConfig : IEntityConfig
    {
        // An existing wrapper is changed in place and keeps its position. Later records of the
        // same type stay untouched.
        if (Find<TConfig>() is { } wrapper)
            wrapper.SetValue(config, IdToDataService.Instance);
        else
            AddConfig(config);
        RuntimeEditorCode.SetAssetDirty(this);
    }

    public bool RemoveConfig<TConfig>() where TConfig : IEntityConfig
    {
        if (Find<TConfig>() is not { } wrapper)
            return false;
        // Only the first record of the type goes, so if there was a second one, readers find that
        // from now on.
        ConfigsInternal.Remove(wrapper);
        RuntimeEditorCode.SetAssetDirty(this);
        return true;
    }

    public void ClearConfigs()
    {
        ConfigsInternal.Clear();
        RuntimeEditorCode.SetAssetDirty(this);
    }

    public void AddConfigDuringMigration<TConfig>(TConfig config, IMigrationContext context) where TConfig : IEntityConfig =>
        AddConfigDuringMigration((IEntityConfigWrapper)context.IdToData.CreateWrapper(config));

    public void AddConfigDuringMigration(IEntityConfigWrapper wrapper)
    {
        ConfigsInternal.Add(wrapper);
        // The new id is one above the highest in use, counting from at least 9999: the first
        // record gets 10000, and after 10004 comes 10005. If this asset isn't stored, the wrapper
        // is added without an id.
        RuntimeEditorCode.ApplyContinuousReferenceId(this, wrapper, RuntimeEditorCode.FirstMigratedReferenceId);
    }

    public bool IsMine(int id) => AllIds.Contains(id);

    public IdData? GetIdData(int id)
    {
        if (id != Id)
            return SubIdProviders.FirstOrDefault(provider => provider.IsMine(id))?.GetIdData(id, EntityName);
        // The result is ignored because the record is optional. Without it, the zone type is that
        // of a default ZoneTypeConfig.
        TryGetConfig<ZoneTypeConfig>(out var type);
        return new IdData { Key = id, IdType = IdType.EntityId, IdContext = IdContext, Alias = EntityName, ZoneType = type.ZoneType };
    }

    /// <summary>
    /// Any stops at the first provider that reports a replacement, so later providers aren't asked.
    /// </summary>
    public virtual bool ReplaceId(int oldId, int newId) => SubIdProviders.Any(provider => provider.ReplaceId(oldId, newId));

    public string GetAlias(int id) => GetIdData(id)?.Alias ?? throw new KeyNotFoundException($"Could not find alias for id {id}");

    public void SetAlias(int id, string alias)
    {
        // Ids of sub-id providers are ignored here, since the alias is set by renaming the asset
        // itself.
        if (id == Id && RuntimeEditorCode.TryRenameAsset(this, alias))
            RuntimeEditorCode.SetAssetDirty(this);
    }

    private IEntityConfigWrapper<TConfig>? Find<TConfig>() => Configs.OfType<IEntityConfigWrapper<TConfig>>().FirstOrDefault();
}
