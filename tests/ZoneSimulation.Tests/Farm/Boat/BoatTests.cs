using Modules.ZoneSimulation.Actions.Boat;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class BoatTests : Farmstead
{
    private static readonly ZoneBoatStartBoardingAction Board = new();
    private static readonly ZoneBoatSendAwayAction SendAway = new();
    private static readonly ZoneBoatApplyRewardsAction CollectTiers = new();

    public BoatTests()
    {
        AllowInBarn(Key.Coupon, Key.Whistle, Key.IT_NormalKey_ChestIncident2023);
        World.Player.StorageContent.AddRange(new(Key.Wheat, 20), new(Key.Coupon, 2), new(Key.Whistle, 2));
        Design.ZoneChestEncounterConfig =
            new() { NormalChestItemRequirement = new(Key.IT_NormalKey_ChestIncident2023, 5), BoatKeyRewardCooldown = 1 };
        Design.ZoneBoatConfig = new()
        {
            BoardingTimeSeconds = 100,
            TravelTimeSeconds = 200,
            CrateCount = 3,
            FertilizerCost = 2,
            TutorialOrder = Order(9),
            ScriptedOrdersByLevel =
                [new() { Orders = [Order(1), Order(2), Order(3)] }, new() { Orders = [] }, new() { Orders = [Order(7), Order(8)] }],
        };
    }

    private IZoneBoatLogic Boat => Zone.BoatLogic;

    private BoatState State => Boat.GetBoatState(Now);

    [Fact]
    public void The_first_order_waits_for_its_first_delivery_and_pays_its_tiers_after_the_boat_has_left()
    {
        var loaded = CountForQuest(Key.QuestActionBoatLoadCrate);
        World.Execute(Board);
        WaitUntil(1000);
        Assert.Equal("", Told(Board));
        Assert.Equal(BoatState.Tutorial, State);

        Assert.EndsWith("ProcessScheduled ProcessScheduled BoatRequestComplete BoatDataChanged", Told(Load(0)));
        World.Execute(Load(2) with { UseConsumable = true });
        Assert.Equal((18, 0, 102, 2), (Owned(Key.Wheat), Owned(Key.Coupon), Owned(Key.SoftCurrency), loaded()));
        World.Refuses(CollectTiers, "Rewards have already been applied");
        World.Refuses(Board, "Boat is not ready to be boarded yet");

        WaitUntil(1100);
        World.Refuses(Load(1), "Invalid BoatState SentAway to DepositCrate");
        World.Refuses(SendAway, "Try to send boat away AFTER boarding time is over");

        WaitUntil(1300);
        Assert.Equal(BoatState.Arrived, State);
        World.Refuses(Board, "Rewards must be gathered first");
        World.Execute(CollectTiers);
        Assert.Equal([Coins(30), new(Key.Plank, 1)], LootOf(EntityId.Invalid).Skip(2));
        World.Refuses(CollectTiers, "Rewards have already been applied");
    }

    [Fact]
    public void Orders_follow_the_list_of_the_nearest_level_that_has_one()
    {
        World.Execute(Board);
        World.Execute(Load(0));
        Assert.Equal([1, 3, 1], [NextTrip(), NextTrip(), NextTrip()]);

        Give(Key.CharacterXp, 10);
        Assert.Equal([2, 1], [NextTrip(), NextTrip()]);

        Give(Key.CharacterXp, 20);
        Assert.Equal([2, 7, 8], [NextTrip(), NextTrip(), NextTrip()]);
    }

    [Fact]
    public void A_full_boat_brings_a_chest_key_once_in_a_while()
    {
        World.FeatureFlags["CHEST_ENCOUNTER"] = true;
        foreach (var (start, keys) in new[] { (0, 1), (3599, 1), (3900, 2) })
        {
            WaitUntil(start);
            World.Execute(Board);
            Array.ForEach([0, 1, 2], crate => World.Execute(Load(crate)));
            World.Execute(SendAway);

            Assert.Equal(keys, Owned(Key.IT_NormalKey_ChestIncident2023));
            Assert.Equal((3, true), World.Published<ZoneBoatRewardCollectedEvent>().Select(x => (x.FilledCrates, x.BoatSentAway)).Last());
        }
    }

    [Theory]
    [InlineData(80, true, 7, 2)]
    [InlineData(81, true, 9, 2)]
    [InlineData(0, false, 10, 0)]
    public void The_travel_is_skipped_for_gems_or_whistles(int after, bool gems, int gemsLeft, int whistlesLeft)
    {
        var boat = Place(Key.BoatSignboard);
        World.Execute(Board);
        World.Execute(Load(0));
        World.Execute(SendAway);
        WaitUntil(after);

        World.Execute(Skip(boat, gems));

        Assert.Equal((BoatState.Arrived, gemsLeft, whistlesLeft), (State, Owned(Key.HardCurrency), Owned(Key.Whistle)));
        World.Refuses(Skip(boat, gems), "Attempt to use SkipTravelTimer when TravelProcess is not running");
    }

    [Fact]
    public void What_cannot_be_done_changes_nothing()
    {
        Design.ZoneBoatConfig.TutorialOrder.TierRewards[0].Rewards = [Coins(1), Ungrantable];
        World.Refuses(Load(0), "The boat's order has no request 0");
        World.Refuses(SendAway, "Try to send boat away BEFORE boat boarding");
        World.Execute(Board);
        World.Execute(Load(0));

        World.Refuses(Load(0), "Attempt to partially fill request with index 0 not allowed. FilledRequest value: 2");
        World.Refuses(Load(3), "Index out of range 3");
        World.Refuses(SendAway, NotGrantable);
    }

    [Fact]
    public void A_trip_goes_the_same_way_after_every_save() => World.Replays(
        () => new BoatTests().World, Board, Load(0), Load(1), SendAway, Board with { ExecutionTime = At(200) }, Load(2), SendAway);

    private int NextTrip()
    {
        World.Execute(SendAway);
        World.Now = Now.AddSeconds(200);
        World.Execute(Board);
        return Boat.GetBoatData().OrderConfig.OrderId.Key;
    }

    private static ZoneBoatOrderConfig Order(int id) => new()
    {
        OrderId = new(id),
        Requests = [new() { Request = new(Key.Wheat, 2), Rewards = [Coins(1)] }],
        TierRewards =
            [new() { Rewards = [Coins(10), new(Key.Plank, 1)] }, new() { Rewards = [Coins(20)] }, new() { Rewards = [Coins(40)] }],
    };

    private static ZoneBoatDepositCrateAction Load(int crate) => new() { RequestIndex = 0, CrateIndex = crate, UseConsumable = false };
}
