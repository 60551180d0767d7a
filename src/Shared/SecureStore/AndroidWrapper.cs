namespace Com.Tarvosk.Core.Frontend.ObfuscateData;

/// <summary>Forwards everything to the native store, which all callers share.</summary>
public sealed class AndroidWrapper : INativeWrapper
{
    internal const string NativeStore = "com.tarvosk.core.secureprefs.SecurePreferences";

    public bool Save(string key, string value) => NativeBridge.CallStatic<bool>(NativeStore, "save", key, value);

    public string? Load(string key) => NativeBridge.CallStatic<string>(NativeStore, "load", key);

    public bool Delete(string key) => NativeBridge.CallStatic<bool>(NativeStore, "delete", key);

    public bool IsUnreadable(string key) => NativeBridge.CallStatic<bool>(NativeStore, "isUnreadable", key);

    // Whether the key has a text. An empty text doesn't count.
    public bool Contains(string key) => !string.IsNullOrEmpty(Load(key));
}
