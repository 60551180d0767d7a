using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Game.Server;

/// <summary>Reads the design's documents. One that doesn't exist delivers nothing; the activity ends all the same.</summary>
public sealed class GameDesignCacheManager(IAssetService assetService)
{
    public void LoadGameDesignConfig<T>(GameDesign document, Action<T> onConfigLoaded, IStateChartDoActivity? activity, JsonParserType parser) =>
        assetService.LoadAsset<TextAsset, GameDesign>(
            document, AssetCategory.GameDesignData,
            text => Deliver(text, $"{nameof(LoadGameDesignConfig)}[{document}]", parser, useFallback: true, onConfigLoaded), activity);

    public void LoadStageConfig(Action<ZoneStageConfig> onConfigLoaded, EntityId stageId, IStateChartDoActivity? activity, JsonParserType parser) =>
        assetService.LoadAsset<TextAsset>(
            stageId, AssetCategory.StageConfig,
            (text, _) => Deliver(text, $"{nameof(LoadStageConfig)}[{stageId}]", parser, useFallback: false, onConfigLoaded), activity);

    public void LoadStageState(EntityId stageId, Action<ZoneStageState> onStateLoaded, IStateChartDoActivity? activity, JsonParserType parser) =>
        assetService.LoadAsset<TextAsset>(
            stageId, AssetCategory.StageState,
            (text, _) => Deliver(text, $"{nameof(LoadStageState)}[{stageId}]", parser, useFallback: false, onStateLoaded), activity);

    private static void Deliver<T>(TextAsset? document, string measurement, JsonParserType parser, bool useFallback, Action<T> onLoaded)
    {
        if (document == null)
            return;
        T record;
        using (new ProfilingService.ProfilingHandle(measurement))
            record = DeserializeObject<T>(document.Text, parser, useFallback)!;
        onLoaded(record);
    }
}
