/*
 * Tests constructions that are completed step by step, each step taking materials and giving
 * rewards. A test sets the steps of a type, places the object under fog and unveils its area, then
 * sends build actions or, for steps paid in energy, taps. The checks cover prices that depend on
 * the player's level, refusals, and what becomes of an object after its last step.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Construction;

public class ConstructionStepTests
{
    private const Key Pile = Key.EC_ScrapPile_C6S5;

    private readonly World _world = new World().WithObstacles();
    private readonly UnveilGroupId _area;

    public ConstructionStepTests() => _area = _world.AddArea();

    [Fact]
    public void Each_step_takes_its_materials_and_gives_its_reward()
    {
        // The second step costs exactly the two planks that the first one gives, so it can be paid
        // only if the reward arrives in between. That leaves 100 - 30 = 70 coins and no planks.
        _world.SetSteps(Key.Bakery, Step(Key.SoftCurrency, 30, reward: new(Key.Plank, 2)), Step(Key.Plank, 2));
        var bakery = Unveiled(Key.Bakery);
        Assert.True(_world.Simulation.Construction.CanCompleteBuildingStep(bakery));

        _world.Execute(Build(bakery));
        _world.Execute(Build(bakery));

        Assert.Equal((70, 0), (_world.Player.SoftCurrency, _world.Stock(Key.Plank)));
        Assert.Equal([new(Key.Plank, 2)], _world.Loot());
        Assert.Equal([new(bakery, Key.Bakery, 1, 2), new(bakery, Key.Bakery, 2, 2)], _world.Published<ZoneBuildingStepIncreasedEvent>());
        Assert.Equal([Key.Bakery], _world.Simulation.Construction.FindConstructionWithReward(Key.Plank));
        // The finished bakery is still found by its reward above, but a third build is refused.
        _world.Refuses(Build(bakery), $"Construction {bakery} is already at its max step (hc: False)");
    }

    [Fact]
    public void A_step_keeps_the_price_of_the_level_at_which_it_was_reached()
    {
        var table = new EntityId(5);
        _world.Design.LevelBasedAmounts.Add(
            new() { Id = table, Levels = [new() { PlayerLevel = 1, Amount = 10 }, new() { PlayerLevel = 2, Amount = 20 }] });
        // The level-based list takes the place of the plain Wheat price, as the required materials
        // at the end show coins alone.
        var step =
            Step(Key.Wheat, 1) with { RequiredLevelBasedMaterials = [new() { Data = new(Key.SoftCurrency, 1), LevelBasedAmount = table }] };
        _world.SetSteps(Key.Bakery, step, step);
        var bakery = Unveiled(Key.Bakery);
        // The first step was reached at level 1 and keeps its price of 10 although the player now
        // rises to level 2: 100 - 10 = 90. The second step is reached at level 2 and costs 20.
        _world.Execute(new Change(zone => zone.LevelXpLogic.IncreaseXp(10)));

        _world.Execute(Build(bakery));

        Assert.Equal(90, _world.Player.SoftCurrency);
        Assert.Equal([new(Key.SoftCurrency, 20)], _world.Simulation.Construction.GetRequiredMaterials(bakery));
    }

    [Fact]
    public void A_refused_step_takes_nothing()
    {
        _world.SetSteps(Key.Bakery, Step(Key.SoftCurrency, 30, reward: new(Key.Coupon, 1)));
        _world.SetSteps(Key.Dairy, Step(Key.Plank, 1));
        var dairy = _world.AddObject(Key.Dairy, 20, 0);
        var bakery = Unveiled(Key.Bakery);

        _world.Refuses(Build(bakery), "Coupon can not be granted now");
        _world.Refuses(Build(dairy), "Not enough Plank, current Amount: 0, requested: 1");
        // The dairy still lacks its plank, so this message also shows that the stage is checked
        // before the materials.
        _world.Player.CurrentStage = new EntityId(50);
        _world.Refuses(Build(dairy), $"Trying to complete construction on {dairy} that is not within our stage: EntityId: 50");
    }

    [Theory]
    [InlineData(Key.None)]
    [InlineData(Key.Boulder)]
    public void An_energy_construction_takes_a_point_with_each_tap(Key successor)
    {
        // Three taps pay 2 + 1 energy. The first tap pays half a step and publishes no step event;
        // the second and third finish steps 1 and 2.
        _world.SetSteps(Pile, Step(Key.Energy, 2, reward: new(Key.WoodLogs, 3)), Step(Key.Energy, 1));
        _world.Design.UpgradableConfigs.Add(new() { BuildingType = Pile, UpgradeTo = successor });
        var pile = Unveiled(Pile);
        Assert.False(_world.Simulation.Construction.CanCompleteBuildingStep(pile));

        for (var i = 0; i < 3; i++)
            _world.Execute(Tap(pile));

        Assert.Equal((97, 3), (_world.Stock(Key.Energy), _world.Stock(Key.WoodLogs)));
        Assert.Equal([1, 2], _world.Published<ZoneBuildingStepIncreasedEvent>().Select(x => x.CurrentStep));
        // Without a successor the finished pile is removed; with one, the same entity id lives on
        // as a Boulder.
        Assert.Equal(successor == Key.None, _world.Simulation.UnveilInfo.IsEntityRemoved(pile));
        Assert.Equal(successor != Key.None, _world.Simulation.ZoneType.Get(pile) == Key.Boulder);
    }

    private EntityId Unveiled(Key type)
    {
        // The object is added before the area is unveiled, so that its construction begins with
        // the unveiling and at the player's level of that moment.
        var id = _world.AddObject(type, 1, 0);
        _world.Unveil(_area);
        return id;
    }

    private static ZoneCompleteBuildingStepAction Build(EntityId id) => new() { Id = id };
}
