/*
 * Connects the features of the simulation with each other, so that none has to hold references to
 * the rest. ZoneLogic keeps the locator and asks it for a feature at the moment of use, which lets
 * features depend on each other in circles and be created one after another. Besides the features,
 * it offers the context of the running action, the message hub, the random numbers and the game
 * design. Some properties share one interface but stand for different data, so the property has to
 * be chosen with care. The methods at the end manage the stages that are loaded.
 */
namespace Modules.ZoneSimulation;

/// <summary>Gives actions and features access to all features.</summary>
public interface IZoneLocator
{
    /// <summary>
    /// Null if the simulation was created without a client version, so a rule that compares
    /// versions has to decide what happens then.
    /// </summary>
    Version? ClientVersion { get; }

    /// <summary>The time that all rules use as "now". It can only be read during an action.</summary>
    DateTime GetCurrentActionExecutionTime();

    string GetCurrentZoneActionFeature();
    string GetCurrentFeatureMainType();
    /// <summary>
    /// May be null, because an action doesn't need a sub-type, whereas the two strings above are
    /// declared as never null.
    /// </summary>
    string? GetCurrentFeatureSubType();

    IZoneEntityManager EntityManager { get; }
    /// <summary>
    /// Features publish here after they have changed the state. A message that went out before a
    /// check failed would report something that didn't happen.
    /// </summary>
    IMessageHubService MessageHub { get; }
    /// <summary>
    /// Features that draw here share one sequence. An added, removed or reordered draw in one of
    /// them therefore shifts the numbers that the others get, and the server's repetition no longer
    /// matches. Draws that are only a preview belong inside Peek.
    /// </summary>
    IZoneRandomLogic RandomLogic { get; }
    IZoneGameDesign GameDesign { get; }
    IZoneWeightTableDataProvider WeightTableDataProvider { get; }
    ICharacterStateDataProvider CharacterState { get; }
    IZoneCharacterLevelXpLogic LevelXpLogic { get; }
    IZoneHardCurrencyLogic HardCurrencyLogic { get; }
    IZoneSoftCurrencyLogic SoftCurrencyLogic { get; }
    IZoneLootBrellowLogic LootBrellowLogic { get; }
    IZoneUnlockLogic UnlockLogic { get; }
    IZoneRestrictionLogic RestrictionLogic { get; }
    /// <summary>
    /// To grant several items, call EnsureGrantable with the whole list first and then Add for
    /// each. A refusal in the middle would otherwise leave the earlier items granted.
    /// </summary>
    IZoneItemLogic ItemLogic { get; }
    IZoneStorageLogic StorageLogic { get; }
    IZoneZoneBuildingInventoryLogic BuildingInventoryLogic { get; }
    IZoneNewUnlocksLogic NewUnlocksLogic { get; }
    IZoneLevelLogic LevelLogic { get; }
    /// <summary>
    /// ZoneLogic.CurrentStage asks this at each use and keeps no copy. An operation that switches
    /// stages has to remember the old id beforehand if it still needs it.
    /// </summary>
    IZoneStageLogic StageLogic { get; }
    IZoneRewardOverviewLogic RewardOverviewLogic { get; }
    IZoneNpcHomeLogic NpcHomeLogic { get; }
    IZoneStageChallengeLogic StageChallengeLogic { get; }
    IZoneRecipeLogic RecipeLogic { get; }
    IZoneLocationLogic LocationLogic { get; }
    IZoneGridLogic GridLogic { get; }
    /// <summary>
    /// Skipping a process for currency runs in the order EnsureSkippable, payment, Skip, so that a
    /// process that can't be skipped costs the player nothing.
    /// </summary>
    IZoneProcessLogic ProcessLogic { get; }
    IZoneCollectLogic CollectLogic { get; }
    /// <summary>
    /// This and the next two properties have the same type and the same class behind them. They
    /// differ in the energy key and the player's energy state, but share the record of energy
    /// invested in items.
    /// </summary>
    IZoneEnergyLogic EnergyLogic { get; }
    IZoneEnergyLogic RiftEnergyLogic { get; }
    IZoneEnergyLogic MergeTwoEnergyLogic { get; }
    IZoneProductionBuildingLogic ProductionBuildingLogic { get; }
    IZoneVisualProgressionBuildingLogic VisualProgressionBuildingLogic { get; }
    IZoneProductionQueueLogic ProductionQueueLogic { get; }
    IZoneAutoProductionLogic AutoProductionLogic { get; }
    IZoneConvertZoneTypeLogic ConvertZoneTypeLogic { get; }
    IZoneProductionLogic ProductionLogic { get; }
    IZoneBoostLogic BoostLogic { get; }
    IZoneTypeLogic ZoneTypeLogic { get; }
    IZoneFarmPlotLogic FarmPlotLogic { get; }
    IZoneAnimalLogic AnimalLogic { get; }
    IZoneAnimalFeedLogic AnimalFeedLogic { get; }
    IZoneBuildingLogic BuildingLogic { get; }
    IZoneFragmentLogic FragmentLogic { get; }
    IZoneConstructionLogic ConstructionLogic { get; }
    IZoneBuildModeLogic BuildModeLogic { get; }
    IZoneImpostorLogic ImpostorLogic { get; }
    IZoneMultiCollectableLogic MultiCollectableLogic { get; }
    IZoneCharacterCustomizationLogic CharacterCustomizationLogic { get; }
    IZoneMarketLogic MarketLogic { get; }
    IZonePricingLogic PricingLogic { get; }
    IZonePurchaseHistoryLogic PurchaseHistoryLogic { get; }
    IZoneLoginRewardCalendarLogic LoginRewardCalendarLogic { get; }
    IZoneLoginRewardMilestonesLogic LoginRewardMilestonesLogic { get; }
    IZoneMilestoneRewardsLogic MilestoneRewardsLogic { get; }
    IZoneUnveilLogic UnveilLogic { get; }
    IZoneSkipTimerLogic SkipTimerLogic { get; }
    IZoneOneTimeRewardLogic OneTimeRewardLogic { get; }
    IZoneMultiProductionLogic MultiProductionLogic { get; }
    IZoneNpcGachaLogic NpcGachaLogic { get; }
    IZoneNpcGachaNpcLogic NpcGachaNpcLogic { get; }
    IZoneNpcGachaBoostLogic NpcGachaBoostLogic { get; }
    IZonePitySystemLogic PitySystemLogic { get; }
    IZoneFeaturedGachaPackLogic FeaturedGachaPackLogic { get; }
    /// <summary>
    /// The standard board and the rift board below are two instances of one class, each with its
    /// own orders, slots and configuration. A completed order on one is unknown to the other.
    /// </summary>
    IZoneOrderBoardLogic OrderBoardLogic { get; }
    IZoneOrderBoardLogic RiftOrderBoardLogic { get; }
    IZoneQuestLogic Quests { get; }
    /// <summary>
    /// The same interface that views get from IZoneStageDataProvider. Whatever is added to it
    /// becomes visible to views as well, so changes of state belong in the logic interface below.
    /// </summary>
    IZoneStageMilestonesInfo StageMilestones { get; }
    IZoneStageMilestonesLogic StageMilestonesLogic { get; }
    IZoneEventMilestonesInfo EventMilestones { get; }
    IZoneEventMilestonesLogic EventMilestonesLogic { get; }
    IZoneQuestSystemsLogic QuestSystems { get; }
    IZoneBoatLogic BoatLogic { get; }
    IZoneFriendshipLogic FriendshipLogic { get; }
    IZoneIntDataLogic IntDataLogic { get; }
    IZoneIntDataListLogic IntDataListLogic { get; }
    IZoneConversionBuildingLogic ConversionBuildingLogic { get; }
    IZoneUpdateTaskLogic UpdateTaskLogic { get; }
    IGuildLogic GuildLogic { get; }
    IZoneGiftableTreasureLogic GiftableTreasureLogic { get; }
    IZoneProceduralStageLogic ProceduralStageLogic { get; }
    IZoneRiftLogic RiftLogic { get; }
    IZoneNpcDialogLogic NpcDialogLogic { get; }
    IZoneNpcDialogDataProvider NpcDialog { get; }
    IZoneCollectionInfo Collections { get; }
    IZoneCollectionLogic CollectionsLogic { get; }
    IZoneCinematicLogic CinematicLogic { get; }
    IZoneDialogLogic DialogLogic { get; }
    IZoneCinematicInfo Cinematic { get; }
    IZoneDynamiteLogic DynamiteLogic { get; }
    IZoneRandomLootLogic RandomLootLogic { get; }
    IZoneItemShopLogic ItemShopLogic { get; }
    IZoneResourceFactoryLogic ResourceFactoryLogic { get; }
    IZoneAnimalEncounterLogic AnimalEncounterLogic { get; }
    IZoneMerchantBuildingLogic MerchantBuildingLogic { get; }
    IZoneEventMerchantCategoryOfferLogic EventMerchantCategoryOfferLogic { get; }
    IZoneEventMerchantSpotlightOfferLogic EventMerchantSpotlightOfferLogic { get; }
    IZoneLevelBasedDataLogic LevelBasedDataLogic { get; }
    IZoneCrmRewardLogic CrmRewardLogic { get; }
    IZoneChestEventLogic ChestEventLogic { get; }
    IZoneTimedStageEventLogic TimedStageEventLogic { get; }
    IZoneGoldenPassEventLogic GoldenPassEventLogic { get; }
    IZoneMazeEventLogic MazeEventLogic { get; }
    IZoneMazeEventGoalInfo MazeEventsGoal { get; }
    IZoneEventAchievementInfo EventsAchievement { get; }
    IZoneEventRankingLogic EventRankingLogic { get; }
    IZoneEventEndItemConversionLogic EventEndItemConversionLogic { get; }
    IZoneEventPassEventLogic EventPassEventLogic { get; }
    IZoneTileEventLogic TileEventLogic { get; }
    IZoneMultiStageEventLogic MultiStageEventLogic { get; }
    IZoneEventLogic EventLogic { get; }
    IZoneFeatureFlagsLogic FeatureFlagsLogic { get; }
    IZoneWeatherLogic WeatherLogic { get; }
    IZoneStagePrefabsLogic StagePrefabsLogic { get; }
    IZoneVideoAdsLogic VideoAdsLogic { get; }
    IZoneUpgradeLevelLogic UpgradeLevelLogic { get; }
    IZoneLockableTreasureLogic LockableTreasureLogic { get; }
    IZoneForcedEventEndLogic ForcedEventEndLogic { get; }
    IZoneCompensationLogic CompensationLogic { get; }
    IZoneLimitedProductionBuildingLogic LimitedProductionBuildingLogic { get; }
    IZoneUpgradeableLimitedProductionBuildingLogic UpgradeableLimitedProductionBuildingLogic { get; }
    /// <summary>
    /// Also offered to views by IZoneStageDataProvider, so it has to stay free of operations that
    /// change the state.
    /// </summary>
    IZoneEntityQuery EntityQuery { get; }
    IZoneParentObjectLogic ParentObjectLogic { get; }
    IZoneVideoAdsPlacementLogic VideoAdsPlacementLogic { get; }
    IZoneAffrontReportLogic AffrontReportLogic { get; }
    IZoneWorldPuzzleLogic WorldPuzzleLogic { get; }
    IZoneStageExitLogic StageExitLogic { get; }
    IZoneEnergyConstructionLogic EnergyConstructionLogic { get; }
    IZoneAccountLogic AccountLogic { get; }
    IZoneFriendReferralLogic FriendReferralLogic { get; }
    /// <summary>
    /// The three piggy banks share an interface, but each has a class of its own. The type doesn't
    /// reveal a mix-up between them.
    /// </summary>
    IZonePiggyBankLogic EnergyPiggyBankLogic { get; }
    IZonePiggyBankLogic RiftEnergyPiggyBankLogic { get; }
    IZonePiggyBankLogic DiamondPiggyBankLogic { get; }
    IZoneEndlessSaleLogic EndlessSaleLogic { get; }
    IZoneMarketChallengeLogic MarketChallengeLogic { get; }
    IZoneChestEncounterLogic ChestEncounterLogic { get; }
    /// <summary>
    /// Offers only the info interface, although its name ends like those of the logic properties.
    /// </summary>
    IZoneConditionalRewardInfo ConditionalRewardLogic { get; }
    IZoneMergeTwoLogic MergeTwoLogic { get; }
    IZoneMergeTwoProducerLogic MergeTwoProducerLogic { get; }
    IZoneMergeTwoItemBubbleLogic MergeTwoItemBubbleLogic { get; }
    IZoneMergeTwoCollectableLogic MergeTwoCollectableLogic { get; }
    IZoneMergeTwoTaskLogic MergeTwoTaskLogic { get; }
    IZoneMergeTwoPendingGiftsLogic MergeTwoPendingGiftsLogic { get; }
    IZoneMergeTwoInventoryLogic MergeTwoInventoryLogic { get; }
    IZoneMergeTwoCollectionsLogic MergeTwoCollectionsLogic { get; }
    IZoneStageInventoryLogic StageInventoryLogic { get; }
    IZoneDailyChallengeLogic DailyChallengeLogic { get; }
    IZoneMergeTwoShopLogic MergeTwoShopLogic { get; }

    bool IsStageContainerLoaded(EntityId containerKey);
    /// <summary>
    /// Changes the list of stages, so the rule of ClearCaches below applies: lookups that remember
    /// the old list must not be used afterwards.
    /// </summary>
    void RemoveStageContainer(EntityId stageId);
    void AddProceduralStageConfig(ZoneStageConfig config);

    /// <summary>Must be called after every change to the list of stages.</summary>
    void ClearCaches();
}
