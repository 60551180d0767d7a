/*
 * Presents the registry's zone key data as dictionaries from name to key and back, and as lookups
 * from keys to groups and archetypes. Init creates the views and hands them to GameEnum and
 * ZoneKeyLookUp. Nearly all of them hold no data and query the registry or the store on each call,
 * so new keys show up without a refresh. The exception is the list of keys per archetype, which is
 * kept while the game is playing.
 */
namespace Pallmere.Pipeline;

/// <summary>Live views of the names of keys, which always ask the registry.</summary>
public static partial class DavoEnumMapping
{
    public abstract class BaseCache
    {
        public IEnumerable<string> Names => ZoneKeyAndNames.Select(pair => pair.Name);

        public IEnumerable<Key> ZoneKeys => ZoneKeyAndNames.Select(pair => pair.Key);

        /// <summary>
        /// Each enumeration of the names or keys queries the registry again, so code that needs a
        /// stable list has to copy it.
        /// </summary>
        public IEnumerable<(Key Key, string Name)> ZoneKeyAndNames =>
            Registry.GetAllZoneKeyData().Select(data => (data.ZoneKey, data.Name));

        public int Count => Registry.ZoneKeyCount;
    }

    public sealed class NameToZoneKey : BaseCache, IReadOnlyDictionary<string, Key>
    {
        public IEnumerable<string> Keys => Names;

        public IEnumerable<Key> Values => ZoneKeys;

        public Key this[string name] =>
            TryGetValue(name, out var value) ? value : throw new KeyNotFoundException($"Item of key {name} does not exist");

        public bool ContainsKey(string name) => TryGetValue(name, out _);

        public bool TryGetValue(string name, out Key value)
        {
            var isKnown = Registry.TryGetZoneKeyData(name, out var data);
            value = data.ToZoneKey();
            return isKnown;
        }

        public IEnumerator<KeyValuePair<string, Key>> GetEnumerator() =>
            ZoneKeyAndNames.Select(pair => KeyValuePair.Create(pair.Name, pair.Key)).GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    public sealed class ZoneKeyToName : BaseCache, IReadOnlyDictionary<Key, string>
    {
        public IEnumerable<Key> Keys => ZoneKeys;

        public IEnumerable<string> Values => Names;

        /// <summary>
        /// Find also gives null for an id that belongs to an asset other than a ZoneKeyData, so
        /// such an id counts as a missing key.
        /// </summary>
        public string this[Key key] => Find(key)?.Name ?? throw new KeyNotFoundException($"Key {key} does not exist");

        public bool ContainsKey(Key key) => Find(key) is not null;

        public bool TryGetValue(Key key, [MaybeNullWhen(false)] out string value) => (value = Find(key)?.Name) is not null;

        public IEnumerator<KeyValuePair<Key, string>> GetEnumerator() =>
            ZoneKeyAndNames.Select(pair => KeyValuePair.Create(pair.Key, pair.Name)).GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    public sealed class ZoneKeyToGroup : IZoneKeyToGroupMap
    {
        public bool TryGetGroups(Key key, [NotNullWhen(true)] out List<Group>? groups)
        {
            using var measure = new Measure(nameof(TryGetGroups));
            return (groups = Find(key)?.Groups) is not null;
        }

        public IEnumerable<Key> GetZoneKeys(Group group) => Registry.GetZoneKeyData(group).Select(data => data.ZoneKey);
    }

    public sealed class ZoneKeyToArchetype : IGenericLookUpCache<Key, ZoneArchetype>
    {
        /// <summary>
        /// Belongs to the instance, so the new view that Init creates starts empty.
        /// </summary>
        private readonly Dictionary<ZoneArchetype, List<Key>> _cache = [];

        /// <summary>
        /// Success is judged by the value, so even a key with data is reported as missing if its
        /// archetype is None.
        /// </summary>
        public bool TryGetValue(Key key, out ZoneArchetype value) => (value = Find(key)?.Archetype ?? default) != ZoneArchetype.None;

        /// <summary>
        /// Returns the archetype's keys. A running game doesn't see keys that are added later, because searching the store is too slow.
        /// </summary>
        public IEnumerable<Key> GetKeys(ZoneArchetype value)
        {
            if (!RuntimeEditorCode.IsPlaying)
                return GetKeysInternal(value);
            // The spread runs the search to its end before Add, so a search that throws leaves no
            // entry and the next call tries again. Later calls return the same list object.
            if (!_cache.TryGetValue(value, out var keys))
                _cache.Add(value, keys = [.. GetKeysInternal(value)]);
            return keys;
        }

        public IEnumerable<Key> GetKeysInternal(ZoneArchetype value)
        {
            // As this is an iterator, the search and the error for an archetype without a row come
            // only when the result is enumerated.
            foreach (var data in RuntimeEditorCode.LoadAssets<ZoneKeyData>("t:" + ArchetypeInfo.Map[value].DataType.Name))
                yield return data.ZoneKey;
        }
    }
}
