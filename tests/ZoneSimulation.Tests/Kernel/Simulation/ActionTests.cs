/*
 * Runs single actions against a RecordedZone and compares the operations they ask of the features,
 * as text and in order. Queries return what a test has prepared, or a default value, and are not
 * noted; void operations are noted with their arguments. A test therefore prepares its answers
 * first, then executes the action, then reads Calls. Some tests instead ask an action for its
 * dynamic feature, which may refuse bad input without executing anything.
 */
using Modules.ZoneSimulation.Actions.Admin;
using Modules.ZoneSimulation.Actions.Buildings;
using Modules.ZoneSimulation.Actions.EventRanking;
using Modules.ZoneSimulation.Actions.Orders;
using Modules.ZoneSimulation.Actions.StageMilestones;
using Xunit;

namespace Pallmere.ZoneSimulation.Tests.Simulation;

public class ActionTests
{
    /// <summary>
    /// Prints as "EntityId: 7" in the expected calls.
    /// </summary>
    private static readonly EntityId Entity = new(7);

    private readonly RecordedZone _zone = new();

    /// <summary>
    /// The rows cover actions whose input is reordered, split or completed on the way. The ranking
    /// takes the day before the rank, a completed rift order is followed by a new one, and an
    /// amount of -5 becomes a deduction of 5, with the sign choosing the operation.
    /// </summary>
    public static TheoryData<IZoneAction, string[]> ActionsWithAnOrderOfTheirOwn => new()
    {
        {
            new ZoneStageMilestoneClaimMilestoneAction { Index = 3, StageId = Entity },
            ["StageMilestonesLogic.ClaimMilestone(EntityId: 7, 3)"]
        },
        {
            new ZoneSetDailyEventRankingAction { EventId = Entity, Rank = 2, Day = 5, InGameEventType = ZoneTypeNames.Key.ChestEvent },
            ["EventRankingLogic.SetDailyRanking(EntityId: 7, 5, 2, ChestEvent)"]
        },
        {
            new ZoneCreateBuildingAction { ZoneType = ZoneTypeNames.Key.Energy, X = 1, Y = 2, FootprintRotation = 3, StageId = Entity },
            ["BuildModeLogic.PurchaseBuilding(Energy, EntityId: 7, 1, 2, 3, False, False)"]
        },
        {
            new ZoneMergeTwoMoveItemFromInventoryAction { BoardZoneType = ZoneTypeNames.Key.Energy, Item = Entity, InventorySlotIndex = 4 },
            ["MergeTwoInventoryLogic.MoveBoardItemFromInventory(EntityId: 7, 4, Energy)"]
        },
        {
            new ZoneRiftOrderCompleteAction { SlotIndex = 2, ForHardCurrency = true },
            ["RiftOrderBoardLogic.CompleteOrder(2, True)", "RiftOrderBoardLogic.CreateNewOrder(2, 9, False)"]
        },
        {
            new ZoneChangeInventoryAction { Item = new ZoneIntData(ZoneTypeNames.Key.Energy, 5) },
            ["ItemLogic.Add(Energy, 5, AdminChange)"]
        },
        {
            new ZoneChangeInventoryAction { Item = new ZoneIntData(ZoneTypeNames.Key.Energy, -5) },
            ["ItemLogic.Deduct(Energy, 5, False)"]
        },
    };

    /// <summary>
    /// The rows hold action objects, so they are enumerated when the test runs and not during
    /// discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(ActionsWithAnOrderOfTheirOwn), DisableDiscoveryEnumeration = true)]
    public void An_action_hands_its_input_to_its_feature(IZoneAction action, string[] calls)
    {
        // The level 9 reappears as the second argument of CreateNewOrder in the rift order row.
        // The other expected calls do not show it.
        _zone.Answer("LevelXpLogic.Level", 9).Execute(action);

        Assert.Equal(calls, _zone.Calls);
    }

    [Fact]
    public void Each_kind_of_energy_goes_only_into_objects_of_its_own_stages()
    {
        // Entity 7 counts as part of a procedural stage and entity 8 does not, so each action is
        // tried once on its own ground and once on the other's.
        _zone.Answer("RiftLogic.IsEntityInProceduralStage", arguments => arguments[0]!.Equals(Entity));
        var elsewhere = new EntityId(8);

        _zone.Execute(new ZoneInvestRiftEnergyAction { Id = Entity, energyInvestment = 4 });
        _zone.Execute(new ZoneInvestEnergyAction { Id = elsewhere });
        Assert.Throws<ZoneSimulationException>(() => _zone.Execute(new ZoneInvestEnergyAction { Id = Entity }));
        Assert.Throws<ZoneSimulationException>(
            () => _zone.Execute(new ZoneInvestRiftEnergyAction { Id = elsewhere, energyInvestment = 4 }));

        // Two entries for four attempts show that the refused ones invested nothing. The 1 is what
        // an energy action without a stated amount invests.
        Assert.Equal(["RiftEnergyLogic.InvestEnergy(EntityId: 7, 4)", "EnergyLogic.InvestEnergy(EntityId: 8, 1)"], _zone.Calls);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(2)]
    public void A_package_outside_the_offer_is_refused_before_it_is_bought(int packageIndex)
    {
        // Two packages make 0 and 1 the valid indexes, so -1 and 2 are the nearest ones outside on
        // either side.
        _zone.Answer("GameDesign.SpecialShopOffers.Get", new ZoneSpecialOfferShopConfig { StackSize = [25, 100], HcCost = [5, 18] });
        var action = new ZoneBuyItemShopPackageAction { PackageIndex = packageIndex, Type = ZoneTypeNames.Key.Energy };

        // The refusal comes from asking for the subtype; the action itself is never executed here.
        Assert.Throws<ZoneSimulationException>(() => action.GetDynamicFeatureSubType(_zone.Locator));
    }

    [Fact]
    public void A_confirmed_purchase_grants_its_goods_one_by_one_and_is_then_announced()
    {
        var rewards = new List<ZoneIntData> { new(ZoneTypeNames.Key.Energy, 1), new(ZoneTypeNames.Key.Energy, 2) };
        CashShopReceivedServerConfirmationEvent? announced = null;
        // A real hub is used so that the published message reaches the subscriber. It is given as
        // an answer, so publishing does not appear in Calls.
        var hub = new MessageHubService(new CoreMessageHubMainChannel());
        hub.Subscribe<CashShopReceivedServerConfirmationEvent>(message => announced = message, this);

        _zone.Answer("MessageHub", hub).Execute(new ZoneApplyPurchaseAction { OfferId = "12", Rewards = rewards });

        // One noted call per reward. The handler has already run at this point, because the
        // message is delivered during Execute.
        Assert.Equal(2, _zone.Calls.Count);
        Assert.Equal("12", announced?.OfferId);
        Assert.Same(rewards, announced?.Rewards);
    }

    [Fact]
    public void Finishing_a_rift_for_a_player_completes_the_open_missions_and_leads_home()
    {
        // One of the two missions counts as completed, so just entity 7 may appear in the expected
        // calls.
        var finished = new EntityId(1);
        _zone
            .Answer("RiftLogic.HasActiveRiftSlot", true)
            .Answer("IsStageContainerLoaded", true)
            .Answer("RiftLogic.TryGetActiveRiftMissions", arguments =>
            {
                // Writing into the argument array is how an answer fills an out parameter; the
                // proxy copies the element back to the caller.
                arguments[0] = new List<EntityId> { finished, Entity };
                return true;
            })
            .Answer("Quests.IsQuestCompleted", arguments => arguments[0]!.Equals(finished))
            .Answer("RiftLogic.IsUserInProceduralStage", true)
            .Execute(new ZoneFinishActiveRiftAdminAction());

        // The order is part of the check: open missions are completed before the rift is finished,
        // and the player is sent home before closed stages are cleaned up.
        Assert.Equal(
            [
                "Quests.CheatCompleteQuest(EntityId: 7)",
                "RiftLogic.FinishActiveRift()",
                $"StageLogic.VisitStage({EntityIdConstants.HomeStage}, False)",
                "StageLogic.CleanupClosedStages()",
            ],
            _zone.Calls);
    }

    [Fact]
    public void A_generated_stage_gets_the_weather_of_its_theme()
    {
        // The config answer returns the requested key as the weather, so the weather that arrives
        // shows which theme was looked up.
        _zone
            .Answer("RiftLogic.TryGetActiveRiftSlot", arguments =>
            {
                arguments[0] = new ZoneRiftSlotState { Theme = ZoneTypeNames.Key.Energy };
                return true;
            })
            .Answer("GameDesign.RiftThemeConfigs.Get", arguments => new ZoneRiftThemeConfig { Weather = (ZoneTypeNames.Key)arguments[0]! })
            .Execute(new ZoneLoadProceduralStageAction());

        // Splitting at the dot and the bracket leaves the method name at index 1, as in
        // "RiftLogic.StartRiftInSlot(…". This works while operations lie one feature below the
        // locator.
        Assert.Equal(["EnsureLoadable", "StartRiftInSlot", "LoadProceduralStage", "StartAllRiftMissions"],
            _zone.Calls.Select(call => call.Split('.', '(')[1]));
        // The third call is LoadProceduralStage, and its last argument is the weather, here equal
        // to the theme.
        Assert.EndsWith(", Energy)", _zone.Calls[2]);
    }

    /// <summary>
    /// The kind of chest decides both the reported feature and the logic that collects it. The hard
    /// currency flag is passed on for the lockable kind alone.
    /// </summary>
    [Theory]
    [InlineData(ZoneTypeNames.Key.Treasure_ChestA1, MainFeature.LockableTreasure, "LockableTreasureLogic.Collect(EntityId: 7, 5, True)")]
    [InlineData(ZoneTypeNames.Key.Treasure_ChestA3, MainFeature.GiftableTreasure, "GiftableTreasureLogic.Collect(EntityId: 7, 5)")]
    public void A_treasure_is_opened_and_reported_by_its_kind(ZoneTypeNames.Key type, MainFeature feature, string call)
    {
        // The rift stage as the current stage is what leads to the subtype open_rift_chest below.
        _zone.Answer("ZoneTypeLogic.Get", type).Answer("StageLogic.CurrentStage", EntityIdConstants.RiftStage);
        var action = new ZoneCollectRandomTreasureAction { EntityId = Entity, Seed = 5, UseHardCurrency = true };

        Assert.Equal(feature, action.GetDynamicFeatureMainType(_zone.Locator));
        Assert.Equal("open_rift_chest", action.GetDynamicFeatureSubType(_zone.Locator));
        _zone.Execute(action);

        Assert.Equal([call], _zone.Calls);
        Assert.Equal(feature, action.FeatureMainType);
    }

    [Fact]
    public void What_is_no_treasure_cannot_be_opened_as_one()
    {
        _zone.Answer("ZoneTypeLogic.Get", ZoneTypeNames.Key.Bakery);
        var action = new ZoneCollectRandomTreasureAction { EntityId = Entity };

        Assert.Throws<ZoneSimulationException>(() => action.GetDynamicFeatureMainType(_zone.Locator));
        // Executing is refused on its own account, even if nobody has asked for the feature
        // before.
        Assert.Throws<ZoneSimulationException>(() => _zone.Execute(action));
        Assert.Empty(_zone.Calls);
    }
}
