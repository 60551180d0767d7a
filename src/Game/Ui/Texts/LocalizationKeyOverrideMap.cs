using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.Ui;

/// <param name="Key">The part of a text's key before the last dot.</param>
public readonly record struct KeyToOverrideKey(string Key, string OverrideKey);

/// <summary>Lets one thing use the texts of another. With an entry from "Barn" to "Shed", the key "Barn.name" shows "Shed.name".</summary>
public sealed class LocalizationKeyOverrideMap(params IEnumerable<KeyToOverrideKey> list) : ConfiguredAsset
{
    private readonly Dictionary<string, string> _map = list.ToDictionary(entry => entry.Key, entry => entry.OverrideKey);

    public LocalizationKeyOverrideMap() : this([])
    {
    }

    public bool Contains(string key) => _map.ContainsKey(key);

    public bool Contains(Key key) => Contains(GameEnum.GetName(key));

    public bool TryGetValue(string key, [NotNullWhen(true)] out string? overrideKey) => _map.TryGetValue(key, out overrideKey);

    public bool TryGetValue(Key key, out Key overrideKey)
    {
        overrideKey = default;
        return TryGetValue(GameEnum.GetName(key), out var name) && GameEnum<Key>.TryParse(name, out overrideKey);
    }

    public IReadOnlyDictionary<string, string> GetAll() => _map;
}
