namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The rewards for advertisements. If the server has to confirm them, an advertisement is counted at once and rewarded when the server
/// answers.
/// </summary>
public sealed class ZoneVideoAdsPlacementLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneVideoAdsPlacementLogic
{
    private IZoneVideoAdsLogic Ads => Locator.VideoAdsLogic;

    public bool HasVideoAdPlacement(EntityId entityId) => Design.VideoAds.Contains(entityId);

    public bool IsVideoAdsServerConfirmationEnabled() => Locator.FeatureFlagsLogic.IsEnabled(GameFeatureFlags.VIDEO_ADS_S2S_VERIFICATION);

    public bool HasAvailableVideoAd(EntityId videoAdPlacementId, DateTime executionTime) =>
        IsVideoAdsFeatureUnlockedAndEnabled(GetFeature(videoAdPlacementId))
        && Ads.GetTimeToNextPossibleAdWatch(videoAdPlacementId, executionTime) == TimeSpan.Zero;

    public bool IsVideoAdsFeatureUnlockedAndEnabled(Key featureFlagType)
    {
        if (!ZoneKeyLookUp.HasArchetypeType(featureFlagType, ZoneArchetype.FeatureType))
            throw Refusal($"Given type {NameOf(featureFlagType)} is not a {ZoneArchetype.FeatureType}");

        var flags = Locator.FeatureFlagsLogic;
        var isEnabled = flags.IsEnabled(GameFeatureFlags.VIDEO_ADS) && featureFlagType switch
        {
            Key.VideoAdChestFeature or Key.ConversionBuildingVideoAdsFeature or Key.OrderBoardVideoAdsFeature
                or Key.AdCampaignVideoAdFeature => true,
            Key.VideoAdEnergyAlarmFeature => flags.IsEnabled(GameFeatureFlags.VIDEO_ADS_ENERGY_ALARM),
            _ => throw Refusal($"Unsupported video ads feature type {NameOf(featureFlagType)}"),
        };

        return isEnabled && Locator.UnlockLogic.IsFeatureUnlocked(featureFlagType);
    }

    public List<ZoneIntData> GetNextVideoAdWatchRewards(EntityId entity, DateTime executionTime, bool usePeekRandom) =>
        GetNextVideoAdWatchRewards(entity, Ads.GetWatchedAdsInCycle(entity, executionTime), usePeekRandom);

    public IReadOnlyList<ZoneVideoAdRewardInfo> GetAllVideoAdRewardsOfPlacementInCycle(EntityId placementId) =>
        [.. (Design.VideoAdRewards.Get(placementId).CycleRewards ?? [])
            .Select((tier, i) => new ZoneVideoAdRewardInfo(i, tier.Rewards ?? []))];

    public ZoneOrderConfigData GetVideoAdOrderConfig(EntityId entityId, DateTime executionTime) => new()
    {
        OrderId = entityId,
        Reward = GetNextVideoAdWatchRewards(entityId, executionTime, usePeekRandom: true),
        OrderType = ZoneOrderType.VideoAd,
    };

    public bool DoesAdSkipProductionBuildingTimer(EntityId productionBuildingId, EntityId videoAdId)
    {
        if (productionBuildingId.IsInvalid)
            return false;

        var config = FindRewards(videoAdId)
            ?? throw Refusal("Trying to skip production timer via Video Ad, but allowed buildings are not defined in reward config");
        return config.ProductionBuildingTimersAllowedToSkip?.Contains(productionBuildingId) ?? false;
    }

    public void AdStarted(EntityId entityId) => Publish(new ZoneVideoAdStartedEvent(entityId, Ads.GetLastAdWatchedTime(entityId)));

    public void AdErrorOccured(EntityId entityId, int errorCode) =>
        Publish(new ZoneVideoAdErrorOccuredEvent(entityId, errorCode, Ads.GetLastAdWatchedTime(entityId)));

    public void DismissAd(EntityId entityId)
    {
        var lastWatched = Ads.GetLastAdWatchedTime(entityId);
        Ads.ValidateAdPlayAllowed(entityId, Now);
        Ads.AdDismissed(entityId);
        Publish(new ZoneVideoAdChestDismissedEvent(entityId, lastWatched));
    }

    public void AdWatched(EntityId entityId, EntityId productionBuildingId)
    {
        var lastWatched = Ads.GetLastAdWatchedTime(entityId);
        Ads.ValidateAdPlayAllowed(entityId, Now);
        var type = TypeOf(entityId);
        var rewards = GetNextVideoAdWatchRewards(entityId, Now, usePeekRandom: false);

        if (!IsVideoAdsServerConfirmationEnabled())
        {
            var skipsTimer = DoesAdSkipProductionBuildingTimer(productionBuildingId, entityId);
            GrantRewards(rewards);
            if (skipsTimer && Locator.ProductionQueueLogic.HasRunningProduction(productionBuildingId, Now))
                FinishProduction(entityId, productionBuildingId, lastWatched);
        }

        Ads.AdPlayed(entityId);
        ReportWatch(entityId, type, rewards);
        Publish(new ZoneVideoAdWatchedEvent(entityId, rewards, lastWatched));
    }

    public void CreditConfirmedRewards(EntityId entityId, int adsWatchedInCycle)
    {
        if (!IsVideoAdsServerConfirmationEnabled())
            throw Refusal("Trying to credit video AD rewards when server confirmation is disabled");

        var rewards = GetNextVideoAdWatchRewards(entityId, adsWatchedInCycle, usePeekRandom: false);
        GrantRewards(rewards);
        Publish(new ZoneVideoAdWatchConfirmedEvent(rewards));
    }

    /// <summary>Returns the next rewards. After the last tier, that tier is repeated.</summary>
    private List<ZoneIntData> GetNextVideoAdWatchRewards(EntityId entityId, int watchedAdsInCycle, bool usePeekRandom)
    {
        if (watchedAdsInCycle >= Design.VideoAds.Get(entityId).AdCapPerCycle)
            return [];

        var config = FindRewards(entityId) ?? throw Refusal($"No video ad rewards defined for {NameOf(entityId)}");
        var tier = config.CycleRewards[Math.Clamp(watchedAdsInCycle, 0, config.CycleRewards.Count - 1)];
        if (!config.UseRandomRewardList)
            return [.. tier.Rewards ?? []];

        if (!usePeekRandom)
            return [GetRandomRewardFromWeightedList(tier.RandomRewardList ?? [])];

        using (Locator.RandomLogic.Peek())
            return [GetRandomRewardFromWeightedList(tier.RandomRewardList ?? [])];
    }

    private ZoneIntData GetRandomRewardFromWeightedList(List<ZoneWeightedReward> rewards)
    {
        var draw = Locator.RandomLogic.Roll(0, rewards.Sum(reward => reward.Weight));
        foreach (var reward in rewards)
        {
            if (draw < reward.Weight)
                return reward.Value;

            draw -= reward.Weight;
        }

        return ZoneIntData.None;
    }

    private ZoneVideoAdRewardsConfig? FindRewards(EntityId entityId) =>
        Design.VideoAdRewards.TryGet(entityId) is { CycleRewards: [_, ..] } config ? config : null;

    private void GrantRewards(List<ZoneIntData> rewards) => GrantLoot(EntityId.Invalid, rewards.FindAll(x => x != ZoneIntData.None));

    private void FinishProduction(EntityId placement, EntityId building, DateTime lastWatched)
    {
        var production = Locator.ProductionQueueLogic.GetRunningProduction(building, Now);
        var good = Locator.ProductionLogic.GetProductionLoot(production).ZoneType;
        var left = Locator.ProcessLogic.GetTimeUntilProcessFinished(production, Now);
        var savedPrice = GetPriceOfTime(Key.ProductionTime, left).Value;
        Locator.ProductionQueueLogic.SkipTimer(building);
        Publish(new ZoneVideoAdWatchedProductionFinishEvent(placement, building, good, left.GetTotalSeconds(), savedPrice, lastWatched));
    }

    /// <summary>Tells quests about the advertisement. It counts as what it replaces: an order or a conversion.</summary>
    private void ReportWatch(EntityId placement, Key type, List<ZoneIntData> rewards)
    {
        if (type == Key.Orderboard)
        {
            Locator.QuestSystems.ActionPerformed(Key.QuestActionCompleteOrder, Key.None, CurrentStage, placement, 1);
            Locator.UpdateTaskLogic.UpdateTasks(ZoneTaskType.CompleteOrder, Key.Orderboard, 1);
            Locator.CountOrderForMarketChallenge();
        }
        else if (ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.ConversionBuilding))
        {
            Locator.QuestSystems.ActionPerformed(Key.QuestActionConvertItem, type, CurrentStage, placement, rewards.GetFirst().Value);
        }
    }

    private Key GetFeature(EntityId placement) => TypeOf(placement) switch
    {
        Key.Orderboard => Key.OrderBoardVideoAdsFeature,
        var type when ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.ConversionBuilding) => Key.ConversionBuildingVideoAdsFeature,
        Key.VideoAdEnergyAlarm => Key.VideoAdEnergyAlarmFeature,
        Key.PotionWagon => Key.AdCampaignVideoAdFeature,
        Key.VideoAdBalloon => Key.VideoAdChestFeature,
        var type => throw Refusal($"Unsupported zoneType ({(int)type} - {NameOf(type)}) for {NameOf(placement)} "),
    };
}
