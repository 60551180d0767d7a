using Pallmere.Pipeline;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Game.Server;

/// <summary>Reads the design's documents. One that doesn't exist delivers nothing; the activity ends all the same.</summary>
public sealed class GameDesignCacheManager(IAssetService assetService)
{
    public void LoadGameDesignConfig<T>(
        GameDesign document, Action<T> onConfigLoaded, IStateChartDoActivity? activity, JsonParserType parser) =>
        assetService.LoadAsset<TextAsset, GameDesign>(
            document, AssetCategory.GameDesignData,
            text => Deliver(text, $"{nameof(LoadGameDesignConfig)}[{document}]", parser, useFallback: true, onConfigLoaded), activity);

    public void LoadStageConfig(
        Action<ZoneStageConfig> onConfigLoaded, EntityId stageId, IStateChartDoActivity? activity, JsonParserType parser)
    {
        var measurement = $"{nameof(LoadStageConfig)}[{stageId}]";
        if (ZavirazozAzureduvService.IsEnabled)
        {
            DeliverAuthored(stageId, DavoTransitioningDesignAccess.CreateConfig, measurement, onConfigLoaded, activity);
            return;
        }

        assetService.LoadAsset<TextAsset>(
            stageId, AssetCategory.StageConfig, (text, _) =>
                Deliver(text, measurement, parser, useFallback: false, onConfigLoaded), activity);
    }

    public void LoadStageState(
        EntityId stageId, Action<ZoneStageState> onStateLoaded, IStateChartDoActivity? activity, JsonParserType parser)
    {
        var measurement = $"{nameof(LoadStageState)}[{stageId}]";
        if (ZavirazozAzureduvService.IsEnabled)
        {
            DeliverAuthored(stageId, static id => NewGameData.Instance.Start().GetStage(id)!, measurement, onStateLoaded, activity);
            return;
        }

        assetService.LoadAsset<TextAsset>(
            stageId, AssetCategory.StageState, (text, _) =>
                Deliver(text, measurement, parser, useFallback: false, onStateLoaded), activity);
    }

    private static void DeliverAuthored<T>(
        EntityId stageId, Func<EntityId, T> compute, string measurement, Action<T> onLoaded, IStateChartDoActivity? activity)
    {
        if (IdToDataService.Instance.HasStageMetaData(stageId))
        {
            using var measure = new ProfilingService.ProfilingHandle(measurement);
            onLoaded(compute(stageId));
        }

        activity?.Complete();
    }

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
