using Modules.ZoneSimulation.Actions.AnimalEncounter;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Animals;

public class AnimalEncounterTests
{
    private readonly World _world = new World().WithObstacles(energy: 50);
    private readonly UnveilGroupId _glade, _behind;
    private readonly EntityId _fox;

    public AnimalEncounterTests()
    {
        _glade = _world.AddArea();
        _behind = _world.AddArea();
        _world.Connect(_glade, _behind);
        _fox = _world.AddObject(Key.AE_fox, 1, 1);
    }

    private ZoneResearchAnimalEncounterAction Spin => new() { Id = _fox };

    [Fact]
    public void A_researched_animal_gives_its_reward_and_clears_the_way()
    {
        Define(new(Key.Energy, 5), required: 50, weights: [0, 1]);
        _world.Unveil(_glade);
        _world.Execute(Spin);
        _world.Refuses(Tap(_fox), $"Cannot collect reward because AnimalEncounter {_fox} is not solved");
        _world.Execute(Spin);
        _world.Refuses(Spin, $"AnimalEncounter {_fox} is already solved!");
        Assert.False(_world.Simulation.UnveilInfo.IsGroupUnveiled(_behind));

        _world.Execute(Tap(_fox));

        var encounters = _world.Simulation.AnimalEncounter;
        Assert.Equal((60, 40, 2), (encounters.GetCurrentResearchAmount(_fox), _world.Stock(Key.Energy), _world.Stock(Key.Milk)));
        Assert.Equal((1, 1), (encounters.GetTotalCompletedEncounters(), encounters.GetCompletedEncounters(Key.AE_fox, Home)));
        Assert.True(_world.Simulation.UnveilInfo.IsGroupUnveiled(_behind));
        _world.Refuses(Tap(_fox), $"Reward for AnimalEncounter {_fox} was already collected");
    }

    [Fact]
    public void Each_spin_takes_one_draw_and_lands_by_weight()
    {
        Define(new(Key.SoftCurrency, 1), required: 9999, weights: [1, 3, 6]);
        _world.Unveil(_glade);
        var dice = new ZoneRandomLogic(_world.Player.RngState);
        int[] segmentOfDraw = [0, 1, 1, 1, 2, 2, 2, 2, 2, 2];

        for (var i = 0; i < 40; i++)
            _world.Execute(Spin);

        Assert.Equal(
            Enumerable.Range(0, 40).Select(_ => segmentOfDraw[dice.Roll(10)]).ToArray(),
            _world.Published<ZoneAnimalEncounterResearchedEvent>().Select(spin => spin.WheelIndex));
    }

    [Theory]
    [InlineData(Key.Wheat, 1, true, "Not enough Wheat to research AnimalEncounter")]
    [InlineData(Key.Energy, 0, true, "The research wheel of AE_fox has no segment to draw")]
    [InlineData(Key.Energy, 1, false, "Can not find ZoneAnimalEncounterState to EntityId: EntityId: 1000")]
    public void A_spin_that_cant_be_made_is_not_paid(Key cost, int weight, bool isUnveiled, string refusal)
    {
        Define(new(cost, 5), required: 50, weights: [weight]);
        if (isUnveiled)
            _world.Unveil(_glade);

        _world.Refuses(Spin, refusal);
    }

    private void Define(ZoneIntData cost, int required, int[] weights) => _world.Design.AnimalEncounterConfig.Add(new()
    {
        ZoneType = Key.AE_fox,
        SpinCost = cost,
        RequiredResearchAmount = required,
        ResearchWheel = [.. weights.Select(weight => new AnimalEncounterWheelEntry { Weight = weight, ResearchAmount = 30 })],
        Rewards = [new(Key.Milk, 2)],
    });
}
