namespace Modules.Services.LocalPersistence;

/// <summary>
/// Stores small values on the device. Each key begins with the address of the selected server, unless the value belongs to the device.
/// </summary>
public interface ILocalPersistenceService : IBaseService
{
    void Initialize(string prefix);
    bool IsInitialized();

    float GetFloat(string key, float defaultValue, bool usePrefix = true);
    void SetFloat(string key, float value, bool usePrefix = true);
    string GetString(string key, string defaultValue, bool usePrefix = true);
    void SetString(string key, string value, bool usePrefix = true);
    int GetInt(string key, int defaultValue, bool usePrefix = true);
    void SetInt(string key, int value, bool usePrefix = true);
    bool GetBool(string key, bool defaultValue, bool usePrefix = true);
    void SetBool(string key, bool value, bool usePrefix = true);
    void DeleteKey(string key, bool usePrefix = true);
    bool HasKey(string key, bool usePrefix = true);

    /// <summary>Writes all changes to the device at once.</summary>
    void Save();
}
