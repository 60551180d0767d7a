/*
 * Runs energy, its boosts and the piggy banks that collect spent resources against one World per
 * test, whose clock is moved by hand. Some tests only ask the energy provider about a moment,
 * which changes nothing, while others execute actions and then read the stock and the published
 * events. The piggy bank tests go through OpenBank, which has to run before anything is spent,
 * because it sets the balance and the bank's terms and hands back the bank with the actions that
 * activate and sell it.
 */
using Modules.ZoneSimulation.Actions.PiggyBank;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Energy;

/// <summary>Tests energy that regenerates one point per minute, up to 20.</summary>
public class EnergyTests
{
    /// <summary>
    /// The 5 energy are the base of the sums below, such as 5 + 2 + 3 with a boost or 5 + 3 * 10
    /// after three snacks.
    /// </summary>
    private readonly World _world = new World().WithObstacles(energy: 5);

    private IZoneEnergyProvider Energy => _world.Simulation.Energy;

    /// <summary>
    /// After 150 seconds two whole minutes have made 5 into 7, and 30 seconds of the third are
    /// left. At exactly 20 the clock still runs, so 70 seconds leave 50, but above the cap a full
    /// minute is shown. A moment before the last change neither takes energy away nor lengthens the
    /// wait. The huge number of seconds checks that the cap holds near the upper end of an int.
    /// </summary>
    [Theory]
    [InlineData(5, -10, 5, 60)]
    [InlineData(5, 59, 5, 1)]
    [InlineData(5, 150, 7, 30)]
    [InlineData(5, 2_000_000_010, 20, 30)]
    [InlineData(20, 70, 20, 50)]
    [InlineData(21, 70, 21, 60)]
    public void Energy_grows_up_to_the_cap(int stored, int seconds, int expected, int secondsToNext)
    {
        _world.Player.EnergyData.LastEnergyValue = stored;
        var then = _world.Now.AddSeconds(seconds);

        Assert.Equal(
            (expected, secondsToNext), (Energy.GetCurrentEnergy(then), Energy.GetDurationToNextEnergyGeneration(then).TotalSeconds));
    }

    [Fact]
    public void A_new_player_gathers_energy_from_the_first_moment()
    {
        // Three minutes since the creation give three points, so growth counts from CreationTime
        // and needs no earlier spending.
        _world.Player.CreationTime = _world.Now.AddMinutes(-3);
        Assert.Equal(3, _world.Stock(Key.MergeTwoEnergy));
    }

    /// <summary>
    /// With a boost that ended after 2 of the 3 minutes, those two count twice: 5 + 2 * 2 + 1 = 10.
    /// A boost that runs until minute 4 hasn't ended at the moment asked about, so it adds nothing
    /// yet and 5 + 3 remain.
    /// </summary>
    [Theory]
    [InlineData(2, 5 + 2 + 3)]
    [InlineData(4, 5 + 3)]
    public void The_time_before_a_boost_ended_counts_twice(int boostMinutes, int expected)
    {
        _world.Player.EnergyBoosts.Add(
            new() { Boost = Key.EnergyPassRewardReduceRegenTime, ExpiryTime = _world.Now.AddMinutes(boostMinutes) });
        Assert.Equal(expected, Energy.GetCurrentEnergy(_world.Now.AddMinutes(3)));
    }

    [Fact]
    public void Spending_reports_what_has_grown_and_keeps_the_point_that_was_begun()
    {
        // 100 seconds are one finished point and 40 seconds of the next.
        _world.Now = _world.Now.AddSeconds(100);
        _world.Execute(Spend(Key.Energy, 4));
        Assert.Empty(_world.Published<ZoneEnergyIsZeroEvent>());
        _world.Execute(Spend(Key.Energy, 2));

        // The grown point is reported first, as 5 to 6, so that the spending starts from the true
        // value. The second spending finds nothing new, as the clock stands still.
        Assert.Equal(
            [(5, 6, ItemCollectContext.EnergyOverTime), (6, 2, ItemCollectContext.Undefined), (2, 0, ItemCollectContext.Undefined)],
            _world.Published<ZoneEnergyChangedEvent>().Select(x => (x.PreviousEnergyValue, x.NewEnergyValue, x.Context)));
        Assert.Equal([new(Key.Energy)], _world.Published<ZoneEnergyIsZeroEvent>());
        // The 40 seconds begun before the spending still count: with 20 more they complete a
        // minute.
        Assert.Equal(1, Energy.GetCurrentEnergy(_world.Now.AddSeconds(20)));
        _world.Refuses(new Change(zone => zone.EnergyLogic.DeductEnergy(-1)), "Investing negative energy (-1) is not allowed");
    }

    [Fact]
    public void A_snack_gives_energy_beyond_the_cap()
    {
        // Milk is listed without an amount, which isn't enough to make it an energy consumable.
        _world.Design.EnergyConsumablesConfig =
            [new() { ConsumableType = Key.Butter, EnergyAmount = 10 }, new() { ConsumableType = Key.Milk }];

        _world.Execute(new Change(zone => zone.ItemLogic.Add(Key.Butter, 3, ItemCollectContext.Undefined)));

        // 5 + 3 * 10 = 35, so the cap of 20 limits growth but not gifts.
        Assert.Equal(35, _world.Stock(Key.Energy));
        Assert.False(Energy.IsEnergyConsumable(Key.Milk));
        Assert.False(_world.Simulation.RiftEnergy.IsEnergyConsumable(Key.Butter));
    }

    [Theory]
    [InlineData(Key.Energy)]
    [InlineData(Key.RiftEnergy)]
    [InlineData(Key.HardCurrency)]
    public void A_piggy_bank_fills_with_what_is_spent_while_it_is_open(Key resource)
    {
        var (bank, activate, purchase) = OpenBank(resource);
        // This point is spent before the activation and must not reach the bank. Otherwise the
        // fill below would be 4 of 5 instead of 3 of 5.
        _world.Execute(Spend(resource, 1));
        Assert.Empty(_world.MessagesOf(purchase));

        Assert.Single(_world.MessagesOf(activate));
        _world.Execute(Spend(resource, 3));
        // Activating an open bank again does nothing, and the 3 points in it stay.
        Assert.Empty(_world.MessagesOf(activate));
        // 3 of 5 is a fill of 0.6, still below the threshold of 4 that allows a purchase.
        Assert.Equal((false, 0.6f), (bank.IsPiggyBankPurchasePossible(), bank.GetPiggyBankFillPercentage()));
        _world.Execute(Spend(resource, 3));
        // 3 + 3 would be 6, but the bank stops at its maximum of 5.
        Assert.Equal((5, true), (bank.GetInvestedAmount(), bank.IsPiggyBankFull()));
        // The end is exclusive: a bank opened for 30 seconds is closed at second 30.
        Assert.False(bank.IsPiggyBankActive(_world.Now.AddSeconds(30)));

        _world.Execute(purchase);

        // 1 + 3 + 3 = 7 were spent. The bank pays 150 percent of 5, which is 7.5 and is rounded
        // down to 7, and it is empty afterwards.
        Assert.Equal((10 - 7 + 7, 0), (_world.Stock(resource), bank.GetInvestedAmount()));
        Assert.Equal([new("piggy", new(resource, 7))], _world.Published<PiggyBankShopOfferPurchaseServerConfirmationEvent>());
    }

    [Fact]
    public void A_piggy_bank_that_is_paid_for_when_the_next_one_is_empty_gives_what_each_sold_bank_contains()
    {
        var (_, activate, purchase) = OpenBank(Key.Energy);
        _world.Execute(activate);

        _world.Execute(purchase);

        // Nothing was invested, so the payout is reckoned from the activation threshold of 4, the
        // least that a bank holds when it can be sold: 4 * 150 / 100 = 6.
        Assert.Equal(10 + 4 * 150 / 100, _world.Stock(Key.Energy));
    }

    [Fact]
    public void A_full_piggy_bank_reports_only_what_it_took()
    {
        _world.Execute(OpenBank(Key.Energy).Activate);
        // The bank takes 3, then 2 of the next 3, then nothing, so the third spending publishes no
        // change.
        foreach (var energy in (int[])[3, 3, 3])
            _world.Execute(Spend(Key.Energy, energy));

        Assert.Equal([new(NewValue: 3, Delta: 3), new(NewValue: 5, Delta: 2)], _world.Published<ZoneEnergyPiggyBankInvestmentChanged>());
    }

    /// <summary>Opens a piggy bank. The player has 10 of the resource, and only its bank is defined.</summary>
    private (IZonePiggyBankInfo Bank, IZoneAction Activate, IZoneAction Purchase) OpenBank(Key resource)
    {
        var now = _world.Now;
        var design = _world.Design;
        _world.Player.UnlockedFeatures.Add(Key.PremiumFeature);
        _world.Player.EnergyData.LastEnergyValue = 10;
        // This replaces the whole record, so it needs its own timestamp. With the current time,
        // nothing has grown on top of the 10.
        _world.Player.RiftEnergyData = new() { LastEnergyValue = 10, LastEnergyConsumptionTimestamp = now };
        switch (resource)
        {
            case Key.Energy:
                design.ZonePiggyBankConfig = Terms<ZonePiggyBankConfig>();
                return (_world.Simulation.EnergyPiggyBankInfo,
                    new ZoneActivateEnergyPiggyBankAction { ActivationTime = now, DurationInSeconds = 30 },
                    new ZonePurchaseEnergyPiggyBankRewardAction());
            case Key.RiftEnergy:
                design.ZoneRiftEnergyPiggyBankConfig = Terms<ZoneRiftEnergyPiggyBankConfig>();
                return (_world.Simulation.RiftEnergyPiggyBankInfo,
                    new ZoneActivateRiftEnergyPiggyBankAction { ActivationTime = now, DurationInSeconds = 30 },
                    new ZonePurchaseRiftEnergyPiggyBankRewardAction());
            // Stands for hard currency. Its balance isn't set here, so the tests rely on the 10
            // that a World starts with.
            default:
                design.ZoneDiamondPiggyBankConfig = Terms<ZoneDiamondPiggyBankConfig>();
                return (_world.Simulation.DiamondPiggyBankInfo,
                    new ZoneActivateDiamondPiggyBankAction { ActivationTime = now, DurationInSeconds = 30 },
                    new ZonePurchaseDiamondPiggyBankRewardAction());
        }
    }

    /// <summary>
    /// The three config types share an interface, so the same numbers hold for whichever bank is
    /// opened.
    /// </summary>
    private static T Terms<T>()
        where T : IZonePiggyBankConfig, new() =>
        new() { ActivationThreshold = 4, MaximumAmount = 5, PayoutPercentage = 150, OfferId = "piggy" };

    private static Change Spend(Key resource, int amount) => new(zone => zone.ItemLogic.Deduct(resource, amount, useHardCurrency: true));
}
