/*
 * Holds the design data of a type key and answers for the ids inside it. The key's own id comes
 * first, and all other ids belong to components that implement IEntityIdSubIdProvider, so lookups
 * and replacements try the own id and then ask those components. Subclasses supply the required
 * components by position, which lets MissingComponents pair them with the types in ArchetypeInfo.
 * Property setters go through Change, which marks the asset dirty.
 */
namespace Pallmere.Pipeline;

/// <summary>The design data of one type key. Each archetype has a generated subclass with its required components.</summary>
public abstract partial class ZoneKeyData : ConfiguredAsset, IZoneKeyData, IIdData, IIdAssets, IIdProvider
{
    public List<Group> Groups = [];
    public List<IZoneKeyConfigWrapper> OptionalConfigs = [];

    private int _id;
    private bool _isDeprecated;
    private string? _description;
    private List<IdAsset> _assets = [];

    public abstract ZoneArchetype Archetype { get; }

    public int Id
    {
        get => _id;
        set => Change(ref _id, value);
    }

    public Key ZoneKey => (Key)_id;

    public bool IsDeprecated
    {
        get => _isDeprecated;
        set => Change(ref _isDeprecated, value);
    }

    public string? Description
    {
        get => _description;
        set => Change(ref _description, value);
    }

    public List<IdAsset> Assets
    {
        get => _assets;
        set => Change(ref _assets, value);
    }

    public IEnumerable<int> AllIds => GetSubIdProviders().SelectMany(provider => provider.AllIds).Prepend(_id);

    /// <summary>The types of required components that aren't filled.</summary>
    public IEnumerable<Type> MissingComponents =>
        ArchetypeInfo.Map[Archetype].ConfigTypes.Zip(GetRequiredConfigWrappers()).Where(x => x.Second is null).Select(x => x.First);

    /// <summary>
    /// OfType drops both empty required components, which are null, and components without ids of
    /// their own.
    /// </summary>
    public IEnumerable<IEntityIdSubIdProvider> GetSubIdProviders() =>
        GetRequiredConfigWrappers().Concat(OptionalConfigs).OfType<IEntityIdSubIdProvider>();

    public bool IsMine(int id) => AllIds.Contains(id);

    /// <summary>
    /// The first component that claims the id describes it, with this key's name passed along. An
    /// id that nobody claims throws.
    /// </summary>
    public IdData GetIdData(int id) => id == _id
        ? new IdData { Key = id, ZoneType = ZoneKey, IdType = IdType.Enum, IdContext = IdContext.EnumConstant, Alias = Name }
        : GetSubIdProviders().FirstOrDefault(provider => provider.IsMine(id))?.GetIdData(id, Name)
            ?? throw new KeyNotFoundException($"Id {id} is not part of ZoneKey {Name}");

    /// <summary>
    /// Any stops at the first component that reports a replacement, so later ones are not asked.
    /// False means that the id was not found here.
    /// </summary>
    public bool ReplaceId(int oldId, int newId)
    {
        if (oldId != _id)
            return GetSubIdProviders().Any(provider => provider.ReplaceId(oldId, newId));
        _id = newId;
        return true;
    }

    public override string ToString() => $"{GetType().Name} {Name} ({Id})";

    /// <summary>One entry for each component, in the order of <see cref="ArchetypeInfo"/>. Empty components are null.</summary>
    protected internal abstract IEnumerable<IZoneKeyConfigWrapper?> GetRequiredConfigWrappers();

    /// <summary>
    /// Marks the asset dirty even if the value is equal. Adding to the list that Assets returns
    /// does not pass through here.
    /// </summary>
    private void Change<T>(ref T stored, T value)
    {
        stored = value;
        RuntimeEditorCode.SetAssetDirty(this);
    }
}

public interface IZoneKeyData
{
    string Name { get; }

    ZoneArchetype Archetype { get; }
}

public interface IConfig;

/// <summary>A key's asset whose archetype requires this record.</summary>
public interface IConfig<out TConfig> : IConfig
{
    TConfig Config { get; }
}

public interface IConfig<in TData, out TConfig> : IConfig<TConfig>
{
    void SetData(TData? data);
}
