/*
 * Checks how boosts change production time, produced amounts, extra resources, stage loot, order
 * rewards and companion chances. The constructor writes the boost configs into the design and
 * places one bakery; the tests then start boosts through Give, an action or BoostLogic and read
 * the effect from end times, loot or modifiers. End times are seconds since the start of the test,
 * and an unboosted Dough takes 120. The order of queueing, waiting and boosting is what most
 * production tests are about, since a boost can also reschedule productions that are already
 * queued.
 */
using Modules.ZoneSimulation.Actions.TileEvent;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Boosts;

public class BoostTests : Farmstead
{
    private const Key Speed = Key.CheatProcessSpeedBoost;
    private const Key Amount = Key.CheatProductionAmountBoost;
    private const Key Orders = Key.MasonFriendshipProductionBoost;
    private const Key Loot = Key.StageResourceLootBoostMSE01;

    private readonly EntityId _bakery;

    public BoostTests()
    {
        // Without ingredients the tests can queue Dough with no stock. Three goods per production
        // make a 50 percent bonus fall on a fraction, and both buildings can make it.
        ChangeRecipe(
            Key.Dough, recipe => recipe with { Ingredients = [], ProducedGoodsAmount = 3, ProductionLocations = [Key.Bakery, Key.Dairy] });
        // Makes the dairy a branch of the bakery, so that a boost aimed at the bakery reaches it
        // too.
        Design.LocalBranchConfig = [new() { MainBuilding = Key.Bakery, LocalBranchBuilding = Key.Dairy }];
        Design.ProcessSpeedBoostConfig = [new() { ZoneType = Speed, TargetType = Key.Bakery, Duration = 100, Percent = 100 }];
        Design.ProductionAmountBoostConfig =
            [new() { ZoneType = Amount, TargetZoneType = Key.Bakery, Duration = 10, Percent = 50, Additional = 1 }];
        Design.OrderRewardBoostConfig = [new() { ZoneType = Orders, NpcType = Key.MasonNPC, ItemType = Key.SoftCurrency, Percent = 15 }];

        Key[] companion = [Key.MasonBuddyDropBoost1, Key.MasonBuddyDropBoost2, Key.MasonBuddyDropBoost3];
        Design.BuddyDropBoostConfig =
        [
            .. companion.Select(type => new ZoneBuddyDropBoostConfig
            {
                ZoneType = type, BuddyType = Key.MasonNPC, Duration = 50, Percent = 5,
            }),
        ];
        // Ties the three companion boosts to successive levels of the character, one as the reward
        // of each level.
        Design.NpcGachaConfig =
        [
            new()
            {
                NpcType = Key.MasonNPC,
                LevelDefinitions = [.. companion.Select(type => new ZoneLevelDefinition { LevelUpRewards = [new(type, 1)] })],
            },
        ];

        Design.StageResourceBoostConfigs =
        [
            new()
            {
                BoostType = Loot,
                PercentageBoost = 30,
                BoostDuration = 60,
                BoostActivationCost = new(Key.SoftCurrency, 40),
                BoostsPerStage =
                [
                    new() { StageId = EntityIdConstants.HomeStage, BoostedZoneTypes = [Key.Stones] },
                    new() { StageId = new(77), BoostedZoneTypes = [Key.Plank] },
                ],
            },
        ];
        _bakery = Place(Key.Bakery);
    }

    private IZoneBoostLogic Boosts => Zone.BoostLogic;

    /// <summary>
    /// Percentages are summed before they divide the 120 seconds: 120 / 1.5 = 80, and 50 with 100
    /// gives 120 / 2.5 = 48. At -100 the divisor would be zero, and the production ends at once.
    /// </summary>
    [Theory]
    [InlineData(new[] { 50 }, 80)]
    [InlineData(new[] { 50, 100 }, 48)]
    [InlineData(new[] { -100 }, 0)]
    public void Speed_boosts_add_up(int[] percents, int end)
    {
        foreach (var percent in percents)
            AddSpeed(percent, mustEnclose: false);

        World.Execute(Make(_bakery, Key.Dough));

        Assert.Equal([end], Ends(_bakery));
        Assert.Equal(end, World.Published<ZoneProductionStartedEvent>().Single().RuntimeInSeconds);
    }

    [Fact]
    public void A_late_boost_speeds_up_whole_productions_in_the_building_and_its_branch()
    {
        var branch = Place(Key.Dairy);
        QueueTwo(_bakery);
        QueueTwo(branch);
        WaitUntil(30);

        Give(Speed, 1);

        // The running production is recalculated from its start, not from the boost: 120 / 2 = 60,
        // where speeding up just the remaining 90 seconds would give 75. The next one follows from
        // 60 to 120.
        Assert.Equal([60, 120], Ends(_bakery));
        Assert.Equal([60, 120], Ends(branch));
        Assert.Contains(new(Zone.ProductionLogic.GetAllProductions(branch)[0], At(60)), World.Published<ZoneProcessScheduledEvent>());
    }

    [Fact]
    public void What_a_boost_finishes_makes_way_for_the_next_production_at_once()
    {
        QueueTwo(_bakery);
        WaitUntil(70);

        Give(Speed, 1);

        // At double speed the first production would have ended at 60, which is already past at
        // 70. The next one can't start in the past, so it runs from 70 to 130.
        Assert.Equal([60, 130], Ends(_bakery));
    }

    [Fact]
    public void A_boost_that_has_to_enclose_passes_over_what_began_before_it()
    {
        QueueTwo(_bakery);
        WaitUntil(30);

        AddSpeed(100, mustEnclose: true);

        // The first production began at 0, before the boost at 30, and keeps its 120 seconds. The
        // second begins inside the boost and takes 60.
        Assert.Equal([120, 180], Ends(_bakery));
    }

    [Fact]
    public void What_was_finished_under_a_boost_stays_finished_when_it_is_stopped()
    {
        var boost = AddSpeed(100, mustEnclose: true);
        QueueTwo(_bakery);
        WaitUntil(70);

        var stop = new Change(zone => zone.BoostLogic.StopBoost(boost));
        World.Execute(stop);

        // Without the boost the first production would last until 120, but it was done at 60, so
        // its end is capped at the present, 70. The second keeps its start at 60 and gets its full
        // 120 seconds back, ending at 180.
        Assert.Equal([70, 180], Ends(_bakery));
        World.Refuses(stop, "Cannot stop a boost that is not running");
    }

    [Fact]
    public void An_ended_boost_stays_until_the_goods_that_it_raised_are_collected()
    {
        Give(Amount, 1);
        // The boost lasts 10 seconds, and a production that starts exactly at its end still
        // counts. The second starts at 130 and gets nothing.
        WaitUntil(10);
        QueueTwo(_bakery);
        WaitUntil(500);
        // The boost is long over here, but this clean-up has to keep it, because the uncollected
        // first production still needs it for its amount.
        Do(zone => zone.BoostLogic.CleanUpOldBoosts());

        World.Execute(Collect(_bakery));
        Do(zone => zone.BoostLogic.CleanUpOldBoosts());
        Assert.Empty(World.Player.ProductionAmountBoosts);

        World.Execute(Collect(_bakery));
        // 3 goods plus half of them plus 1 is 5.5, of which 5 are given. The unboosted production
        // gives the plain 3.
        Assert.Equal([5, 3], LootOf(_bakery).Select(loot => loot.Value));
        Assert.Empty(World.Home.ProcessData);
    }

    /// <summary>
    /// The first production ends at 120, so a helper who stays exactly that long is enough, and one
    /// who leaves at 119 brings nothing.
    /// </summary>
    [Theory]
    [InlineData(120, 2)]
    [InlineData(119, 0)]
    public void Extra_resources_come_with_their_production_if_the_helper_stayed_to_its_end(int helperSeconds, int planks)
    {
        QueueTwo(_bakery);
        Do(zone =>
        {
            var helper = zone.EntityManager.CreateGachaNpcAssign(new EntityId(5));
            zone.ProcessLogic.Start(helper, Now, TimeSpan.FromSeconds(helperSeconds));
            var first = zone.ProductionLogic.GetAllProductions(_bakery)[0];
            // The extra planks are bound to the first production, so the second brings none
            // although the boost runs for 240 seconds: 2 planks in total, not 4.
            zone.BoostLogic.AddProductionAdditionalResourceBoost(
                Amount, [new(Key.Plank, 2)], Now, TimeSpan.FromSeconds(240), default, Key.None, first, true, helper);
        });
        WaitUntil(240);

        World.Execute(Collect(_bakery));
        World.Execute(Collect(_bakery));

        Assert.Equal(planks, Owned(Key.Plank));
        // The loot of the extra planks names no building as its source, so it is looked up under
        // the invalid id.
        Assert.Equal(planks, LootOf(EntityId.Invalid).Sum(loot => loot.Value));
    }

    [Fact]
    public void A_loot_boost_is_bought_one_at_a_time_and_counts_on_its_stages()
    {
        var buy = new ZoneAddStageResourceLootBoostAction { BoostType = Loot };
        Assert.EndsWith("ProcessScheduled StageResourceLootBoostStarted", Told(buy));
        World.Refuses(buy, "Boost of type StageResourceLootBoostMSE01 already active.");
        // The end is inclusive: the boost counts at 60 and no longer at 61. Plank is listed just
        // for stage 77, so the query without a stage gives 0.
        Assert.Equal((30, 0), (Boosts.GetStageResourceLootBoost(Key.Stones, At(60)), Boosts.GetStageResourceLootBoost(Key.Plank, Now)));
        Assert.False(Boosts.IsStageResourceLootBoostActive(Key.Stones, At(61)));

        WaitUntil(60);
        // At the very second the old boost ends a new one can be bought, and it runs 60 seconds
        // from now. The two purchases bring the soft currency from 100 to 20, too little for a
        // third.
        World.Execute(buy);
        Assert.Equal(At(120), Boosts.GetStageResourceLootBoostEndTime(Loot));

        WaitUntil(120);
        World.Refuses(buy, "Not enough SoftCurrency, current Amount: 20, requested: 40");
        World.Refuses(new Change(zone => zone.BoostLogic.AddBoost(Loot, default)), "Unhandled Boost type StageResourceLootBoostMSE01");
    }

    [Fact]
    public void Order_and_companion_boosts_count_for_their_character()
    {
        Give(Orders, 1);
        Give(Key.MasonBuddyDropBoost1, 1);
        Give(Key.MasonBuddyDropBoost2, 1);

        // 15 percent on 10 is 11.5, paid as 11. The config sets no duration, so the boost still
        // counts much later.
        Assert.Equal(11, Boosts.GetBoostedOrderRewardAmount(Key.MasonNPC, Key.SoftCurrency, 10, At(100_000)));
        // 100 is the neutral modifier, given when either the item or the character does not match
        // the boost.
        Assert.Equal(100, Boosts.GetOrderRewardModifier(Key.MasonNPC, Key.CharacterXp, Now));
        Assert.Equal(100, Boosts.GetOrderRewardModifier(Key.BakeryNPC, Key.SoftCurrency, Now));
        // Two companion boosts of 5 percent add up, and they still count at second 50, their last.
        Assert.Equal(10, Boosts.GetBuddyRewardChanceModifier(Key.MasonNPC, At(50)));
        Assert.Equal(0, Boosts.GetBuddyRewardChanceModifier(Key.MasonNPC, At(51)));
    }

    [Fact]
    public void Stopping_all_spares_boosts_without_an_end_and_stopping_by_type_does_not()
    {
        Give(Amount, 1);
        Give(Speed, 1);
        Give(Orders, 1);
        // A duration of zero means no end, which is why StopAllBoosts passes over this boost while
        // it stops the timed one of the same type.
        var endless = AddSpeed(50, mustEnclose: false);
        WaitUntil(5);

        Do(zone => zone.BoostLogic.StopAllBoosts());
        Assert.Equal([endless], Boosts.ProcessSpeedBoostData.GetKeys());
        Assert.Empty(Boosts.ProductionAmountBoostData);

        Do(zone => zone.BoostLogic.StopAllOldFriendshipBoosts(Now, [Speed], [], [Orders]));
        Assert.Empty(Boosts.ProcessSpeedBoostData);
        Assert.Single(Boosts.OrderRewardBoostData);
    }

    [Fact]
    public void A_boost_without_a_process_is_not_half_removed()
    {
        var boost = AddSpeed(50, mustEnclose: false);
        // Takes the boost's process away first, so that removing the boost meets a missing process
        // and has to be refused.
        Do(zone => zone.ProcessLogic.Remove(zone.ProcessLogic.GetProcessId(boost)));

        World.Refuses(new Change(zone => zone.EntityManager.RemoveBoost(boost)), $"Cannot find any process for: {boost}");
    }

    /// <summary>
    /// Speed is told as time saved: 100 percent faster halves the time, hence -50%. The second
    /// companion boost shows 10 because it includes the 5 of the level before it. The space after
    /// the percent sign stays when there is no additional amount.
    /// </summary>
    [Theory]
    [InlineData(Speed, "-50% ")]
    [InlineData(Amount, "+50% +1")]
    [InlineData(Orders, "+15% ")]
    [InlineData(Key.MasonBuddyDropBoost2, "+10% ")]
    public void A_boost_tells_its_effect(Key type, string text) => Assert.Equal(text, Boosts.GetBoostEffectText(type));

    /// <summary>
    /// Adds a speed boost without an end to the bakery, bypassing the config so that a test can
    /// choose the percentage. With mustEnclose it applies just to productions that begin after it.
    /// The id is carried out of the lambda through the local variable.
    /// </summary>
    private EntityId AddSpeed(int percent, bool mustEnclose)
    {
        var id = EntityId.Invalid;
        Do(zone => id = zone.BoostLogic.AddProcessSpeedBoost(Speed, percent, TimeSpan.Zero, _bakery, Key.None, mustEnclose));
        return id;
    }

    private void QueueTwo(EntityId building)
    {
        World.Execute(Make(building, Key.Dough));
        World.Execute(Make(building, Key.Dough));
    }
}
