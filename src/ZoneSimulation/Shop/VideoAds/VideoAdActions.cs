namespace Modules.ZoneSimulation.Actions.VideoAds;

public struct ZoneGenerateNewAdWatchIdAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.VideoAds;
    public readonly string FeatureSubType => "generate_ad_watch_id";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.VideoAdsLogic.GenerateNewAdWatchId();
}

public struct ZoneVideoAdStartedAction : ISinglePlayerAction
{
    public required EntityId EntityId;
    public required string AdPlacement;
    public required string AdProvider;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.VideoAds;
    public readonly string FeatureSubType => AdPlacement;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.VideoAdsPlacementLogic.AdStarted(EntityId);
}

public struct ZoneVideoAdDismissedAction : ISinglePlayerAction
{
    public required EntityId EntityId;
    public required string AdPlacement;
    public required string AdProvider;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.VideoAds;
    public readonly string FeatureSubType => AdPlacement;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.VideoAdsPlacementLogic.DismissAd(EntityId);
}

public struct ZoneVideoAdErrorAction : ISinglePlayerAction
{
    public required EntityId EntityId;
    public required int ErrorCode;
    public required string AdPlacement;
    public required string AdProvider;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.VideoAds;
    public readonly string FeatureSubType => AdPlacement;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.VideoAdsPlacementLogic.AdErrorOccured(EntityId, ErrorCode);
}

public struct ZoneVideoAdWatchedAction : ISinglePlayerAction
{
    public required EntityId EntityId;
    public required string AdPlacement;
    public required string AdProvider;
    public required EntityId ProductionBuildingId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.VideoAds;
    public readonly string FeatureSubType => AdPlacement;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.VideoAdsPlacementLogic.AdWatched(EntityId, ProductionBuildingId);
}

public class ZoneVideoAdWatchConfirmedAction : IMultiplayerAction
{
    public required int AdsWatchedInCycle;
    public required int EntityIdKey;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.VideoAds;
    public string FeatureSubType => "video_ad_watch_confirmed";

    public void ExecuteOn(IZoneLocator locator) =>
        locator.VideoAdsPlacementLogic.CreditConfirmedRewards(new EntityId(EntityIdKey), AdsWatchedInCycle);
}
