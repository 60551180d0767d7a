using static Modules.GameEnums.ZoneTypeNames;
using static Modules.ZoneSimulation.Info.ZoneAnimalInfo;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class AnimalTests : Henhouse
{
    private readonly EntityId _hen;

    public AnimalTests()
    {
        Design.WeightTableConfigs = [Table("feathers", Key.Plank), Table("extra", Key.Stones)];
        Design.AnimalConfig[0] = Design.AnimalConfig[0] with { LootTable = "feathers", BoostLootTable = "extra" };
        World.Config.Stages[0].ZoneTypeConfigs.Add(new() { EntityId = new(910), ZoneType = Key.Chicken });
        Design.AnimalSpawnPointConfig = [new() { SpawnPointId = new(920), AnimalId = new(910), InstanceOrderIndex = 0 }];
        Assert.Equal(new(920), Zone.AnimalLogic.GetNextSpawnPointIdForAnimalType(Key.Chicken));
        Give(Feed, 6);
        _hen = Place(Key.Chicken);
    }

    [Fact]
    public void A_hen_lays_until_her_gift_is_due_then_sleeps_until_she_is_revived()
    {
        var revive = new ZoneAnimalReviveAction { Id = _hen, AnimalType = default };
        Assert.Equal([600, 1200, 1800], Ends(_hen));
        Assert.Equal(TimeSpan.FromSeconds(1800), Zone.AnimalLogic.GetTimeUntilCyclesFinished(_hen, Now));
        World.Refuses(Collect(_hen), $"Cannot collect from animal: {_hen}, because its int state: Producing");
        World.Refuses(revive, $"Cannot revive: Chicken, {_hen}, because the animal is in state: Producing");

        WaitUntil(1200);
        Assert.EndsWith("FeedDistributed AnimalCollected", Told(Collect(_hen)));
        Assert.Equal([1800, 2400], Ends(_hen));

        WaitUntil(2400);
        World.Execute(Collect(_hen));
        Assert.Equal([0, 2], World.Published<ZoneAnimalCollectedEvent>().Select(x => x.GiftCounter));
        Assert.Equal((4, AnimalState.GiftReady), (Owned(Key.Eggs), InfoOf(_hen).State));

        Assert.EndsWith("LootCollected LootCollected AnimalExhausted", Told(Collect(_hen)));
        Assert.Equal([new(Key.Plank, 1), new(Key.Stones, 1), new(Key.SoftCurrency, 25)], LootOf(_hen).Skip(4));
        Assert.Equal((125, AnimalState.Sleeping), (Owned(Key.SoftCurrency), InfoOf(_hen).State));

        World.Execute(revive);
        Assert.Equal([new(_hen, new(Key.SoftCurrency, 30))], World.Published<ZoneAnimalRevivedEvent>());
        Assert.Equal(95, Owned(Key.SoftCurrency));
        Assert.Equal([3000, 3600], Ends(_hen));
    }

    [Fact]
    public void Boosted_eggs_bring_the_gift_no_nearer_and_the_gift_ends_the_boost()
    {
        var boost = new ZoneAnimalBoostAction { Id = _hen };
        World.Execute(boost);
        World.Refuses(boost, $"Cannot boost animal: {_hen} because it is already boosted");

        LayUntilAsleep();

        Assert.Equal((8, 8), (Owned(Key.Eggs), Owned(Key.HardCurrency)));
        Assert.False(InfoOf(_hen).IsBoosted);
        Assert.Empty(World.Player.ProductionAmountBoosts);
    }

    [Fact]
    public void A_hen_whose_boost_has_been_cleared_away_goes_on()
    {
        World.Execute(new ZoneAnimalBoostAction { Id = _hen });
        WaitUntil(4000);
        World.Execute(Collect(_hen));
        Do(zone => zone.BoostLogic.CleanUpOldBoosts());
        Assert.Empty(World.Player.ProductionAmountBoosts);

        World.Execute(Skip(_hen));
        World.Execute(Collect(_hen));

        Assert.Equal((7, false), (Owned(Key.Eggs), InfoOf(_hen).IsBoosted));
    }

    [Fact]
    public void Reviving_with_a_boost_has_one_price()
    {
        LayUntilAsleep();

        Assert.EndsWith("FeedDistributed ProcessScheduled AnimalBoosted", Told(new ZoneAnimalReviveAndBoostAction { Id = _hen }));

        Assert.Equal((AnimalState.Producing, true, 5), (InfoOf(_hen).State, InfoOf(_hen).IsBoosted, Owned(Key.HardCurrency)));
        Assert.Empty(World.Published<ZoneAnimalRevivedEvent>());
    }

    [Fact]
    public void A_hen_that_was_boosted_in_her_sleep_is_not_charged_for_a_second_boost()
    {
        LayUntilAsleep();
        World.Execute(new ZoneAnimalBoostAction { Id = _hen });

        World.Refuses(new ZoneAnimalReviveAndBoostAction { Id = _hen }, $"Cannot boost animal: {_hen} because it is already boosted");
    }

    [Fact]
    public void Animals_are_numbered_within_their_type_and_the_spawn_points_run_out()
    {
        var cow = Place(Key.Cow);
        var second = Place(Key.Chicken);
        var animals = Zone.AnimalLogic;

        Assert.Equal((0, 1, "Chicken1"), (animals.GetPatternIndex(cow), animals.GetPatternIndex(second), InfoOf(second).Name));
        Assert.Equal(AnimalState.NoFeed, InfoOf(cow).State);
        Assert.Throws<InvalidOperationException>(() => animals.GetNextSpawnPointIdForAnimalType(Key.Chicken));
        World.Refuses(
            new Change(_ => animals.GetNextAnimalIdOfType(Key.Chicken)), "Could not find entity for the next entity of type: Chicken");
    }

    private void LayUntilAsleep()
    {
        foreach (var second in (int[])[1800, 2400, 2401])
        {
            WaitUntil(second);
            World.Execute(Collect(_hen));
        }
    }

    private static ZoneWeightTableConfig Table(string id, Key item) =>
        new() { TableId = id, ItemsConfig = [new() { Key = item, Amount = 1, Weight = 1 }] };
}
