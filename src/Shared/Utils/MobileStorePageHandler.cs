namespace Pallmere.Shared.Utils;

/// <summary>
/// Opens the game's page in the device's store, or else its home page. If neither has an address, its button should be hidden.
/// </summary>
public sealed class MobileStorePageHandler : ConfiguredAsset
{
    public string AndroidStoreUrl { get; set; } = "";
    public string AppStoreUrl { get; set; } = "";
    public string DefaultUrl { get; set; } = "";

    /// <summary>An Android address that contains this text is opened in the system's store instead of a browser.</summary>
    public string PlayStoreUrlIndicator { get; set; } = "";

    public bool HasStorePage => Address != "";

    private string Address => BuildDefineConstants.TargetPlatform switch
    {
        PlatformKind.Android => AndroidStoreUrl,
        PlatformKind.IPhone => AppStoreUrl,
        _ => DefaultUrl,
    };

    public void OpenStorePage()
    {
        if (HasStorePage && !(BuildDefineConstants.TargetPlatform == PlatformKind.Android && TryOpenAndroidStore()))
            Browser.Open(Address);
    }

    private bool TryOpenAndroidStore()
    {
        try
        {
            var intent = NativeBridge.Create("android.content.Intent");
            intent.Call<object>("setAction", NativeBridge.CallStatic<object>("android.content.Intent", "ACTION_VIEW"));
            intent.Call<object>("setData", NativeBridge.CallStatic<object>("android.net.Uri", "parse", AndroidStoreUrl));
            if (PlayStoreUrlIndicator != "" && AndroidStoreUrl.Contains(PlayStoreUrlIndicator, StringComparison.Ordinal))
                intent.Call<object>("setPackage", "com.android.vending");
            NativeBridge.CallStatic<object>(AndroidUtils.ActivityClass, "startActivity", intent);
            return true;
        }
        catch (Exception exception) when (exception is NotSupportedException or MissingMethodException or InvalidOperationException)
        {
            return false;
        }
    }
}
