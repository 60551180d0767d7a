namespace Com.Tarvosk.Core.Frontend.ObfuscateData;

/// <summary>The storage behind the service.</summary>
public interface INativeWrapper
{
    bool Save(string key, string value);
    string? Load(string key);
    bool Delete(string key);
    bool Contains(string key);
    bool IsUnreadable(string key);
}
