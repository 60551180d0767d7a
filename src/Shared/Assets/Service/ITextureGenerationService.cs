namespace Game.Services.Asset;

/// <summary>Photographs models, so that every thing in the world has its picture on the screen.</summary>
public interface ITextureGenerationService : IBaseService
{
    void RegisterCacheClearedCallback(Action callback);
    void UnRegisterCacheClearedCallback(Action callback);
    void RegisterUpdateCaptureTaskPriorityCallback(ZoneTypeNames.Key zoneType, Func<int, int> callback);
    void GetSprite(ZoneTypeNames.Key zoneType, Action<Sprite?>? onLoadedCallback, IStateChartDoActivity? activity);
    void GetTexture(ZoneTypeNames.Key zoneType, Action<Texture?>? onLoadedCallback, IStateChartDoActivity? activity);
    bool IsTextureGenerated(ZoneTypeNames.Key zoneType);
}
