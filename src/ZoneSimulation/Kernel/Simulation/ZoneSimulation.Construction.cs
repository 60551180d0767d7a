/*
 * Builds the simulation from a saved state, the game design and the settings of the caller. The
 * constructor first stores the container and the shared services, and then creates the features
 * one by one, handing each the simulation and its views of the state. The helpers at the end build
 * those views: List, PairList and Set for lists of the player, and StageList, StageSet,
 * ListOfStage and FieldOfStage for data of the stages. Most views share one cache, which goes
 * stale when the list of stages changes.
 */
namespace Modules.ZoneSimulation;

/// <summary>
/// Creates the features. Each gets views of only those lists that belong to it, and reaches other features through the simulation.
/// </summary>
public sealed partial class ZoneSimulation
{
    /// <summary>
    /// The feature flags, event times and client version come from the caller and not from the
    /// saved state. Two simulations that are to reach the same result need the same values for
    /// them.
    /// </summary>
    public ZoneSimulation(
        ZoneStateContainer container,
        IMessageHubService messageHub,
        IZoneGameDesignBootstrap gameDesign,
        Dictionary<string, bool> featureFlags,
        Dictionary<int, EventTimesEntry> eventTimesOverrideInfo,
        Version? clientVersion)
    {
        var player = container.Player;
        // Must come before the first feature, because the helpers for stage data read the
        // container as soon as they are called.
        _container = container;
        ClientVersion = clientVersion;
        // One resolver gives many features access to the player's own values, so it has to exist
        // before the first of them is created.
        ZoneCharacterDataResolver = new ZoneCharacterDataResolver(player);
        MessageHub = messageHub;
        GameDesign = gameDesign;

        // From here on, features receive a simulation whose later properties aren't assigned yet.
        // A feature's constructor may therefore use only what was set above it. Anything else has
        // to be looked up when an operation runs, as ZoneLogic does.
        EntityManager = new ZoneEntityManager(this);

        IntDataLogic = new ZoneIntDataLogic(this);

        IntDataListLogic = new ZoneIntDataListLogic(this);

        WeightTableDataProvider = new ZoneWeightTableLogic(this);

        // Throws a ZoneSimulationException if the player's random state was never set, so a new
        // player needs a seeded state before this point. The state is copied: draws don't change
        // player.RngState, and the current state has to be fetched with GetInternalState to be
        // saved.
        RandomLogic = new ZoneRandomLogic(player.RngState);

        // The same resolver fills both parameters.
        CharacterState = new CharacterStateProvider(ZoneCharacterDataResolver, ZoneCharacterDataResolver);

        LevelXpLogic = new ZoneCharacterLevelXpLogic(this, ZoneCharacterDataResolver);

        HardCurrencyLogic = new ZoneHardCurrencyLogic(this, ZoneCharacterDataResolver);

        SoftCurrencyLogic = new ZoneSoftCurrencyLogic(this, ZoneCharacterDataResolver);

        ItemLogic = new ZoneItemLogic(this);

        // The first function returns a reference to the list field of one stage, and the second
        // one the key of an entry. The feature can then search all stages by entity id without
        // knowing in which stage the entity is.
        LootBrellowLogic = new ZoneLootBrellowLogic(this, StageList(x => ref x.ResourcesGrantedData, x => x.EntityId));

        // Stored as a plain list but used as a set, since only the presence of a feature counts.
        UnlockLogic = new ZoneUnlockLogic(this, Set(ref player.UnlockedFeatures));

        MarketLogic = new ZoneMarketLogic(this);

        // The slots are passed as a bare list. The assignment with ??= also stores a newly created
        // list in the player, because orders added to a list that only the board knows would not
        // be saved. The last function reads the slots of whatever level it is given, so the board
        // can ask again after a level-up.
        OrderBoardLogic = new ZoneOrderBoardLogic(
            this,
            ZoneCharacterDataResolver,
            Set(ref player.DeletedScriptedOrders),
            Set(ref player.CompletedOrders),
            Set(ref player.QueuedScriptedOrders),
            player.OrderSlots ??= [],
            gameDesign.OrderBoardConfigs.Get(Key.Orderboard),
            level => gameDesign.PlayerLevels.Get(level).OrderSlots);

        // Each argument has to be the rift counterpart of the one above. If a single list were
        // taken from the standard board, orders completed on one board would count on the other.
        RiftOrderBoardLogic = new ZoneOrderBoardLogic(
            this,
            ZoneCharacterDataResolver,
            Set(ref player.DeletedScriptedRiftOrders),
            Set(ref player.CompletedRiftOrders),
            Set(ref player.QueuedScriptedRiftOrders),
            player.RiftOrderSlots ??= [],
            gameDesign.OrderBoardConfigs.Get(Key.RiftBuildingOrderBoard),
            level => gameDesign.PlayerLevels.Get(level).RiftOrderSlots);

        StorageLogic = new ZoneStorageLogic(this, List(ref player.StorageContent, x => x.ZoneType));

        // Type and level together identify an entry, so the same building at levels 1 and 2 has
        // two entries.
        BuildingInventoryLogic = new ZoneBuildingInventoryLogic(
            this, PairList(ref player.BuildingInventory, x => x.BuildingType, x => x.BuildingLevel));

        NewUnlocksLogic = new ZoneNewUnlocksLogic(
            this,
            List(ref player.NewBuildingGroups, x => x.Group),
            Set(ref player.NewBuildings),
            Set(ref player.SeenReadyQuests),
            Set(ref player.UnseenNewQuests),
            Set(ref player.UnseenCompletedQuestGoals),
            Set(ref player.SeenAnnouncements));

        LevelLogic = new ZoneLevelLogic(this, List(ref player.LevelData, x => x.ZoneType));

        // StageData is part of the player and separate from the stage contents in the container,
        // so it doesn't depend on which stages are loaded.
        StageLogic = new ZoneStageLogic(this, List(ref player.StageData, x => x.StageId), ZoneCharacterDataResolver);

        RewardOverviewLogic = new ZoneRewardOverviewLogic(
            this, PairList(ref player.RewardOverviewItems, x => x.ZoneType, x => x.RewardLevel));

        LocationLogic = new ZoneLocationLogic(this, StageList(x => ref x.Locations, x => x.EntityId));

        ParentObjectLogic = new ZoneParentObjectLogic(this, StageList(x => ref x.Parents, x => x.EntityId));

        // The first and last lists are kept in each stage and fetched by its id, while the set
        // between them belongs to the player. The names of the two lists of claimed rewards differ
        // by a single letter, so check which one you need.
        StageChallengeLogic = new ZoneStageChallengeLogic(
            this,
            ListOfStage(x => ref x.StageChallengeClaimedRewards),
            Set(ref player.StageChallengeClaimedReward),
            ListOfStage(x => ref x.StageChallengesForceCompleted));

        CharacterCustomizationLogic = new ZoneCharacterCustomizationLogic(
            this, Set(ref player.UnlockedCustomizations), ZoneCharacterDataResolver);

        ConstructionLogic = new ZoneConstructionLogic(
            this, StageList(x => ref x.Constructions, x => x.EntityId), StageSet(x => ref x.StartedConstructions));

        BuildModeLogic = new ZoneBuildModeLogic(this, StageSet(x => ref x.PlayerPlacedEntities));

        CollectLogic = new ZoneCollectLogic(this, StageSet(x => ref x.LootedEntities));

        // Both views show the same stored list. One finds a process by its own id, the other by
        // the entity it belongs to.
        ProcessLogic = new ZoneProcessLogic(
            this, StageList(x => ref x.ProcessData, x => x.ProcessId), StageList(x => ref x.ProcessData, x => x.EntityId));

        // The key is the process id, which connects an entry to the one in ProcessData with the
        // same id.
        ProductionLogic = new ZoneProductionLogic(this, StageList(x => ref x.ProductionData, x => x.ProcessId));

        ConvertZoneTypeLogic = new ZoneConvertZoneTypeLogic(this);

        ImpostorLogic = new ZoneImpostorLogic(this, StageList(x => ref x.Impostors, x => x.ReferenceId));

        // Boosts are stored in the player and not in a stage. The first five lists are keyed by
        // entity, so one entity can have an entry in several of them, while the last two are keyed
        // by the boost itself.
        BoostLogic = new ZoneBoostLogic(
            this,
            List(ref player.ProcessSpeedBoosts, x => x.EntityId),
            List(ref player.ProductionAmountBoosts, x => x.EntityId),
            List(ref player.ProductionAdditionalResourceBoosts, x => x.EntityId),
            List(ref player.OrderRewardBoosts, x => x.EntityId),
            List(ref player.BuddyDropBoosts, x => x.EntityId),
            List(ref player.EnergyBoosts, x => x.Boost),
            List(ref player.StageResourceLootBoosts, x => x.BoostId));

        // As with the order slots, ??= makes sure that the list the boat fills is the one that the
        // player keeps.
        BoatLogic = new ZoneBoatLogic(this, ZoneCharacterDataResolver, player.BoatCrates ??= []);

        FriendshipLogic = new ZoneFriendshipLogic(this, ZoneCharacterDataResolver, ZoneCharacterDataResolver);

        ProductionBuildingLogic = new ZoneProductionBuildingLogic(
            this, StageList(x => ref x.ZoneProductionBuildingData, x => x.ReferenceId));

        ProductionQueueLogic = new ZoneProductionQueueLogic(this);

        RecipeLogic = new ZoneRecipeLogic(this, List(ref player.RecipeProductionLimitData, x => x.Item));

        EntityQuery = new ZoneEntityQuery(this);

        AutoProductionLogic = new ZoneAutoProductionLogic(this, StageList(x => ref x.ZoneAutoProductionData, x => x.ReferenceId));

        MerchantBuildingLogic = new ZoneMerchantBuildingLogic(this, StageList(x => ref x.ZoneMerchantBuildingData, x => x.ReferenceId));

        // The goals are read from the design right now, so the design has to be loaded before the
        // simulation is created.
        LevelBasedDataLogic = new ZoneLevelBasedDataLogic(this, gameDesign.BaseQuestGd.QuestLevelBasedConditionGoals);

        ResourceFactoryLogic = new ZoneResourceFactoryLogic(this, StageList(x => ref x.ResourceFactory, x => x.ReferenceId));

        ZoneTypeLogic = new ZoneTypeLogic(this, StageList(x => ref x.ZoneTypeData, x => x.EntityId));

        FarmPlotLogic = new ZoneFarmPlotLogic(this);

        AnimalLogic = new ZoneAnimalLogic(this, StageList(x => ref x.AnimalData, x => x.EntityId));

        // Feed is found by its type and stocked slots by their id, so the two lists can't be
        // searched with each other's keys.
        AnimalFeedLogic = new ZoneAnimalFeedLogic(
            this, StageList(x => ref x.AnimalFeedData, x => x.FeedType), StageList(x => ref x.StockedAnimalFeedingSlots, x => x.SlotId));

        PurchaseHistoryLogic = new ZonePurchaseHistoryLogic(this, List(ref player.PurchaseHistory, x => x.ZoneType));

        UnveilLogic = new ZoneUnveilLogic(this, StageSet(x => ref x.RemovedEntities), StageSet(x => ref x.UnveiledGroups));

        GridLogic = new ZoneGridLogic(this);

        SkipTimerLogic = new ZoneSkipTimerLogic(this);

        ProceduralStageLogic = new ZoneProceduralStageLogic(this);

        RiftLogic = new ZoneRiftLogic(this, ZoneCharacterDataResolver);

        OneTimeRewardLogic = new ZoneOneTimeRewardLogic(this, StageList(x => ref x.OneTimeRewards, x => x.EntityId));

        PricingLogic = new ZonePricingLogic(this);

        RestrictionLogic = new ZoneRestrictionLogic(this, List(ref player.RestrictionData, x => x.ZoneType));

        BuildingLogic = new ZoneBuildingLogic(this);

        FragmentLogic = new ZoneFragmentLogic(this, List(ref player.FragmentState, x => x.Key));

        NpcGachaLogic = new ZoneNpcGachaLogic(
            this, ZoneCharacterDataResolver, List(ref player.GachaShards, x => x.ZoneType), List(ref player.GachaPacks, x => x.ZoneType));

        FeaturedGachaPackLogic = new ZoneFeaturedGachaPackLogic(this);

        // Both NPC features below work on this one view, so that a state written by one is what
        // the other reads.
        var npcStates = List(ref player.NpcStates, x => x.Key);
        NpcGachaNpcLogic = new ZoneNpcGachaNpcLogic(this, npcStates);

        NpcGachaBoostLogic = new ZoneNpcGachaBoostLogic(this, npcStates);

        PitySystemLogic = new ZonePitySystemLogic(this, List(ref player.GachaPityStates, x => x.PityType));

        NpcDialogLogic = new ZoneNpcDialogLogic(this, StageList(x => ref x.NpcDialogData, x => x.DialogKey));

        // Shared by the three energies. Entries are found by item id alone, so the energy invested
        // in an item is the same record whichever energy feature asks.
        var investedEnergy = StageList(x => ref x.InvestedEnergyData, x => x.ItemId);
        EnergyLogic = new ZoneEnergyLogic(this, Key.Energy, investedEnergy, ZoneCharacterDataResolver.EnergyState);

        // The key and the state must belong to the same energy. The types would also accept a rift
        // key with the state of another energy.
        RiftEnergyLogic = new ZoneEnergyLogic(
            this, Key.RiftEnergy, investedEnergy, ZoneCharacterDataResolver.RiftEnergyState);

        MergeTwoEnergyLogic = new ZoneEnergyLogic(
            this, Key.MergeTwoEnergy, investedEnergy, ZoneCharacterDataResolver.MergeTwoEnergyState);

        CollectionsLogic = new ZoneCollectionLogic(this);

        // Calls the factory directly because the entries may repeat a key, which the List helper
        // isn't meant for. This view also doesn't take part in the shared cache.
        CinematicLogic = new ZoneCinematicLogic(
            this, ZoneDataAccessFactory.CreateDuplicateKeysSingleContainerWrite(x => x.Key, ref player.NewCinematics));

        DialogLogic = new ZoneDialogLogic(this, player.ScheduledDialogs ??= []);

        ConversionBuildingLogic = new ZoneConversionBuildingLogic(this, StageList(x => ref x.ConversionBuildingData, x => x.EntityId));

        // Needs only the flags and not the simulation. It has to be created before the quests,
        // which receive it as an argument.
        FeatureFlagsLogic = new ZoneFeatureFlagsLogic(featureFlags);

        Quests = new ZoneQuestsLogic(
            this,
            gameDesign,
            FeatureFlagsLogic,
            Set(ref player.CompletedQuests),
            StageList(x => ref x.QuestsData, x => x.EntityId),
            StageList(x => ref x.QuestsGoalCounters, x => x.GoalId));

        // Similar to the quests above, but with goals, counters and completions of its own.
        // Completed quests and claimed milestones are kept per stage, and claimed rewards once for
        // the player.
        StageMilestonesLogic = new ZoneStageMilestonesLogic(
            this,
            gameDesign.StageMilestoneGd,
            StageList(x => ref x.StageMilestonesQuestsData, x => x.EntityId),
            StageList(x => ref x.StageMilestonesGoalCounters, x => x.GoalId),
            ListOfStage(x => ref x.StageMilestonesCompletedQuests),
            ListOfStage(x => ref x.StageMilestonesClaimedMilestones),
            Set(ref player.StageMilestonesClaimedReward));

        // Completed quests are kept per stage as above, but there is no list of claimed
        // milestones, only the player's set of claimed rewards.
        EventMilestonesLogic = new ZoneEventMilestonesLogic(
            this,
            gameDesign.EventMilestoneGd,
            StageList(x => ref x.EventMilestonesQuestsData, x => x.EntityId),
            StageList(x => ref x.EventMilestonesGoalCounters, x => x.GoalId),
            ListOfStage(x => ref x.EventMilestonesCompletedQuests),
            Set(ref player.EventMilestonesClaimedReward));

        QuestSystems = new ZoneQuestSystemsLogic(this);

        DynamiteLogic = new ZoneDynamiteLogic(this);

        // The state of each shuffle bag is part of the player and found by its id, so a bag that
        // was partly drawn can be continued after loading.
        RandomLootLogic = new ZoneRandomLootLogic(this, List(ref player.ShuffleBagStates, x => x.Id));

        ItemShopLogic = new ZoneItemShopLogic(this);

        // Encounters are stored in their stage, but completed ones in the player by type, so the
        // record of a completion doesn't depend on the stage being loaded.
        AnimalEncounterLogic = new ZoneAnimalEncounterLogic(
            this, StageList(x => ref x.AnimalEncounters, x => x.ReferenceId), List(ref player.CompletedAnimalEncounters, x => x.ZoneType));

        GuildLogic = new ZoneGuildLogic(this);

        NpcHomeLogic = new ZoneNpcHomeLogic(this, StageList(x => ref x.NpcHomes, x => x.EntityId));

        MultiProductionLogic = new ZoneMultiProductionLogic(this);

        CrmRewardLogic = new ZoneCrmRewardLogic(this, ZoneCharacterDataResolver);

        ChestEventLogic = new ZoneChestEventLogic(this, ZoneCharacterDataResolver);

        TimedStageEventLogic = new ZoneTimedStageEventLogic(this, ZoneCharacterDataResolver);

        GoldenPassEventLogic = new ZoneGoldenPassEventLogic(this, ZoneCharacterDataResolver);

        MazeEventLogic = new ZoneMazeEventLogic(this, ZoneCharacterDataResolver);

        EventMerchantCategoryOfferLogic = new ZoneEventMerchantCategoryOfferLogic(this, ZoneCharacterDataResolver);

        EventMerchantSpotlightOfferLogic = new ZoneEventMerchantSpotlightOfferLogic(this, ZoneCharacterDataResolver);

        LoginRewardCalendarLogic = new ZoneLoginRewardCalendarLogic(this, ZoneCharacterDataResolver);

        LoginRewardMilestonesLogic = new ZoneLoginRewardMilestonesLogic(this, ZoneCharacterDataResolver);

        MilestoneRewardsLogic = new ZoneMilestoneRewardsLogic(this, List(ref player.RewardMilestones, x => x.MilestoneSystemId));

        MazeEventsGoal = new ZoneMazeEventGoalLogic(this);

        EventsAchievement = new ZoneEventAchievementLogic(this);

        TileEventLogic = new ZoneTileEventLogic(this, ZoneCharacterDataResolver);

        MultiStageEventLogic = new ZoneMultiStageEventLogic(this, ZoneCharacterDataResolver);

        // The overrides are handed over separately from the saved events, so they have to be
        // supplied again each time a simulation is created.
        EventLogic = new ZoneEventLogic(this, List(ref player.ActiveEvents, x => x.ActiveEvent), eventTimesOverrideInfo);

        EventRankingLogic = new ZoneEventRankingLogic(this);

        EventEndItemConversionLogic = new ZoneEventEndItemConversionLogic(this);

        EventPassEventLogic = new ZoneEventPassEventLogic(
            this, List(ref player.EventPassStates, x => x.ActiveEventId), Set(ref player.EventPassesPaidAhead));

        LimitedProductionBuildingLogic = new ZoneLimitedProductionBuildingLogic(
            this, List(ref player.LimitedProductionBuildings, x => x.EntityId));

        UpgradeableLimitedProductionBuildingLogic = new ZoneUpgradeableLimitedProductionBuildingLogic(this);

        LockableTreasureLogic = new ZoneLockableTreasureLogic(this, StageSet(x => ref x.UnlockedTreasures));

        // Weather is a single value per stage, so it needs a getter and a setter instead of a
        // list. Both must name the same field, or a written value would never be read back.
        WeatherLogic = new ZoneWeatherLogic(this, FieldOfStage(x => x.WeatherCondition, (x, value) => x.WeatherCondition = value));

        StagePrefabsLogic = new ZoneStagePrefabsLogic(
            this, FieldOfStage(x => x.StagePrefabsConfig, (x, value) => x.StagePrefabsConfig = value));

        VideoAdsLogic = new ZoneVideoAdsLogic(this, ZoneCharacterDataResolver, List(ref player.VideoAds, x => x.EntityId));

        UpgradeLevelLogic = new ZoneUpgradeLevelLogic(this, List(ref player.UpgradeLevelStates, x => x.EntityId));

        VideoAdsPlacementLogic = new ZoneVideoAdsPlacementLogic(this);

        GiftableTreasureLogic = new ZoneGiftableTreasureLogic(this);

        // Receives the golden pass feature itself and not the simulation, so it must stay below
        // the line that creates that feature.
        UpdateTaskLogic = new ZoneUpdateTaskLogic(GoldenPassEventLogic);

        AffrontReportLogic = new ZoneAffrontReportLogic(this, ZoneCharacterDataResolver);

        WorldPuzzleLogic = new ZoneWorldPuzzleLogic(this, StageList(x => ref x.WorldPuzzles, x => x.ZoneType));

        StageExitLogic = new ZoneStageExitLogic(this);

        EnergyConstructionLogic = new ZoneEnergyConstructionLogic(this);

        AccountLogic = new ZoneAccountLogic(this, ZoneCharacterDataResolver);

        FriendReferralLogic = new ZoneFriendReferralLogic(this, ZoneCharacterDataResolver);

        EnergyPiggyBankLogic = new ZoneEnergyPiggyBankLogic(this, ZoneCharacterDataResolver);

        RiftEnergyPiggyBankLogic = new ZoneRiftEnergyPiggyBankLogic(this, ZoneCharacterDataResolver);

        DiamondPiggyBankLogic = new ZoneDiamondPiggyBankLogic(this, ZoneCharacterDataResolver);

        EndlessSaleLogic = new ZoneEndlessSaleLogic(this, List(ref player.ZoneEndlessSaleStates, x => x.EntityId));

        MarketChallengeLogic = new ZoneMarketChallengeLogic(this, ZoneCharacterDataResolver);

        ForcedEventEndLogic = new ZoneForcedEventEndLogic(this, ZoneCharacterDataResolver);

        CompensationLogic = new ZoneCompensationLogic(this, ZoneCharacterDataResolver);

        ChestEncounterLogic = new ZoneChestEncounterLogic(this, ZoneCharacterDataResolver);

        ConditionalRewardLogic = new ZoneConditionalRewardLogic(this);

        // Boards and their items are two flat lists of the player, boards keyed by type and items
        // by entity. An item is thus found without going through its board.
        MergeTwoLogic = new ZoneMergeTwoLogic(
            this, List(ref player.MergeTwoBoardStates, x => x.ZoneType), List(ref player.MergeTwoBoardItemStates, x => x.EntityId));

        // Producer data is a separate list keyed by entity id, as the board items are, so it isn't
        // contained in the item's own entry.
        MergeTwoProducerLogic = new ZoneMergeTwoProducerLogic(this, List(ref player.MergeTwoBoardProducerStates, x => x.EntityId));

        MergeTwoItemBubbleLogic = new ZoneMergeTwoItemBubbleLogic(
            this, List(ref player.MergeTwoBoardItemBubbleStates, x => x.EntityId), ZoneCharacterDataResolver);

        MergeTwoCollectableLogic = new ZoneMergeTwoCollectableLogic(this);

        MergeTwoTaskLogic = new ZoneMergeTwoTaskLogic(
            this, List(ref player.MergeTwoTaskCollectionStates, x => x.TaskCollectionKey), ZoneCharacterDataResolver);

        // Pending gifts, like the inventory below, are stored in a stage and found by the type of
        // the board, while the boards themselves belong to the player.
        MergeTwoPendingGiftsLogic = new ZoneMergeTwoPendingGiftsLogic(
            this, StageList(x => ref x.MergeTwoPendingGiftQueueStates, x => x.BoardZoneType));

        MergeTwoInventoryLogic = new ZoneMergeTwoInventoryLogic(
            this, StageList(x => ref x.MergeTwoInventoryStates, x => x.BoardZoneType));

        MergeTwoCollectionsLogic = new ZoneMergeTwoCollectionsLogic(this, List(ref player.MergeTwoCollectionsStates, x => x.ZoneType));

        VisualProgressionBuildingLogic = new ZoneVisualProgressionBuildingLogic(
            this, StageList(x => ref x.VisualProgressionBuildingStates, x => x.ReferenceId));

        // Fetched by stage id, so each stage has an inventory of its own.
        StageInventoryLogic = new ZoneStageInventoryLogic(this, ListOfStage(x => ref x.StageInventory));

        MultiCollectableLogic = new ZoneMultiCollectableLogic(this, StageList(x => ref x.MultiCollectableStates, x => x.ReferenceId));

        DailyChallengeLogic = new ZoneDailyChallengeLogic(this, ZoneCharacterDataResolver);

        MergeTwoShopLogic = new ZoneMergeTwoShopLogic(this, List(ref player.MergeTwoShopStates, x => x.EntityId));
    }

    /// <summary>
    /// The field is passed by reference, so the view is tied to the player's field and not just to
    /// the list it holds now. Entries are structs: a changed copy has no effect until it is written
    /// back through the view.
    /// </summary>
    private IZoneListWriteAccess<TDataType, TKeyType> List<TDataType, TKeyType>(ref List<TDataType> list, Func<TDataType, TKeyType> key)
        where TDataType : struct
        where TKeyType : notnull =>
        ZoneDataAccessFactory.CreateSingleContainerListResolver(key, ref list, _dataAccessCache);

    /// <summary>
    /// Needs no instance because, unlike List, it doesn't use the shared cache.
    /// </summary>
    private static IZoneMultiKeySingleContainerListWriteAccess<TDataType, TPrimary, TSecondary> PairList<TDataType, TPrimary, TSecondary>(
        ref List<TDataType> list, Func<TDataType, TPrimary> primaryKey, Func<TDataType, TSecondary> secondaryKey)
        where TDataType : struct =>
        ZoneDataAccessFactory.CreateSingleContainerListResolver(primaryKey, secondaryKey, ref list);

    /// <summary>
    /// The elements are their own keys, so no key function is needed.
    /// </summary>
    private IZoneSetWriteAccess<TDataType> Set<TDataType>(ref List<TDataType> list)
        where TDataType : notnull =>
        ZoneDataAccessFactory.CreateSetResolver(ref list, _dataAccessCache);

    /// <summary>Combines the same list of every stage into one.</summary>
    private IZoneCompositeListWriteAccess<TDataType, TKeyType, EntityId> StageList<TDataType, TKeyType>(
        InnerListResolver<TDataType, ZoneStageState> list, Func<TDataType, TKeyType> key)
        where TDataType : struct
        where TKeyType : notnull =>
        ZoneDataAccessFactory.CreateZoneDataAccess(_container, list, key, _dataAccessCache);

    /// <summary>
    /// Hands over the collection of stages itself, not the container. Stages have to be added to
    /// and removed from that same collection, because a replacement would leave this view with the
    /// old one.
    /// </summary>
    private IZoneCompositeSetWriteAccess<TDataType, EntityId> StageSet<TDataType>(InnerListResolver<TDataType, ZoneStageState> list)
        where TDataType : notnull =>
        ZoneDataAccessFactory.CreateCompositeSet(_container.Stages, list, _dataAccessCache);

    /// <summary>Gives access to the list of a single stage by the stage's id.</summary>
    private IZoneDictionaryListWriteAccess<TDataType, EntityId> ListOfStage<TDataType>(InnerListResolver<TDataType, ZoneStageState> list) =>
        ZoneDataAccessFactory.CreateDictionaryListResolver(_container.Stages, stage => stage.EntityId, list, _dataAccessCache);

    /// <summary>
    /// The getter and setter address a stage by its position. With stages A, B and C, removing A
    /// moves B from position 1 to 0, and a remembered position 1 would then lead to C. This is why
    /// the caches must be cleared whenever the list of stages changes.
    /// </summary>
    private IZoneDictionaryWriteAccess<EntityId, TDataType> FieldOfStage<TDataType>(
        Func<ZoneStageState, TDataType> getter, Action<ZoneStageState, TDataType> setter)
        where TDataType : struct =>
        ZoneDataAccessFactory.CreateDictionaryResolverWrite(
            ref _container.Stages,
            stage => stage.EntityId,
            i => getter(_container.Stages[i]),
            (i, value) => setter(_container.Stages[i], value),
            _dataAccessCache);
}
