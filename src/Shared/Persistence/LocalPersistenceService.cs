/*
 * Passes each call on to the preferences, after KeyOf has put the prefix from the state before the
 * key. Initialize must therefore run before any call that uses the prefix, while calls with
 * usePrefix set to false work without it.
 */
namespace Modules.Services.LocalPersistence;

public sealed class LocalPersistenceService : BaseService<LocalPersistenceService.InternalState>, ILocalPersistenceService
{
    /// <summary>
    /// Another call replaces the prefix, and the same key then names a different entry. Entries
    /// under the earlier prefix aren't moved.
    /// </summary>
    public void Initialize(string prefix) => State.Prefix = prefix;

    public bool IsInitialized() => State.Prefix != null;

    public float GetFloat(string key, float defaultValue, bool usePrefix = true) =>
        Preferences.GetFloat(KeyOf(key, usePrefix), defaultValue);

    public void SetFloat(string key, float value, bool usePrefix = true) => Preferences.SetFloat(KeyOf(key, usePrefix), value);

    public string GetString(string key, string defaultValue, bool usePrefix = true) =>
        Preferences.GetString(KeyOf(key, usePrefix), defaultValue);

    public void SetString(string key, string value, bool usePrefix = true) => Preferences.SetString(KeyOf(key, usePrefix), value);

    public int GetInt(string key, int defaultValue, bool usePrefix = true) => Preferences.GetInt(KeyOf(key, usePrefix), defaultValue);

    public void SetInt(string key, int value, bool usePrefix = true) => Preferences.SetInt(KeyOf(key, usePrefix), value);

    /// <summary>
    /// Booleans are stored as 1 and 0. Any number other than 1 reads as false.
    /// </summary>
    public bool GetBool(string key, bool defaultValue, bool usePrefix = true) => GetInt(key, defaultValue ? 1 : 0, usePrefix) == 1;

    public void SetBool(string key, bool value, bool usePrefix = true) => SetInt(key, value ? 1 : 0, usePrefix);

    public void DeleteKey(string key, bool usePrefix = true) => Preferences.Delete(KeyOf(key, usePrefix));

    public bool HasKey(string key, bool usePrefix = true) => Preferences.Has(KeyOf(key, usePrefix));

    public void Save() => Preferences.Save();

    /// <summary>
    /// Adds no separator: the prefix "a/" and the key "b" give "a/b". An empty prefix is accepted,
    /// but null throws.
    /// </summary>
    private string KeyOf(string key, bool usePrefix) => usePrefix
        ? (State.Prefix ?? throw new InvalidOperationException("LocalPersistence prefix is not set")) + key
        : key;

    public sealed class InternalState : IServiceData
    {
        internal string? Prefix { get; set; }
    }
}
