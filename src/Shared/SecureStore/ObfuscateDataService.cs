namespace Com.Tarvosk.Core.Frontend.ObfuscateData;

public interface IObfuscateDataService
{
    bool Save(string key, string? value);
    bool TryLoad(string key, [NotNullWhen(true)] out string? value);
    bool Delete(string key);

    /// <summary>Whether there is an entry that the device can't decrypt any more.</summary>
    bool IsUnreadable(string key);
}

/// <summary>Keeps small secrets such as login tokens in the device's protected storage.</summary>
public sealed class ObfuscateDataService : IObfuscateDataService
{
    private INativeWrapper? _nativeWrapper;

    private INativeWrapper Store => _nativeWrapper ??= CreateWrapper();

    public static INativeWrapper CreateWrapper() => new AndroidWrapper();

    public void Initialize() => _ = Store;

    public void Initialize(INativeWrapper wrapper) => _nativeWrapper = wrapper;

    public bool Save(string key, string? value) => value != null && Store.Save(key, value);

    public bool TryLoad(string key, [NotNullWhen(true)] out string? value)
    {
        value = Store.Contains(key) ? Store.Load(key) : null;
        return value != null;
    }

    public bool Delete(string key) => Store.Contains(key) && Store.Delete(key);

    public bool IsUnreadable(string key) => Store.IsUnreadable(key);
}
