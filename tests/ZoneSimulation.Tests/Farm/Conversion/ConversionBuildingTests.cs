/*
 * Tests a building that turns offered items into points and pays a reward at each milestone. The
 * constructor configures one press, places it and hands out Wheat and Corn; the tests then convert
 * items, move the clock and read the fill amount, cooldown and stock. A full building starts a
 * cooldown, which can be waited out or skipped for hard currency. Boosts can raise the reward or
 * shorten the cooldown.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class ConversionBuildingTests : Farmstead
{
    private const Key Press = Key.Spring2022_EventBuilding;

    private readonly EntityId _press;

    public ConversionBuildingTests()
    {
        Design.ConversionBuildings =
        [
            new()
            {
                // The amounts of the source resources are points per item: one Wheat fills 10, one
                // Corn 40. Stones are listed with 0 points and are refused just like an item that
                // isn't listed.
                ZoneType = Press,
                CooldownDuration = 600,
                CooldownSkipItem = Key.HardCurrency,
                CooldownSkipItemAmount = 4,
                TargetResource = new(Key.Butter, 2),
                SourceResources = [new(Key.Wheat, 10), new(Key.Corn, 40), new(Key.Stones, 0)],
            },
        ];
        Design.ProductionAmountBoostConfig =
            [new() { ZoneType = Key.CheatProductionAmountBoost, TargetZoneType = Press, Duration = 60, Percent = 50 }];
        _press = Place(Press);
        Give(Key.Wheat, 50);
        Give(Key.Corn, 5);
    }

    private IZoneConversionBuildingLogic Presses => Zone.ConversionBuildingLogic;

    [Theory]
    [InlineData(90, Key.Wheat, 1, 1, 2, 100, 100)]
    [InlineData(100, Key.Wheat, 5, 5, 0, 150, 150)]
    [InlineData(0, Key.Wheat, 40, 30, 6, 300, 0)]
    [InlineData(250, Key.Corn, 5, 2, 2, 300, 30)]
    public void Each_milestone_pays_once_and_a_full_building_carries_the_rest_over(
        int fill, Key item, int offered, int taken, int reward, int shown, int kept)
    {
        // Writes the fill amount straight into the state, so that a case can begin between
        // milestones without paying for it.
        Do(zone => Presses.Data.Set(Presses.Data.Get(_press) with { FillAmount = fill }));
        var owned = Owned(item);
        var seen = (Fill: -1, Produced: false);
        World.Hub.WatchAll(message =>
        {
            // The fill amount is read while the event is being published, because a full building
            // shows 300 at that moment and holds just the carried rest afterwards.
            if (message is ZoneConversionBuildingFillAmountChangedEvent changed)
                seen = (Presses.GetFillAmount(_press), changed.HasProducedGood);
        });

        World.Execute(Convert(item, offered));

        Assert.Equal((taken, reward, kept), (owned - Owned(item), Owned(Key.Butter), Presses.GetFillAmount(_press)));
        Assert.Equal((shown, reward > 0), seen);
        Assert.Equal(shown == 300, Presses.IsOnCooldown(_press, Now));
    }

    [Fact]
    public void A_full_building_takes_nothing_until_its_cooldown_is_over()
    {
        var skip = new ZoneConversionBuildingSkipCooldownAction { Id = _press };
        World.Refuses(skip, "Conversion of building Spring2022_EventBuilding cannot be skipped because is already finished");
        World.Execute(Convert(Key.Wheat, 30));

        // One second before the end of the 600 the building still refuses. The skip takes 4 of 10
        // hard currency, and 12 Wheat then make 120 points: one milestone, and 80 to go until 200.
        WaitUntil(599);
        World.Refuses(Convert(Key.Wheat, 1), "conversion building of type Spring2022_EventBuilding is on cooldown");
        World.Execute(skip);
        World.Execute(Convert(Key.Wheat, 12));

        Assert.Equal(
            (6, 1, 80), (Owned(Key.HardCurrency), Presses.GetMilestonesReached(_press), Presses.GetAmountUntilNextMileStone(_press)));
    }

    [Theory]
    [InlineData(Key.Wheat, 0, "conversion building itemAmount must be greater than 0")]
    [InlineData(Key.Milk, 1, "Invalid conversion item Milk")]
    [InlineData(Key.Stones, 1, "Invalid conversion item Stones")]
    [InlineData(Key.Corn, 6, "Not enough Corn, current Amount: 5, requested: 6")]
    public void Wrong_offers_are_refused(Key item, int amount, string message) => World.Refuses(Convert(item, amount), message);

    [Fact]
    public void All_accepted_items_together_count_towards_the_next_milestone()
    {
        // Leaves 2 Wheat and 2 Corn, worth 20 + 80 = 100 points and just enough for the first
        // milestone. One Wheat less makes 90.
        Do(zone => zone.ItemLogic.Deduct([new(Key.Wheat, 48), new(Key.Corn, 3)], useHardCurrency: false));
        Assert.True(Presses.HasEnoughResources(_press, Now));

        Do(zone => zone.ItemLogic.Deduct(Key.Wheat, 1, useHardCurrency: false));
        Assert.False(Presses.HasEnoughResources(_press, Now));
    }

    [Fact]
    public void A_boost_raises_the_reward_up_to_its_last_instant()
    {
        // Receiving the item starts the boost at second 0. At second 60 the 2 Butter still become
        // 3; at 61 they are 2 again.
        Give(Key.CheatProductionAmountBoost, 1);
        WaitUntil(60);
        World.Execute(Convert(Key.Wheat, 10));
        WaitUntil(61);
        World.Execute(Convert(Key.Wheat, 10));

        Assert.Equal(3 + 2, Owned(Key.Butter));
    }

    [Fact]
    public void A_stopped_speed_boost_announces_the_cooldowns_behind_an_idle_building_too()
    {
        // The first press stays idle and was placed earlier, so the cooldown to announce belongs
        // to a later building.
        var second = Place(Press);
        var boost = EntityId.Invalid;
        Do(zone => boost = zone.BoostLogic.AddProcessSpeedBoost(Key.CheatProcessSpeedBoost, 100, TimeSpan.Zero, default, Press, true));
        World.Execute(Convert(Key.Wheat, 30) with { Id = second });
        Assert.Equal(TimeSpan.FromSeconds(300), Presses.GetRemainingCooldownTime(second, Now));

        WaitUntil(10);
        Do(zone => zone.BoostLogic.StopBoost(boost));

        // At double speed the cooldown took 300 seconds. Once the boost stops, it ends at second
        // 600, its full duration counted from the start, with nothing credited for the ten boosted
        // seconds.
        Assert.Equal(new(Presses.GetCooldownProcess(second), At(600)), World.Published<ZoneProcessScheduledEvent>().Last());
    }

    private ZoneConversionBuildingConvertItemAction Convert(Key item, int amount) =>
        new() { Id = _press, ItemType = item, Amount = amount };
}
