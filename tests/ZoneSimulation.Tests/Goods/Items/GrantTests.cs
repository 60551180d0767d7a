using Pallmere.ZoneSimulation.Tests.Simulation;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Items;

public class GrantTests
{
    private const Key ChestPoints = Key.SpringChestEvent2022;

    private readonly RecordedZone _zone = new RecordedZone()
        .Answer("StorageLogic.GetStorageForItem", x => x[0] is Key.Plank ? Key.StageInventory : Key.None)
        .Answer("StorageLogic.IsStorageItem", x => x[0] is Key.Wheat or Key.IT_FallenStar_MSE)
        .Answer("BuildingInventoryLogic.IsBuildingInventoryArchetype", x => x[0] is ZoneArchetype.LimitedProductionBuildingType)
        .Answer("EnergyLogic.IsEnergyConsumable", x => x[0] is Key.EnergyConversionItem1)
        .Answer("StageLogic.CurrentStage", new EntityId(5))
        .Answer("MergeTwoLogic.GetCurrentlyActiveBoard", Key.MergeTwoTestBoard)
        .Answer("EventLogic.HasActiveEvent", true)
        .Answer("MultiStageEventLogic.HasActiveEvent", true)
        .Answer("GoldenPassEventLogic.HasActiveEvent", true)
        .Answer("GoldenPassEventLogic.IsEventFeatureFlagEnabled", true)
        .Answer("ChestEventLogic.GetActiveEventProgressCurrency", ChestPoints);

    private readonly ZoneItemLogic _items;

    public GrantTests() => _items = new ZoneItemLogic(_zone.Locator);

    public static TheoryData<Key, string[]> Owners => new()
    {
        { Key.EnergyConversionItem1, ["EnergyLogic.AddEnergyConsumable(EnergyConversionItem1, 2)"] },
        { Key.RiftPoints, ["RiftLogic.AddRiftPoints(2)"] },
        { Key.HardCurrency, ["HardCurrencyLogic.Add(2)"] },
        { Key.SoftCurrency, ["SoftCurrencyLogic.Add(2)"] },
        { Key.CharacterXp, ["LevelXpLogic.IncreaseXp(2)"] },
        { Key.TileEventStar, ["TileEventLogic.StarCollectedOnStage(2)"] },
        { Key.Hourglass, ["MultiStageEventLogic.AddTaskBoardProgress(2)"] },
        { Key.CowFood1Portion, ["AnimalFeedLogic.AddFeedAmount(CowFood1Portion, 2, EntityId: 5)"] },
        {
            Key.DynamiteRegular,
            ["UnlockLogic.SetFeatureUnlocked(DynamiteFeature, True)", "StorageLogic.Add([ZoneIntData] 2 DynamiteRegular)"]
        },
        { Key.Plank, ["StageInventoryLogic.Add([ZoneIntData] 2 Plank, EntityId: 5)"] },
        { Key.Wheat, ["StorageLogic.Add([ZoneIntData] 2 Wheat)"] },
        {
            Key.IT_FallenStar_MSE,
            ["StorageLogic.Add([ZoneIntData] 2 IT_FallenStar_MSE)", "MultiStageEventLogic.AddFallenStarCollected(2)"]
        },
        { Key.LP_PlumTree, ["RewardOverviewLogic.AddReward(LP_PlumTree, 1)", "RewardOverviewLogic.AddReward(LP_PlumTree, 1)"] },
        { Key.Coupon, ["GoldenPassEventLogic.AddEventProgress(2)"] },
        { Key.EventPassProgressPoints, ["EventPassEventLogic.AddEventProgressAsDirectReward(EventPassProgressPoints, 2)"] },
        { Key.LP_PlumTree_Fragments, ["FragmentLogic.Add(LP_PlumTree_Fragments, 2)"] },
        {
            Key.OutfitSummer2022,
            [
                "CharacterCustomizationLogic.UnlockCustomization(OutfitSummer2022)",
                "CharacterCustomizationLogic.EquipCustomization(OutfitSummer2022)",
            ]
        },
        { Key.InventorNPCShard, ["NpcGachaLogic.AddShards(InventorNPCShard, 2)"] },
        { Key.NpcGachaPackPremium, ["NpcGachaLogic.AddPacks(NpcGachaPackPremium, 2)"] },
        {
            Key.MergeItem_P01_C01_01,
            [
                "MergeTwoPendingGiftsLogic.AddPendingGift(MergeTwoTestBoard, MergeItem_P01_C01_01)",
                "MergeTwoPendingGiftsLogic.AddPendingGift(MergeTwoTestBoard, MergeItem_P01_C01_01)",
            ]
        },
    };

    [Theory]
    [MemberData(nameof(Owners))]
    public void An_item_reaches_its_owner_and_counts_as_collected(Key type, string[] calls)
    {
        _items.Add(type, 2, ItemCollectContext.LevelUp);

        Assert.Equal(
            [
                $"CollectionsLogic.ItemCollected({type}, 2)",
                $"DailyChallengeLogic.AddDailyProgress(CollectItems, 2, {type})",
                .. calls,
                $"QuestSystems.ResourceCollected({type}, 2)",
                $"MessageHub.Publish({new ZoneItemAddedOrRemovedEvent(type, 2, 0, ItemCollectContext.LevelUp)})",
            ],
            _zone.Calls);
    }

    [Theory]
    [InlineData(Key.QuestsFeature, 1, "UnlockLogic.SetFeatureUnlocked(QuestsFeature, True)")]
    [InlineData(Key.QuestsFeature, 0, "UnlockLogic.SetFeatureUnlocked(QuestsFeature, False)")]
    [InlineData(Key.Sun, 0, "WeatherLogic.SetWeatherConditionOfCurrentStage(Sun)")]
    [InlineData(Key.CheatOrderRewardBoost, 1)]
    [InlineData(Key.MultiStageEventRankingPoints, 3, "EventRankingLogic.AddRankingPoints([ZoneIntData] 3 MultiStageEventRankingPoints)")]
    [InlineData(Key.RiftEnergy, 3, "RiftEnergyLogic.AddEnergy(3, Shop)")]
    [InlineData(Key.Energy, 3, "EnergyLogic.AddEnergy(3, Shop)", "QuestSystems.ResourceCollected(Energy, 3)")]
    public void Some_owners_tell_it_themselves(Key type, int amount, params string[] calls)
    {
        _items.Add(type, amount, ItemCollectContext.Shop);
        Assert.Equal(calls, _zone.Calls);
    }

    [Fact]
    public void Any_number_of_boosters_gives_one_boost()
    {
        var boosts = 0;
        _zone.Answer("BoostLogic.AddBoost", _ => (boosts++, EntityId.Invalid).Invalid);

        _items.Add(Key.StageResourceLootBoostMSE01, 5, ItemCollectContext.Undefined);

        Assert.Equal(1, boosts);
    }

    [Fact]
    public void Dynamite_from_a_stage_waits_as_one_reward()
    {
        _zone.Answer("UnlockLogic.IsFeatureUnlocked", true);
        _items.Add(Key.DynamiteRegular, 3, ItemCollectContext.Stage);
        Assert.Equal("RewardOverviewLogic.AddReward(DynamiteRegular, 0)", _zone.Calls[2]);
    }

    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 0)]
    public void Stars_are_found_even_while_their_event_is_switched_off(bool isSwitchedOn, int progress)
    {
        _zone
            .Answer("TileEventLogic.IsTileEventFeatureFlagEnabled", isSwitchedOn)
            .Answer("TileEventLogic.GetTotalStarMeterProgress", _ => isSwitchedOn ? 7 : throw new ZoneSimulationException("disabled"));

        _items.Add(Key.TileEventStar, 1, ItemCollectContext.Stage);

        var found = new ZoneItemAddedOrRemovedEvent(Key.TileEventStar, 1, progress, ItemCollectContext.Stage);
        Assert.Equal($"MessageHub.Publish({found})", _zone.Calls[^1]);
    }

    [Fact]
    public void Shards_of_a_grown_up_character_become_film()
    {
        _zone
            .Answer("NpcGachaNpcLogic.IsNpcMaxLevel", true)
            .Answer("NpcGachaLogic.GetShardToFilmConversion", new ZoneIntData(Key.NpcGachaFilm, 30))
            .Answer("NpcGachaLogic.GetNpcShards", new ZoneIntData(Key.InventorNPCShard, 7));

        _items.Add(Key.InventorNPCShard, 3, ItemCollectContext.Undefined);

        Assert.Equal(
            [
                "StorageLogic.Add([ZoneIntData] 30 NpcGachaFilm)",
                "QuestSystems.ResourceCollected(NpcGachaFilm, 30)",
                $"MessageHub.Publish({new ZoneItemAddedOrRemovedEvent(Key.NpcGachaFilm, 30, 7, ItemCollectContext.Undefined)})",
            ],
            _zone.Calls.Skip(2));
    }

    [Fact]
    public void The_currency_of_an_event_is_noticed()
    {
        _zone
            .Answer("ChestEventLogic.HasActiveEvent", true)
            .Answer("ChestEventLogic.GetActiveEventCurrency", Key.Wheat)
            .Answer("ChestEventLogic.GetActiveEvent", new ZoneEventTimeInfo { EventSubType = ChestPoints })
            .Answer("TileEventLogic.HasActiveEvent", true)
            .Answer("TileEventLogic.GetActiveEventCurrency", Key.Wheat)
            .Answer("TileEventLogic.GetActiveEventId", new EntityId(9));
        var wheat = new ZoneIntData(Key.Wheat, 1);

        _items.Add(wheat, EntityId.Invalid);

        Assert.Equal(
            [
                $"MessageHub.Publish({new ZoneEventCurrencyReceiveEvent("SpringChestEvent2022", wheat, "EventAction")})",
                $"MessageHub.Publish({new ZoneEventCurrencyReceiveEvent("EntityId: 9", wheat, "EventAction")})",
            ],
            _zone.Calls.Skip(3).Take(2));
    }

    [Fact]
    public void While_an_event_is_forced_to_end_grants_are_only_noted()
    {
        _zone.Answer("ForcedEventEndLogic.IsForceEndingAnEvent", true);
        _items.Add(Key.HardCurrency, 0, ItemCollectContext.Undefined);
        Assert.Equal(["ForcedEventEndLogic.AddReward([ZoneIntData] 0 HardCurrency)"], _zone.Calls);
    }

    [Theory]
    [InlineData(Key.Wheat, 0, "Trying to add amount 0 of item Wheat")]
    [InlineData(Key.Cow, 1, "Unhandled ZoneType: Cow in ItemLogic::Add")]
    public void What_nobody_takes_is_refused_before_anything_counts(Key type, int amount, string message)
    {
        Assert.Equal(message, Refusal(() => _items.Add(type, amount, ItemCollectContext.Undefined)));
        Assert.Equal(message, Refusal(() => _items.EnsureGrantable([new(Key.SoftCurrency, 1), new(type, amount)])));
        Assert.Empty(_zone.Calls);
    }

    [Theory]
    [InlineData(Key.RiftPoints, "RiftLogic.HasActiveRiftSeason", true, "RiftLogic.GetRunningRiftSeason", 4)]
    [InlineData(Key.Coupon, "GoldenPassEventLogic.HasActiveEvent", false)]
    [InlineData(Key.Coupon, "GoldenPassEventLogic.IsActiveEventOver", true)]
    [InlineData(ChestPoints, "ChestEventLogic.HasActiveEvent", false)]
    [InlineData(ChestPoints, "ChestEventLogic.HasActiveEvent", true, "ChestEventLogic.GetActiveEventProgressCurrency", Key.Coupon)]
    [InlineData(Key.OutfitSummer2022, "CharacterCustomizationLogic.IsUnlocked", true)]
    [InlineData(Key.MergeItem_P01_C01_01, "MergeTwoLogic.GetCurrentlyActiveBoard", Key.None)]
    public void What_its_owner_would_refuse_can_not_be_granted(Key type, params object[] answers)
    {
        _zone.Answer("GameDesign.CharacterCustomizations.Get", default(ZoneCharacterCustomizationConfig));
        foreach (var answer in answers.Chunk(2))
            _zone.Answer((string)answer[0], answer[1]);

        Assert.Equal($"{type} can not be granted now", Refusal(() => _items.EnsureGrantable([new(type, 1)])));

        _items.Add(type, 1, ItemCollectContext.Undefined);
        Assert.DoesNotContain($"CollectionsLogic.ItemCollected({type}, 1)", _zone.Calls);
    }

    private static string Refusal(Action operation) => Assert.Throws<ZoneSimulationException>(operation).Message;
}
