using Modules.ZoneSimulation.State;

namespace Game.Services.Asset;

/// <summary>Photographs models, so that every thing in the world has its picture on the screen. It owns the pictures.</summary>
public interface ITextureGenerationService : IBaseService
{
    /// <summary>Called at the end of a frame in which all pictures were thrown away.</summary>
    void RegisterCacheClearedCallback(Action callback);

    void UnRegisterCacheClearedCallback(Action callback);

    /// <summary>While the picture waits for its turn, the callback makes its next priority from the current one.</summary>
    void RegisterUpdateCaptureTaskPriorityCallback(Key zoneType, Func<int, int> callback);

    /// <summary>Answers inside the call if the picture is in memory or on disk.</summary>
    void GetSprite(Key zoneType, Action<Sprite?>? onLoadedCallback, IStateChartDoActivity? activity);

    /// <inheritdoc cref="GetSprite"/>
    void GetTexture(Key zoneType, Action<Texture?>? onLoadedCallback, IStateChartDoActivity? activity);

    /// <summary>With its file.</summary>
    void RemoveTexture(Key zoneType);

    /// <inheritdoc cref="RemoveTexture"/>
    void RemoveSprite(Key zoneType);

    void ClearCaches(bool clearLocalTextureFileCache);

    bool IsTextureGenerated(Key zoneType);

    /// <summary>Whoever shows the old picture shows the new one as soon as it is taken.</summary>
    void RegenerateTexture(Key zoneType);

    /// <summary>Nothing is kept, and the next photograph overwrites the result: copy it at once.</summary>
    Task<RenderTarget?> CapturePlayerPortraitWithCustomization(ZonePlayerCustomizationState customization, Key zoneType);

    /// <summary>Of the pictures that wait, the one with the highest is taken first.</summary>
    void SetAssetGenerationPriority(Key zoneType, int priority);
}
