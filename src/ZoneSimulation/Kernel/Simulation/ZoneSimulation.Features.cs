/*
 * Gives an action, which receives this simulation in ExecuteOn, its access to the feature objects.
 * The stored properties have no setter, so they are assigned during construction and keep the same
 * object from then on. Many have a partner that returns that same object under another interface;
 * it is computed at each read and has no storage of its own. The conversion is implicit, so the
 * stored interface has to be the partner's interface or derive from it. A new feature needs its
 * stored property assigned in construction, and its partner then works without further setup.
 */
namespace Modules.ZoneSimulation;

/// <summary>The properties by which actions and views use the features.</summary>
public sealed partial class ZoneSimulation
{
    /// <summary>
    /// Has no partner under a narrower interface, so callers that only read entities through this
    /// property also receive the full manager interface.
    /// </summary>
    public IZoneEntityManager EntityManager { get; }
    /// <summary>
    /// The int data and int data list features are two separate references, and neither has a
    /// partner property. Code that needs one must not expect the other to stand in for it.
    /// </summary>
    public IZoneIntDataLogic IntDataLogic { get; }
    public IZoneIntDataListLogic IntDataListLogic { get; }
    /// <summary>
    /// Stored directly under a data provider interface. There is no logic property beside it to
    /// forward to, so this one needs its own assignment.
    /// </summary>
    public IZoneWeightTableDataProvider WeightTableDataProvider { get; }
    /// <summary>
    /// ExecuteZoneAction saves this object's internal state before an action, copies it to the
    /// player after success and puts it back after an exception. Actions must take their random
    /// numbers from here, because draws from any other generator would be neither stored nor
    /// undone.
    /// </summary>
    public IZoneRandomLogic RandomLogic { get; }
    /// <summary>
    /// Shares its state with RandomLogic, being the same object, so a restore after a failed action
    /// also affects code that holds only this view.
    /// </summary>
    public IZoneRandomDataProvider Random => RandomLogic;
    /// <summary>
    /// Like the weight tables, this is stored under its provider interface, without a logic
    /// property that forwards to it.
    /// </summary>
    public ICharacterStateDataProvider CharacterState { get; }
    public IZoneCharacterLevelXpLogic LevelXpLogic { get; }
    /// <summary>
    /// Shows the usual pairing: if LevelXpLogic holds object A, this returns A too, so a change
    /// made through the logic is visible here at once and nothing has to be synchronised.
    /// </summary>
    public IZoneCharacterLevelXpDataProvider LevelXp => LevelXpLogic;
    /// <summary>
    /// Hard and soft currency each have an interface of their own. The energy features further down
    /// share one interface and are told apart only by the property name.
    /// </summary>
    public IZoneHardCurrencyLogic HardCurrencyLogic { get; }
    public IZoneHardCurrencyDataProvider HardCurrency => HardCurrencyLogic;
    public IZoneSoftCurrencyLogic SoftCurrencyLogic { get; }
    public IZoneSoftCurrencyDataProvider SoftCurrency => SoftCurrencyLogic;
    public IZoneItemLogic ItemLogic { get; }
    public IZoneItemDataProvider Items => ItemLogic;
    public IZoneLootBrellowLogic LootBrellowLogic { get; }
    public IZoneLootBrellowInfo LootBrellow => LootBrellowLogic;
    public IZoneUnlockLogic UnlockLogic { get; }
    public IZoneUnlockDataProvider Unlocks => UnlockLogic;
    public IZoneMarketLogic MarketLogic { get; }
    public IZoneMarketDataProvider Market => MarketLogic;
    /// <summary>
    /// The normal and the rift order board have the same interface type. The compiler therefore
    /// can't notice when the two are swapped, whether in the constructor's assignments or in an
    /// action that picks the wrong one.
    /// </summary>
    public IZoneOrderBoardLogic OrderBoardLogic { get; }
    public IZoneOrderBoardInfo OrderBoard => OrderBoardLogic;
    public IZoneOrderBoardLogic RiftOrderBoardLogic { get; }
    /// <summary>
    /// Has to forward to RiftOrderBoardLogic. Returning OrderBoardLogic would compile just as well,
    /// and views of the rift board would then read the other property's object.
    /// </summary>
    public IZoneOrderBoardInfo RiftOrderBoard => RiftOrderBoardLogic;
    public IZoneStorageLogic StorageLogic { get; }
    public IZoneStorageDataProvider Storage => StorageLogic;
    /// <summary>
    /// The doubled "Zone" belongs to the interface name, while the partner's interface has it once.
    /// Search for both spellings when changing this feature.
    /// </summary>
    public IZoneZoneBuildingInventoryLogic BuildingInventoryLogic { get; }
    public IZoneBuildingInventoryDataProvider BuildingInventory => BuildingInventoryLogic;
    public IZoneNewUnlocksLogic NewUnlocksLogic { get; }
    public IZoneNewUnlocksDataProvider NewUnlocks => NewUnlocksLogic;
    public IZoneLevelLogic LevelLogic { get; }
    public IZoneLevelDataProvider LevelData => LevelLogic;
    public IZoneStageLogic StageLogic { get; }
    public IZoneStageInfo Stage => StageLogic;
    public IZoneRewardOverviewLogic RewardOverviewLogic { get; }
    public IZoneRewardOverviewInfo RewardOverview => RewardOverviewLogic;
    public IZoneLocationLogic LocationLogic { get; }
    public IZoneLocationInfo Location => LocationLogic;
    public IZoneParentObjectLogic ParentObjectLogic { get; }
    public IZoneParentObjectInfo ParentObject => ParentObjectLogic;
    public IZoneStageChallengeLogic StageChallengeLogic { get; }
    public IZoneStageChallengeInfo StageChallenge => StageChallengeLogic;
    public IZoneCharacterCustomizationLogic CharacterCustomizationLogic { get; }
    public IZoneCharacterCustomizationDataProvider Customization => CharacterCustomizationLogic;
    public IZoneConstructionLogic ConstructionLogic { get; }
    public IZoneConstructionDataProvider Construction => ConstructionLogic;
    public IZoneBuildModeLogic BuildModeLogic { get; }
    public IZoneBuildModeInfo BuildMode => BuildModeLogic;
    public IZoneCollectLogic CollectLogic { get; }
    public IZoneCollectInfo Collect => CollectLogic;
    public IZoneProcessLogic ProcessLogic { get; }
    public IZoneProcessDataProvider Process => ProcessLogic;
    public IZoneProductionLogic ProductionLogic { get; }
    public IZoneProductionDataProvider Production => ProductionLogic;
    public IZoneConvertZoneTypeLogic ConvertZoneTypeLogic { get; }
    /// <summary>
    /// Partner names follow no single pattern: some drop the suffix, some keep "Info" as here, and
    /// some are plurals such as ChestEvents. Go by the type and the forwarding target when looking
    /// for one.
    /// </summary>
    public IZoneConvertZoneTypeInfo ConvertZoneTypeInfo => ConvertZoneTypeLogic;
    public IZoneImpostorLogic ImpostorLogic { get; }
    public IZoneImpostorInfo ImpostorInfo => ImpostorLogic;
    /// <summary>
    /// Forwards to a property declared near the end of the class. The order of declaration doesn't
    /// matter, because the body runs when the property is read and not during construction.
    /// </summary>
    public IZoneMultiCollectableInfo MultiCollectableInfo => MultiCollectableLogic;
    public IZoneBoostLogic BoostLogic { get; }
    /// <summary>
    /// The interface name really begins with two capital I's, so a search for the single-I spelling
    /// as a whole word misses it.
    /// </summary>
    public IIZoneBoostInfo Boost => BoostLogic;
    public IZoneBoatLogic BoatLogic { get; }
    public IZoneBoatInfo Boat => BoatLogic;
    public IZoneFriendshipLogic FriendshipLogic { get; }
    public IZoneFriendshipDataProvider Friendship => FriendshipLogic;
    public IZoneProductionBuildingLogic ProductionBuildingLogic { get; }
    public IZoneProductionBuildingDataProvider ProductionBuilding => ProductionBuildingLogic;
    public IZoneProductionQueueLogic ProductionQueueLogic { get; }
    public IZoneProductionQueueInfo ProductionQueue => ProductionQueueLogic;
    public IZoneRecipeLogic RecipeLogic { get; }
    public IZoneRecipeInfo Recipe => RecipeLogic;
    /// <summary>
    /// Assigned separately from EntityManager and not derived from it, so replacing the manager
    /// during construction doesn't change what this returns.
    /// </summary>
    public IZoneEntityQuery EntityQuery { get; }
    public IZoneAutoProductionLogic AutoProductionLogic { get; }
    public IZoneAutoProductionDataProvider AutoProduction => AutoProductionLogic;
    public IZoneMerchantBuildingLogic MerchantBuildingLogic { get; }
    public IZoneMerchantBuildingDataProvider MerchantBuilding => MerchantBuildingLogic;
    /// <summary>
    /// LevelLogic, LevelXpLogic, UpgradeLevelLogic and this one have similar names but different
    /// interfaces and separate references. Check the type before using one in place of another.
    /// </summary>
    public IZoneLevelBasedDataLogic LevelBasedDataLogic { get; }
    public IZoneLevelBasedDataInfo LevelBasedDataInfo => LevelBasedDataLogic;
    public IZoneResourceFactoryLogic ResourceFactoryLogic { get; }
    public IZoneResourceFactoryLogicInfo ResourceFactory => ResourceFactoryLogic;
    public IZoneTypeLogic ZoneTypeLogic { get; }
    public IZoneTypeDataProvider ZoneType => ZoneTypeLogic;
    public IZoneFarmPlotLogic FarmPlotLogic { get; }
    public IZoneFarmPlotDataProvider FarmPlot => FarmPlotLogic;
    public IZoneAnimalLogic AnimalLogic { get; }
    public IZoneAnimalDataProvider Animal => AnimalLogic;
    public IZoneAnimalFeedLogic AnimalFeedLogic { get; }
    public IZoneAnimalFeedInfo AnimalFeed => AnimalFeedLogic;
    public IZonePurchaseHistoryLogic PurchaseHistoryLogic { get; }
    public IZonePurchaseHistoryDataProvider PurchaseHistory => PurchaseHistoryLogic;
    /// <summary>
    /// ExecuteZoneAction calls PrepareCaches on this object before it runs an action, so it must be
    /// assigned before the first action. If that call throws, the action fails before its own
    /// ExecuteOn has started.
    /// </summary>
    public IZoneUnveilLogic UnveilLogic { get; }
    public IZoneUnveilInfo UnveilInfo => UnveilLogic;
    public IZoneGridLogic GridLogic { get; }
    public IZoneGridDataProvider Grid => GridLogic;
    public IZoneSkipTimerLogic SkipTimerLogic { get; }
    public IZoneSkipTimerInfo SkipTimerInfo => SkipTimerLogic;
    public IZoneProceduralStageLogic ProceduralStageLogic { get; }
    /// <summary>
    /// Has the same type as ProceduralStageLogic and so narrows nothing: a caller that takes this
    /// property can use each member of the logic interface.
    /// </summary>
    public IZoneProceduralStageLogic ProceduralStage => ProceduralStageLogic;
    public IZoneRiftLogic RiftLogic { get; }
    public IZoneRiftInfo RiftInfo => RiftLogic;
    public IZoneOneTimeRewardLogic OneTimeRewardLogic { get; }
    public IZoneOneTimeRewardInfo OneTimeRewards => OneTimeRewardLogic;
    public IZonePricingLogic PricingLogic { get; }
    public IZonePricingDataProvider Pricing => PricingLogic;
    public IZoneRestrictionLogic RestrictionLogic { get; }
    public IZoneRestrictionDataProvider Restrictions => RestrictionLogic;
    public IZoneBuildingLogic BuildingLogic { get; }
    public IZoneBuildingDataProvider Building => BuildingLogic;
    public IZoneFragmentLogic FragmentLogic { get; }
    public IZoneFragmentInfo FragmentInfo => FragmentLogic;
    public IZoneNpcGachaLogic NpcGachaLogic { get; }
    public IZoneNpcGachaInfo NpcGachaInfo => NpcGachaLogic;
    public IZoneFeaturedGachaPackLogic FeaturedGachaPackLogic { get; }
    public IZoneFeaturedGachaPackInfo FeaturedGachaPackInfo => FeaturedGachaPackLogic;
    public IZoneNpcGachaNpcLogic NpcGachaNpcLogic { get; }
    public IZoneNpcGachaNpcInfo NpcGachaNpcInfo => NpcGachaNpcLogic;
    public IZoneNpcGachaBoostLogic NpcGachaBoostLogic { get; }
    public IZoneNpcGachaBoostInfo NpcGachaBoost => NpcGachaBoostLogic;
    public IZonePitySystemLogic PitySystemLogic { get; }
    public IZonePitySystemInfo PitySystemInfo => PitySystemLogic;
    public IZoneNpcDialogLogic NpcDialogLogic { get; }
    public IZoneNpcDialogDataProvider NpcDialog => NpcDialogLogic;
    /// <summary>
    /// The normal, rift and merge-two energies share one logic interface and one provider
    /// interface. Code written against these types works with any of the three, so the property
    /// chosen by the caller alone decides which energy is read or changed.
    /// </summary>
    public IZoneEnergyLogic EnergyLogic { get; }
    public IZoneEnergyProvider Energy => EnergyLogic;
    public IZoneEnergyLogic RiftEnergyLogic { get; }
    /// <summary>
    /// A helper that takes an IZoneEnergyProvider accepts this as readily as Energy or
    /// MergeTwoEnergy. Passing the wrong one gives no compile error, only the values of another
    /// energy.
    /// </summary>
    public IZoneEnergyProvider RiftEnergy => RiftEnergyLogic;
    public IZoneEnergyLogic MergeTwoEnergyLogic { get; }
    public IZoneEnergyProvider MergeTwoEnergy => MergeTwoEnergyLogic;
    public IZoneCollectionLogic CollectionsLogic { get; }
    public IZoneCollectionInfo Collections => CollectionsLogic;
    public IZoneCinematicLogic CinematicLogic { get; }
    public IZoneCinematicInfo Cinematic => CinematicLogic;
    public IZoneDialogLogic DialogLogic { get; }
    public IZoneDialogInfo Dialog => DialogLogic;
    public IZoneConversionBuildingLogic ConversionBuildingLogic { get; }
    public IZoneConversionBuildingDataProvider ConversionBuildings => ConversionBuildingLogic;
    /// <summary>
    /// Has no partner property, so code that only queries flags uses the logic interface as well.
    /// </summary>
    public IZoneFeatureFlagsLogic FeatureFlagsLogic { get; }
    /// <summary>
    /// Holds the logic itself although the name lacks the suffix; the view is QuestsInfo. Elsewhere
    /// a plain plural such as Items is the view, so don't infer from the name which of the two you
    /// hold.
    /// </summary>
    public IZoneQuestLogic Quests { get; }
    public IZoneQuestsInfo QuestsInfo => Quests;
    public IZoneStageMilestonesLogic StageMilestonesLogic { get; }
    public IZoneStageMilestonesInfo StageMilestones => StageMilestonesLogic;
    public IZoneEventMilestonesLogic EventMilestonesLogic { get; }
    public IZoneEventMilestonesInfo EventMilestones => EventMilestonesLogic;
    /// <summary>
    /// Follows the naming of Quests: this is the stored logic, and QuestSystemsInfo forwards to it.
    /// It is a separate reference from Quests, with its own interface.
    /// </summary>
    public IZoneQuestSystemsLogic QuestSystems { get; }
    public IZoneQuestSystemsInfo QuestSystemsInfo => QuestSystems;
    public IZoneDynamiteLogic DynamiteLogic { get; }
    public IZoneDynamiteInfo DynamiteInfo => DynamiteLogic;
    public IZoneRandomLootLogic RandomLootLogic { get; }
    public IZoneRandomLootInfo RandomLoot => RandomLootLogic;
    public IZoneItemShopLogic ItemShopLogic { get; }
    public IZoneItemShopInfo ItemShop => ItemShopLogic;
    public IZoneAnimalEncounterLogic AnimalEncounterLogic { get; }
    public IZoneAnimalEncounterDataProvider AnimalEncounter => AnimalEncounterLogic;
    /// <summary>
    /// The interface has no "Zone" in its name, and there is no partner property for reading only.
    /// </summary>
    public IGuildLogic GuildLogic { get; }
    public IZoneNpcHomeLogic NpcHomeLogic { get; }
    public IZoneNpcHomeInfo NpcHomeInfo => NpcHomeLogic;
    public IZoneMultiProductionLogic MultiProductionLogic { get; }
    public IZoneMultiProductionInfo MultiProductionInfo => MultiProductionLogic;
    public IZoneCrmRewardLogic CrmRewardLogic { get; }
    public IZoneCrmRewardInfo CrmRewardsInfo => CrmRewardLogic;
    public IZoneChestEventLogic ChestEventLogic { get; }
    public IZoneChestEventInfo ChestEvents => ChestEventLogic;
    public IZoneTimedStageEventLogic TimedStageEventLogic { get; }
    public IZoneTimedStageEventInfo TimedStageEvents => TimedStageEventLogic;
    public IZoneGoldenPassEventLogic GoldenPassEventLogic { get; }
    public IZoneGoldenPassEventInfo GoldenPassEvents => GoldenPassEventLogic;
    public IZoneMazeEventLogic MazeEventLogic { get; }
    public IZoneMazeEventInfo MazeEvents => MazeEventLogic;
    public IZoneEventMerchantCategoryOfferLogic EventMerchantCategoryOfferLogic { get; }
    public IZoneEventMerchantCategoryOfferInfo EventMerchantCategoryOffer => EventMerchantCategoryOfferLogic;
    public IZoneEventMerchantSpotlightOfferLogic EventMerchantSpotlightOfferLogic { get; }
    public IZoneEventMerchantSpotlightOfferInfo EventMerchantSpotlightOffer => EventMerchantSpotlightOfferLogic;
    public IZoneLoginRewardCalendarLogic LoginRewardCalendarLogic { get; }
    public IZoneLoginRewardCalendarInfo LoginRewardCalendar => LoginRewardCalendarLogic;
    public IZoneLoginRewardMilestonesLogic LoginRewardMilestonesLogic { get; }
    public IZoneLoginRewardMilestonesInfo LoginRewardMilestones => LoginRewardMilestonesLogic;
    public IZoneMilestoneRewardsLogic MilestoneRewardsLogic { get; }
    public IZoneMilestoneRewardsInfo MilestoneRewardsInfo => MilestoneRewardsLogic;
    /// <summary>
    /// Stored on its own and not forwarded from MazeEventLogic, despite the similar name. The same
    /// goes for EventsAchievement below: both need an assignment during construction, and assigning
    /// the event logics doesn't fill them.
    /// </summary>
    public IZoneMazeEventGoalInfo MazeEventsGoal { get; }
    public IZoneEventAchievementInfo EventsAchievement { get; }
    public IZoneTileEventLogic TileEventLogic { get; }
    public IZoneTileEventInfo TileEvents => TileEventLogic;
    public IZoneMultiStageEventLogic MultiStageEventLogic { get; }
    public IZoneMultiStageEventInfo MultiStageEventInfo => MultiStageEventLogic;
    public IZoneEventLogic EventLogic { get; }
    /// <summary>
    /// Returns EventLogic alone. It doesn't gather the specific event features, so maze, tile,
    /// chest or golden pass events have to be reached through their own properties.
    /// </summary>
    public IZoneEventInfo Events => EventLogic;
    public IZoneEventRankingLogic EventRankingLogic { get; }
    public IZoneEventRankingInfo EventRanking => EventRankingLogic;
    public IZoneEventEndItemConversionLogic EventEndItemConversionLogic { get; }
    public IZoneEventEndItemConversionInfo EventEndItemConversionInfo => EventEndItemConversionLogic;
    public IZoneEventPassEventLogic EventPassEventLogic { get; }
    public IZoneEventPassEventInfo EventPassEvents => EventPassEventLogic;
    public IZoneLimitedProductionBuildingLogic LimitedProductionBuildingLogic { get; }
    public IZoneLimitedProductionBuildingInfo LimitedProductionBuildings => LimitedProductionBuildingLogic;
    /// <summary>
    /// Not a replacement for LimitedProductionBuildingLogic: the two are stored side by side with
    /// an interface each, and code that must cover both kinds has to ask both.
    /// </summary>
    public IZoneUpgradeableLimitedProductionBuildingLogic UpgradeableLimitedProductionBuildingLogic { get; }
    public IZoneUpgradeableLimitedProductionBuildingInfo UpgradeableLimitedProductionBuildingInfo =>
        UpgradeableLimitedProductionBuildingLogic;
    public IZoneLockableTreasureLogic LockableTreasureLogic { get; }
    public IZoneLockableTreasureInfo LockableTreasure => LockableTreasureLogic;
    public IZoneWeatherLogic WeatherLogic { get; }
    public IZoneWeatherInfo Weather => WeatherLogic;
    public IZoneStagePrefabsLogic StagePrefabsLogic { get; }
    public IZoneStagePrefabsInfo StagePrefabs => StagePrefabsLogic;
    public IZoneVideoAdsLogic VideoAdsLogic { get; }
    public IZoneVideoAdsInfo VideoAdsInfo => VideoAdsLogic;
    public IZoneUpgradeLevelLogic UpgradeLevelLogic { get; }
    public IZoneUpgradeLevelInfo UpgradeLevelData => UpgradeLevelLogic;
    /// <summary>
    /// Stored apart from VideoAdsLogic, with its own interface and its own partner. Neither
    /// property forwards to the other.
    /// </summary>
    public IZoneVideoAdsPlacementLogic VideoAdsPlacementLogic { get; }
    public IZoneVideoAdsPlacementInfo VideoAdsPlacementInfo => VideoAdsPlacementLogic;
    public IZoneGiftableTreasureLogic GiftableTreasureLogic { get; }
    public IZoneGiftableTreasureInfo GiftableTreasureInfo => GiftableTreasureLogic;
    /// <summary>
    /// Has no partner, so each caller gets the logic interface.
    /// </summary>
    public IZoneUpdateTaskLogic UpdateTaskLogic { get; }
    public IZoneAffrontReportLogic AffrontReportLogic { get; }
    /// <summary>
    /// The name covers less than the logic behind it. A caller holding this type sees only the
    /// members of the decision message interface, though the object is the whole affront report
    /// logic.
    /// </summary>
    public IZoneAffrontReportDecisionMessageInfo AffrontReportDecisionMessageInfo => AffrontReportLogic;
    public IZoneWorldPuzzleLogic WorldPuzzleLogic { get; }
    public IZoneWorldPuzzleInfo WorldPuzzle => WorldPuzzleLogic;
    public IZoneStageExitLogic StageExitLogic { get; }
    public IZoneStageExitInfo StageExit => StageExitLogic;
    /// <summary>
    /// A third reference beside EnergyLogic and ConstructionLogic, not a combination of them. It
    /// has no partner property.
    /// </summary>
    public IZoneEnergyConstructionLogic EnergyConstructionLogic { get; }
    public IZoneAccountLogic AccountLogic { get; }
    public IZoneAccountDataProvider AccountInfo => AccountLogic;
    public IZoneFriendReferralLogic FriendReferralLogic { get; }
    public IZoneFriendReferralInfo FriendReferralInfo => FriendReferralLogic;
    /// <summary>
    /// As with the energies, the three piggy banks share their interfaces, so only the property
    /// name separates them. Keep each partner forwarding to the logic of the same name, since a
    /// mix-up would compile.
    /// </summary>
    public IZonePiggyBankLogic EnergyPiggyBankLogic { get; }
    public IZonePiggyBankInfo EnergyPiggyBankInfo => EnergyPiggyBankLogic;
    public IZonePiggyBankLogic RiftEnergyPiggyBankLogic { get; }
    public IZonePiggyBankInfo RiftEnergyPiggyBankInfo => RiftEnergyPiggyBankLogic;
    public IZonePiggyBankLogic DiamondPiggyBankLogic { get; }
    public IZonePiggyBankInfo DiamondPiggyBankInfo => DiamondPiggyBankLogic;
    public IZoneEndlessSaleLogic EndlessSaleLogic { get; }
    public IZoneEndlessSaleInfo EndlessSaleInfo => EndlessSaleLogic;
    public IZoneMarketChallengeLogic MarketChallengeLogic { get; }
    public IZoneMarketChallengeInfo MarketChallengeInfo => MarketChallengeLogic;
    public IZoneForcedEventEndLogic ForcedEventEndLogic { get; }
    public IZoneForcedEventEndInfo ForcedEventEndInfo => ForcedEventEndLogic;
    public IZoneCompensationLogic CompensationLogic { get; }
    public IZoneCompensationInfo CompensationInfo => CompensationLogic;
    public IZoneChestEncounterLogic ChestEncounterLogic { get; }
    public IZoneChestEncounterInfo ChestEncounterInfo => ChestEncounterLogic;
    /// <summary>
    /// Typed as the info interface in spite of its name. This property and its partner therefore
    /// offer the same members, and an action can't reach further ones here without a cast.
    /// </summary>
    public IZoneConditionalRewardInfo ConditionalRewardLogic { get; }
    public IZoneConditionalRewardInfo ConditionalRewardInfo => ConditionalRewardLogic;
    /// <summary>
    /// The merge-two feature is split over several objects, each with its own interface: producers,
    /// bubbles, collectables, tasks, gifts, inventory, collections and shop. Its energy is declared
    /// with the other energies above.
    /// </summary>
    public IZoneMergeTwoLogic MergeTwoLogic { get; }
    public IZoneMergeTwoInfo MergeTwoInfo => MergeTwoLogic;
    public IZoneMergeTwoProducerLogic MergeTwoProducerLogic { get; }
    public IZoneMergeTwoProducerInfo MergeTwoProducerInfo => MergeTwoProducerLogic;
    public IZoneMergeTwoItemBubbleLogic MergeTwoItemBubbleLogic { get; }
    public IZoneMergeTwoItemBubbleInfo MergeTwoItemBubbleInfo => MergeTwoItemBubbleLogic;
    public IZoneMergeTwoCollectableLogic MergeTwoCollectableLogic { get; }
    public IZoneMergeTwoCollectableInfo MergeTwoCollectableInfo => MergeTwoCollectableLogic;
    public IZoneMergeTwoTaskLogic MergeTwoTaskLogic { get; }
    public IZoneMergeTwoTaskInfo MergeTwoTaskInfo => MergeTwoTaskLogic;
    public IZoneMergeTwoPendingGiftsLogic MergeTwoPendingGiftsLogic { get; }
    public IZoneMergeTwoPendingGiftsInfo MergeTwoPendingGiftsInfo => MergeTwoPendingGiftsLogic;
    public IZoneMergeTwoInventoryLogic MergeTwoInventoryLogic { get; }
    public IZoneMergeTwoInventoryInfo MergeTwoInventoryInfo => MergeTwoInventoryLogic;
    public IZoneMergeTwoCollectionsLogic MergeTwoCollectionsLogic { get; }
    public IZoneMergeTwoCollectionsInfo MergeTwoCollectionsInfo => MergeTwoCollectionsLogic;
    public IZoneVisualProgressionBuildingLogic VisualProgressionBuildingLogic { get; }
    public IZoneVisualProgressionBuildingInfo VisualProgressionBuildingInfo => VisualProgressionBuildingLogic;
    public IZoneStageInventoryLogic StageInventoryLogic { get; }
    public IZoneStageInventoryInfo StageInventoryInfo => StageInventoryLogic;
    /// <summary>
    /// Its partner MultiCollectableInfo stands far above, next to the impostor properties. A change
    /// of name or type here has to be carried over there.
    /// </summary>
    public IZoneMultiCollectableLogic MultiCollectableLogic { get; }
    public IZoneDailyChallengeLogic DailyChallengeLogic { get; }
    public IZoneDailyChallengeInfo DailyChallengeInfo => DailyChallengeLogic;
    /// <summary>
    /// Separate from ItemShopLogic, with an interface of its own, so a change to one shop's
    /// interface doesn't by itself reach the other property.
    /// </summary>
    public IZoneMergeTwoShopLogic MergeTwoShopLogic { get; }
    public IZoneMergeTwoShopInfo MergeTwoShopInfo => MergeTwoShopLogic;
}
