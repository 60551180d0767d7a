/*
 * Sends loads of keys in the GenerateTexture group to State.TextureGenerationService instead of
 * the provider. The loading methods call TryGetAssetFromTextureGenerationService first and go on
 * with the database when it returns false. The service is optional: without it, registering and
 * unregistering callbacks does nothing.
 */
namespace Game.Services.Asset;

/// <summary>Pictures that the game takes itself instead of loading them.</summary>
public sealed partial class AssetService
{
    /// <summary>
    /// A value of another enum type than Key gives false, whatever its number.
    /// </summary>
    public static bool IsGeneratedAsset<TKeyType>(TKeyType key)
        where TKeyType : struct, Enum =>
        key is Key zoneType && ZoneKeyLookUp.IsInGroup(zoneType, ZoneTypeNames.Group.GenerateTexture);

    /// <summary>
    /// Without a service the comparison is null == false, which is false, so nothing counts as
    /// required.
    /// </summary>
    public bool IsAssetGenerationRequired<TKeyType>(TKeyType key)
        where TKeyType : struct, Enum =>
        IsGeneratedAsset(key) && State.TextureGenerationService?.IsTextureGenerated((Key)(object)key) == false;

    public void RegisterOnTextureGenerationServiceCacheCleared(Action callback) =>
        State.TextureGenerationService?.RegisterCacheClearedCallback(callback);

    public void UnRegisterOnTextureGenerationServiceCacheCleared(Action callback) =>
        State.TextureGenerationService?.UnRegisterCacheClearedCallback(callback);

    public void RegisterUpdateCaptureTaskPriorityCallback(Key zoneType, Func<int, int> callback) =>
        State.TextureGenerationService?.RegisterUpdateCaptureTaskPriorityCallback(zoneType, callback);

    private bool TryGetAssetFromTextureGenerationService<TKeyType, T>(TKeyType key, Action<T?>? onLoaded, IStateChartDoActivity? activity)
        where TKeyType : struct, Enum
        where T : class
    {
        if (State.TextureGenerationService is not { } generator || !IsGeneratedAsset(key))
            return false;

        // The cast goes through object because a type parameter can't be cast to Key directly.
        // IsGeneratedAsset has already shown that it is one.
        var zoneType = (Key)(object)key;
        // T must match exactly. A generated key that is requested as object returns false and is
        // looked up in the database.
        if (typeof(T) == typeof(Texture))
            generator.GetTexture(zoneType, (Action<Texture?>?)(object?)onLoaded, activity);
        else if (typeof(T) == typeof(Sprite))
            generator.GetSprite(zoneType, (Action<Sprite?>?)(object?)onLoaded, activity);
        else
            return false;
        return true;
    }
}
