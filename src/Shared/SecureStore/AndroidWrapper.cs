namespace Com.Tarvosk.Core.Frontend.ObfuscateData;

/// <summary>Hands everything to the native store, of which there is one for all.</summary>
public sealed class AndroidWrapper : INativeWrapper
{
    internal const string NativeStore = "com.tarvosk.core.secureprefs.SecurePreferences";

    private static readonly Lazy<INativeObject> SecurePreferences =
        new(() => NativeBridge.Create(NativeStore), LazyThreadSafetyMode.PublicationOnly);

    public bool Save(string key, string value) => SecurePreferences.Value.Call<bool>("save", key, value);

    public string? Load(string key) => SecurePreferences.Value.Call<string>("load", key);

    public bool Delete(string key) => SecurePreferences.Value.Call<bool>("delete", key);

    // An empty text counts as none.
    public bool Contains(string key) => !string.IsNullOrEmpty(Load(key));
}
