namespace Com.Tarvosk.Core.Frontend.ObfuscateData;

/// <summary>Hands everything to the native store, of which there is one for all.</summary>
public sealed class AndroidWrapper : INativeWrapper
{
    internal const string NativeStore = "com.tarvosk.core.secureprefs.SecurePreferences";

    public bool Save(string key, string value) => NativeBridge.CallStatic<bool>(NativeStore, "save", key, value);

    public string? Load(string key) => NativeBridge.CallStatic<string>(NativeStore, "load", key);

    public bool Delete(string key) => NativeBridge.CallStatic<bool>(NativeStore, "delete", key);

    public bool IsUnreadable(string key) => NativeBridge.CallStatic<bool>(NativeStore, "isUnreadable", key);

    // An empty text counts as none.
    public bool Contains(string key) => !string.IsNullOrEmpty(Load(key));
}
