using System.Runtime.CompilerServices;
using Pallmere.Engine.Assets;

namespace Pallmere.Design;

/// <summary>
/// The words with which sheets are written. These general ones accept any record, and each feature adds shorter ones in its folder.
/// </summary>
public static partial class Words
{
    private static IIdToDataService Registry => Draft.Registry;

    /// <summary>
    /// Returns the key with the name, which by default is the name of the field. If the code already has such a key, its number is used.
    /// </summary>
    public static Key NewKey([CallerMemberName] string name = "") =>
        Enum.IsDefined(typeof(Key), name) ? Enum.Parse<Key>(name) : (Key)DesignIds.Of(name).Key;

    /// <summary>
    /// Declares a key. Every key is declared once, and must then get all components of its archetype (see <see cref="ArchetypeInfo"/>).
    /// </summary>
    public static KeyDraft Declare(Key key, ZoneArchetype archetype, params Group[] groups)
    {
        var name = DesignIds.NameOf(key);
        Draft.Current.Claim(name, new EntityId((int)key));
        var asset = Draft.Create((ZoneKeyData)Activator.CreateInstance(ArchetypeInfo.Map[archetype].DataType)!, "Keys", name);
        asset.Id = (int)key;
        Draft.Current.Later(Phase.Objects, () =>
        {
            if (asset.MissingComponents.Any())
                throw new DesignException($"{name} ({archetype}) has no {string.Join(", ", asset.MissingComponents.Select(x => x.Name))}.");
            Placeholders.AddIfMissing(asset);
        });
        return new KeyDraft(asset).In(groups);
    }

    public static void Declare(IEnumerable<Key> keys, ZoneArchetype archetype, params Group[] groups)
    {
        foreach (var key in keys)
            Declare(key, archetype, groups);
    }

    /// <summary>Returns the keys in the code whose names match.</summary>
    public static IEnumerable<Key> KeysNamed(Func<string, bool> matches) => Enum.GetNames<Key>().Where(matches).Select(Enum.Parse<Key>);

    /// <summary>Adds a record for a key of any sheet. It replaces the record that a word has created for the key.</summary>
    public static void Add<T>(T record) where T : struct, IZoneKeyConfig =>
        Draft.Current.Later(Phase.Records, () => AssetOf(record.KeyId).AddConfig(record));

    /// <summary>
    /// Changes the key's records of that type, for example <c>Change(Bakery, (ZoneFootprintConfig x) => x with { CanBeMoved = false })</c>.
    /// </summary>
    public static void Change<T>(Key key, Func<T, T> change) where T : struct, IZoneKeyConfig => Draft.Current.Later(Phase.Changes, () =>
    {
        var asset = AssetOf(key);
        var records = asset.GetConfigs<T>().ToList();
        if (records.Count == 0)
            throw new DesignException($"{asset.Name} has no {typeof(T).Name} to change.");
        records.ForEach(record => asset.RemoveConfig(record));
        records.ForEach(record => asset.AddConfig(change(record)));
    });

    /// <summary>
    /// Runs a step when the records of all sheets have been added and changed. The step can read them with <see cref="RecordsOf{T}()"/>.
    /// </summary>
    public static void Derive(Action step) => Draft.Current.Later(Phase.Derived, step);

    public static List<T> RecordsOf<T>() where T : IZoneKeyConfig => [.. Registry.GetZoneKeyConfigs<T>()];

    public static List<T> RecordsOf<T>(Key key) where T : IZoneKeyConfig => [.. AssetOf(key).GetConfigs<T>()];

    public static void Add(ZonePlayerLevelConfig row) => Draft.Current.Later(Phase.Records, () => ListConfigs.OpenPlayerLevels().Add(row));

    /// <summary>Adds a row. The rules read the rows in the order in which they were added.</summary>
    public static void Add(ZoneSkipTimeConfig row) => Draft.Current.Later(Phase.Records, () => ListConfigs.OpenSkipTimes().Add(row));

    public static void Add(ZoneWeightTableConfig table) =>
        Draft.Current.Later(Phase.Records, () => ListConfigs.OpenWeightTables().Add(table));

    /// <summary>
    /// Sets a record that exists only once in the game. Only one sheet can set it, and without that it has its default values.
    /// </summary>
    public static void Set<T>(T standalone)
    {
        Draft.Current.Claim(typeof(T).Name);
        Draft.Current.Later(Phase.Records, () => SetNow(standalone));
    }

    public static void SetDefault<T>(T standalone) => Draft.Current.Later(Phase.Defaults, () => SetNow(standalone));

    /// <summary>Creates an id without an asset, for example for a process, an offer or an order to which others refer.</summary>
    public static EntityId NewId(string path) => Draft.Current.Claim(path);

    /// <summary>Returns the id of what any sheet declares with that path.</summary>
    public static EntityId IdOf(string path)
    {
        var id = DesignIds.Of(path);
        Draft.Current.Require(id.Key);
        return id;
    }

    /// <summary>
    /// Declares something that has records, but no key and no place on a map, such as an event, a task or an animal that can be bought.
    /// </summary>
    /// <param name="id">The id, if it is used in code.</param>
    public static EntityId Entity(string name, EntityId id = default) => Entity<GenericEntityConfigData>(name, id);

    /// <summary>
    /// Declares an entity of a certain type, such as <see cref="LevelBasedAmountEntityConfigData"/>, because the field that refers to it
    /// needs that type.
    /// </summary>
    public static EntityId Entity<TData>(string name, EntityId id = default) where TData : EntityConfigData, new()
    {
        id = Draft.Current.Claim(name, id);
        var asset = Draft.Create(new TData(), "Entities", name.Replace('/', ' '));
        asset.SetId(id.Key);
        Registry.AddData(id.Key, asset, shouldDirtyCache: true);
        return id;
    }

    /// <summary>Adds a record to an entity, a stage or an object on a map.</summary>
    public static void AddToEntity<T>(T record) where T : IEntityConfig => Draft.Current.Later(Phase.Entities, () =>
    {
        var id = record.KeyId.Key;
        if (Registry.TryGetData(id, out var asset))
        {
            ((IEntityConfigData)asset!).AddConfig(record);
            return;
        }

        var stage = RuntimeEditorCode.LoadAllAssetsOfType<DavoStageData>().FirstOrDefault(stage => stage.IsMine(id))
            ?? throw Draft.Undeclared(id);
        if (stage.WorldObjConfigs.Find(placed => placed.Id == id) is not { } configs)
            stage.WorldObjConfigs.Add(configs = new WorldObjectConfigs(id));
        configs.AddConfig(record);
    });

    /// <summary>
    /// Adds a final step to the creation of the new game. It runs as an action on 1 January 2000, so everything that it starts is finished
    /// when the player begins.
    /// </summary>
    public static void InNewGame(Action<IZoneLocator> step)
    {
        var place = Draft.Current.Here;
        NewGameData.Instance.LastSteps.Add(game =>
        {
            using var errors = new ErrorTrap();
            errors.Run(place, () => step(game));
        });
    }

    internal static ZoneKeyData AssetOf(Key key) =>
        Registry.TryGetData((int)key, out var asset) ? (ZoneKeyData)asset! : throw Draft.Undeclared((int)key);

    private static void SetNow<T>(T standalone)
    {
        var type = TypeConversions.ConfigToWrapper[typeof(T)];
        var asset = RuntimeEditorCode.LoadAssets<ConfiguredAsset>("t:" + type.Name).FirstOrDefault()
            ?? Draft.Create((ConfiguredAsset)Activator.CreateInstance(type)!, "Standalone", typeof(T).Name);
        ((IStandaloneWrapper<T>)asset).SetValue(standalone, Registry);
    }
}
