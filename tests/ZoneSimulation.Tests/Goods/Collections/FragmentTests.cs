using Pallmere.ZoneSimulation.Tests.Items;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Collections;

public class FragmentTests
{
    private const Key Tree = Key.LP_PlumTree;
    private const Key Pieces = Key.LP_PlumTree_Fragments;

    private readonly GoodsZone _zone = new();
    private readonly List<ZoneIntData> _costs = [new(Pieces, 10)];

    public FragmentTests()
    {
        _zone.World.Design.FragmentConfig = [new() { Key = Pieces, Building = Tree }];
        _zone.World.Design.Pricing = [new() { ZoneType = Tree, Prices = [new() { Costs = _costs }] }];
    }

    private IZoneFragmentLogic Fragments => _zone.Locator.FragmentLogic;

    [Theory]
    [InlineData(10, 8, 1, false)]
    [InlineData(10, 8, 2, true)]
    [InlineData(10, 10, 15, true)]
    [InlineData(10, 25, 3, false)]
    [InlineData(0, 4, 1, true)]
    public void A_full_set_offers_its_building(int setSize, int held, int added, bool isOffered)
    {
        _costs[0] = new ZoneIntData(Pieces, setSize);
        _zone.World.Player.FragmentState.Add(new() { Key = Pieces, Amount = held });

        Fragments.Add(Pieces, added);

        Assert.Equal(held + added, Fragments.GetFragmentAmountForBuilding(Tree));
        Assert.Equal(isOffered ? [$"NewUnlocksLogic.AddNewUnlock({Tree})"] : [], _zone.Others.Calls);
        Assert.Equal([new(Pieces, held + added, added, held)], _zone.World.Published<ZoneFragmentAmountChangedEvent>());
    }

    [Fact]
    public void Fragments_are_taken_only_from_what_is_there()
    {
        _zone.Refuses($"Cannot deduct fragments for: {Pieces}, no value stored.", () => Fragments.Deduct(Pieces, 1));

        Fragments.Add(Pieces, 3);
        _zone.Refuses($"Cannot deduct fragments for: {Pieces}, current amount: 3, deduction amount: 5", () => Fragments.Deduct(Pieces, 5));

        Fragments.Deduct(Pieces, 3);
        Assert.Equal(0, Assert.Single(_zone.World.Player.FragmentState).Amount);
        Assert.Equal(new(Pieces, 0, 3, 3), _zone.World.Published<ZoneFragmentAmountChangedEvent>().Last());
    }

    [Fact]
    public void Fragments_of_a_building_with_other_costs_are_refused()
    {
        _costs.Add(new ZoneIntData(Key.SoftCurrency, 1));
        _zone.Refuses(
            $"Fragment buildings {Tree} has more than one cost entry, this is not allowed", () => Fragments.Add(Pieces, 1));
    }
}
