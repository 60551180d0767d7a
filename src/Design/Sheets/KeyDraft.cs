namespace Pallmere.Design;

/// <summary>A key that has just been declared. Its methods add more to it in the same statement.</summary>
public sealed partial class KeyDraft(ZoneKeyData asset)
{
    private readonly ZoneKeyData _asset = asset;

    public Key Key => _asset.ZoneKey;

    public static implicit operator Key(KeyDraft draft) => draft.Key;

    public KeyDraft In(params Group[] groups)
    {
        _asset.Groups.AddRange(groups.Except(_asset.Groups).ToList());
        Draft.Registry.AddData(_asset.Id, _asset, shouldDirtyCache: true);
        return this;
    }

    /// <summary>Adds a record. The record's key is set automatically.</summary>
    public KeyDraft With<T>(T record) where T : struct, IZoneKeyConfig => Add(Phase.Records, record);

    /// <summary>Adds a record that is replaced if a sheet adds its own. Words use it for their defaults.</summary>
    public KeyDraft WithDefault<T>(T record) where T : struct, IZoneKeyConfig => Add(Phase.Defaults, record);

    public KeyDraft Change<T>(Func<T, T> change) where T : struct, IZoneKeyConfig
    {
        Words.Change(Key, change);
        return this;
    }

    private KeyDraft Add<T>(Phase phase, T record) where T : struct, IZoneKeyConfig
    {
        Draft.Current.Later(phase, () => _asset.AddConfig(record));
        return this;
    }
}
