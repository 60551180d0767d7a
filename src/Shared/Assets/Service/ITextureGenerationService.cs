using Modules.ZoneSimulation.State;

namespace Game.Services.Asset;

/// <summary>
/// Takes pictures of models, so that everything in the world has a picture for the screens. The service owns the pictures.
/// </summary>
public interface ITextureGenerationService : IBaseService
{
    /// <summary>The callback is called at the end of a frame in which all pictures were deleted.</summary>
    void RegisterCacheClearedCallback(Action callback);

    void UnRegisterCacheClearedCallback(Action callback);

    /// <summary>While the picture is waiting to be taken, the callback gets its priority and returns the new one.</summary>
    void RegisterUpdateCaptureTaskPriorityCallback(Key zoneType, Func<int, int> callback);

    /// <summary>Calls back before it returns if the picture is in memory or on disk.</summary>
    void GetSprite(Key zoneType, Action<Sprite?>? onLoadedCallback, IStateChartDoActivity? activity);

    /// <inheritdoc cref="GetSprite"/>
    void GetTexture(Key zoneType, Action<Texture?>? onLoadedCallback, IStateChartDoActivity? activity);

    /// <summary>Deletes the picture and its file.</summary>
    void RemoveTexture(Key zoneType);

    /// <inheritdoc cref="RemoveTexture"/>
    void RemoveSprite(Key zoneType);

    void ClearCaches(bool clearLocalTextureFileCache);

    bool IsTextureGenerated(Key zoneType);

    /// <summary>Takes the picture again. Screens that show the old one change to the new one by themselves.</summary>
    void RegenerateTexture(Key zoneType);

    /// <summary>Takes a picture that isn't kept. The next picture overwrites it, so it has to be copied at once.</summary>
    Task<RenderTarget?> CapturePlayerPortraitWithCustomization(ZonePlayerCustomizationState customization, Key zoneType);

    /// <summary>Sets the priority of a picture that is waiting. The highest one is taken first.</summary>
    void SetAssetGenerationPriority(Key zoneType, int priority);
}
