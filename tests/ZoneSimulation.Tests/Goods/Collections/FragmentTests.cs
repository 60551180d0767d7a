/*
 * Tests fragments, pieces that are counted up until a full set pays for a building. The
 * constructor links the pieces to a plum tree whose price is a number of these pieces. Tests
 * change the shared cost list after setup, then add or deduct pieces and check the stored amount,
 * the offer and the event.
 */
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Collections;

public class FragmentTests : Farmstead
{
    private const Key Tree = Key.LP_PlumTree;
    private const Key Pieces = Key.LP_PlumTree_Fragments;

    /// <summary>
    /// The same list object sits in the pricing config, so changing it here changes the tree's
    /// price.
    /// </summary>
    private readonly List<ZoneIntData> _costs = [new(Pieces, 10)];

    public FragmentTests()
    {
        Design.FragmentConfig = [new() { Key = Pieces, Building = Tree }];
        Design.ConstructionConfigs = [new() { ZoneType = Tree, ShowInBuildMenuScreen = true }];
        Design.Pricing = [new() { ZoneType = Tree, Prices = [new() { Costs = _costs }] }];
    }

    private IZoneFragmentLogic Fragments => Zone.FragmentLogic;

    /// <summary>
    /// The building is offered when the addition completes another set: from 10 to 25 passes 20,
    /// while from 25 to 28 passes no multiple of 10. A set size of 0 also leads to an offer and
    /// must not fail.
    /// </summary>
    [Theory]
    [InlineData(10, 8, 1, false)]
    [InlineData(10, 8, 2, true)]
    [InlineData(10, 10, 15, true)]
    [InlineData(10, 25, 3, false)]
    [InlineData(0, 4, 1, true)]
    public void A_full_set_offers_its_building(int setSize, int held, int added, bool isOffered)
    {
        _costs[0] = new ZoneIntData(Pieces, setSize);
        World.Player.FragmentState.Add(new() { Key = Pieces, Amount = held });

        Do(_ => Fragments.Add(Pieces, added));

        Assert.Equal(held + added, Fragments.GetFragmentAmountForBuilding(Tree));
        Assert.Equal(isOffered, Zone.NewUnlocksLogic.IsUnseen(Tree));
        Assert.Equal([new(Pieces, held + added, added, held)], World.Published<ZoneFragmentAmountChangedEvent>());
    }

    [Fact]
    public void Fragments_are_taken_only_from_what_is_there()
    {
        Refuses($"Cannot deduct fragments for: {Pieces}, no value stored.", () => Fragments.Deduct(Pieces, 1));

        Do(_ => Fragments.Add(Pieces, 3));
        Refuses($"Cannot deduct fragments for: {Pieces}, current amount: 3, deduction amount: 5", () => Fragments.Deduct(Pieces, 5));

        Do(_ => Fragments.Deduct(Pieces, 3));
        // The entry stays with amount 0 after the last piece is taken.
        Assert.Equal(0, Assert.Single(World.Player.FragmentState).Amount);
        // The event carries the new amount, the change and the old amount; a deduction is reported
        // without a minus sign.
        Assert.Equal(new(Pieces, 0, 3, 3), World.Published<ZoneFragmentAmountChangedEvent>().Last());
    }

    [Fact]
    public void Fragments_of_a_building_with_other_costs_are_refused()
    {
        _costs.Add(new ZoneIntData(Key.SoftCurrency, 1));
        Refuses(
            $"Fragment buildings {Tree} has more than one cost entry, this is not allowed", () => Fragments.Add(Pieces, 1));
    }
}
