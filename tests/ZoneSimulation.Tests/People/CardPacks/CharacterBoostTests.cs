/*
 * Checks what characters do for a building they are assigned to: shorten productions, multiply the
 * goods, give materials back and raise conversion rewards. A test trains a character until its
 * level brings the skill it needs, assigns it to one of three kinds of work, and then runs
 * productions or asks the boost logic directly. Chances are set to 0 or 100 where a result must be
 * certain. The last test plays a whole sequence of actions through World.Replays instead.
 */
using Modules.ZoneSimulation.Actions.Friendship;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.People;

public class CharacterBoostTests : Village
{
    private const ZoneArchetype Speed = ZoneArchetype.ProcessSpeedBoost;
    private const ZoneArchetype Amount = ZoneArchetype.ProductionAmountBoost;
    private const ZoneArchetype Resources = ZoneArchetype.ProductionAdditionalResourceBoosts;

    /// <summary>
    /// The wheat is the material for the dough; the refund test also counts on exactly 20.
    /// </summary>
    public CharacterBoostTests() => World.Player.StorageContent.Add(new(Key.Wheat, 20));

    private IZoneNpcGachaBoostLogic Boosts => Zone.NpcGachaBoostLogic;

    [Fact]
    public void A_quick_character_shortens_productions_and_gets_quicker_with_its_level()
    {
        var bakery = Place(Key.Bakery);
        Train(Inventor);
        World.Execute(Assign(Inventor, Speed));
        World.Execute(Make(bakery, Key.Dough));
        World.Execute(Make(bakery, Key.Dough));
        // Dough takes 120 seconds without help. A boost of 100 percent halves that to 60, and the
        // 200 percent of level 3 cuts it to a third, 40. The second production waits for the
        // first, and both are rescheduled when the level rises.
        Assert.Equal([60, 120], Ends(bakery));

        Train(Inventor, levels: 2);
        Assert.Equal([40, 80], Ends(bakery));
    }

    /// <summary>
    /// The boost of 100 percent turns one dough into two. Leaving after 10 of the 120 seconds loses
    /// it, even at a chance of 100.
    /// </summary>
    [Theory]
    [InlineData(100, false, 2)]
    [InlineData(100, true, 1)]
    [InlineData(0, false, 1)]
    public void Luck_counts_when_the_character_stays_until_the_production_ends(int chance, bool leaves, int dough)
    {
        SetLuck(Key.Bakery, chance);
        var bakery = Place(Key.Bakery);
        Train(Anila);
        World.Execute(Assign(Anila, Amount));
        World.Execute(Make(bakery, Key.Dough));
        WaitUntil(10);
        if (leaves)
            World.Execute(Assign(Anila, Resources));

        Assert.Equal(dough == 2, Boosts.IsBoostActive(Zone.ProductionLogic.GetAllProductions(bakery)[0], Amount));
        WaitUntil(120);
        World.Execute(Collect(bakery));
        Assert.Equal(dough, Owned(Key.Dough));
    }

    [Fact]
    public void A_production_without_a_character_draws_nothing()
    {
        var bakery = Place(Key.Bakery);
        // Taken before Anila is trained, so neither the training nor the production may draw. She
        // is trained but not assigned.
        var random = Zone.RandomLogic.GetInternalState();
        Train(Anila);

        World.Execute(Make(bakery, Key.Dough));

        Assert.Equal(random, Zone.RandomLogic.GetInternalState());
    }

    [Fact]
    public void A_character_takes_the_place_of_another_and_leaves_its_own()
    {
        Train(Anila);
        Train(Inventor, levels: 2);
        World.Execute(Assign(Anila, Amount));
        World.Execute(Assign(Inventor, Speed));
        // The inventor does not work at this kind of boost, so the answer is false, but the out
        // value still names the building where it is busy.
        Assert.Equal((false, Key.Bakery), (Boosts.TryGetAssignedBoostBuilding(Inventor, Amount, Now, out var elsewhere), elsewhere));
        WaitUntil(10);

        World.Execute(Assign(Inventor, Amount));

        Assert.Equal(Anila, World.Published<ZoneNpcGachaAssignedToBuildingEvent>().Last().PreviousNpcState?.Key);
        Assert.Equal((Inventor, null), (Worker(Amount), Worker(Speed)));
        // The inventor has left the speed boost for Anila's place, so she is the only one free.
        Assert.Equal([Anila], Boosts.GetUnlockedAndUnassignedNpcsForBoostType(Speed, Key.Bakery, Now).Keys);
        // Three assignments have been made, but only one process may remain.
        Assert.Single(World.Home.ProcessData);
    }

    /// <summary>
    /// At level 1 the inventor only has the speed skill for the bakery. The rows fail on the kind
    /// of skill, on the building, and on a kind that is no boost at all.
    /// </summary>
    [Theory]
    [InlineData(Amount, Key.Bakery, "Can not assign npc (InventorNPC) to building type (Bakery). Npc has no compatible boost.")]
    [InlineData(Speed, Key.Dairy, "No Production Boost available for InventorNPC at level 1 for building Dairy")]
    [InlineData(ZoneArchetype.Animals, Key.Bakery, "Invalid boost archetype: Animals")]
    public void An_unfit_character_leaves_everybody_at_work(ZoneArchetype kind, Key building, string refusal)
    {
        Train(Anila);
        Train(Inventor);
        World.Execute(Assign(Anila, Amount));
        World.Execute(Assign(Inventor, Speed));

        World.Refuses(Assign(Inventor, kind, building), refusal);
    }

    [Fact]
    public void A_branch_shares_the_character_of_its_main_building()
    {
        // Anila's skill targets the bakery, so the assignment at the dairy can only work through
        // the main building.
        Design.LocalBranchConfig = [new() { MainBuilding = Key.Bakery, LocalBranchBuilding = Key.Dairy }];
        Train(Anila);

        World.Execute(Assign(Anila, Amount, Key.Dairy));

        Assert.Equal((Anila, Anila), (Worker(Amount), Worker(Amount, Key.Dairy)));
    }

    [Fact]
    public void Characters_at_a_conversion_building_give_goods_back_and_raise_rewards()
    {
        const Key Press = Key.Spring2022_EventBuilding;
        // This moves both luck skills from the bakery to the press, as SetLuck replaces the former
        // targets.
        SetLuck(Press, chance: 100);
        var press = Place(Press);
        var reward = new ZoneIntData(Key.Butter, 3);
        Train(Anila);
        Train(Inventor, levels: 2);
        World.Execute(Assign(Anila, Resources, Press));
        World.Execute(Assign(Inventor, Amount, Press));

        Do(_ => Boosts.TryRollConversionBuildingRefundBoost(press, Key.Wheat, 5));
        Do(_ => Boosts.RollProductionAmountConversionMilestoneBoost(press, 0, ref reward));

        // All 5 wheat come back on top of the 20, and 100 percent more turns the reward of 3 into
        // 6. The lambda captures the local reward, so the change made by ref is visible here.
        Assert.Equal((25, 6), (Owned(Key.Wheat), reward.Value));
    }

    [Fact]
    public void The_lists_pass_over_the_next_level_and_suggest_only_who_would_help()
    {
        // Anila is missing because her very next level brings the skill. The inventor gets it at
        // level 2, so it drops out of the list as soon as it reaches level 1.
        Assert.Equal([Inventor], Boosts.GetLockedNpcsForBoostType(Amount, Key.Bakery).Keys);
        Train(Inventor);
        Assert.Empty(Boosts.GetLockedNpcsForBoostType(Amount, Key.Bakery));
        Assert.Empty(Suggested());

        Place(Key.Bakery);
        Assert.Equal([Inventor], Suggested());

        Train(Anila);
        World.Execute(Assign(Anila, Speed));
        // Anila already does the same speed boost of 100 percent, so the inventor would add
        // nothing until it learns more.
        Assert.Empty(Suggested());

        Train(Inventor, levels: 2);
        Assert.Equal([Inventor], Suggested());
        Assert.False(Boosts.TryGetAllBoostConfigTypesForNpcLevel(Inventor, 3, out var skills));
        // The stronger speed skill replaces the one from level 1, while the skill from level 2 is
        // kept.
        Assert.Equal([SampleTypes.QuickerBaker, SampleTypes.LuckyHand], skills.Select(skill => skill.KeyId));

        IEnumerable<Key> Suggested() => Zone.NpcGachaNpcLogic.GetUnlockedAndUnassignedNpcs(Now);
    }

    [Fact]
    public void From_pack_to_bakery_it_goes_the_same_way_after_every_save()
    {
        var bakery = new EntityId(0);
        // Play is an iterator, so it reads the bakery's id only when it is enumerated, not at this
        // call. Create has to have run by then, or the id would still be 0.
        Worlds.World.Replays(() => Create(out bakery), Play());

        static Worlds.World Create(out EntityId bakery)
        {
            var village = new CharacterBoostTests();
            village.SetLuck(Key.Bakery, chance: 50);
            // With the inventor locked, the three cards are all Anila's, enough for the 2 shards
            // of her first level.
            village.Lock(Key.InventorNPCShard);
            bakery = village.Place(Key.Bakery);
            return village.World;
        }

        IEnumerable<IZoneAction> Play()
        {
            yield return Open(Key.NpcGachaPackDailyFree);
            yield return LevelUp(Anila);
            yield return Assign(Anila, Amount);
            yield return Make(bakery, Key.Dough);
            yield return Assign(Anila, Speed) with { ExecutionTime = At(5) };
            yield return Make(bakery, Key.Dough);
            yield return Collect(bakery) with { ExecutionTime = At(500) };
        }
    }

    private Key? Worker(ZoneArchetype kind, Key building = Key.Bakery) => Boosts.GetAssignedNpc(building, kind, Now)?.Key;

    private static ZoneNpcGachaAssignNpcBoostAction Assign(Key npc, ZoneArchetype kind, Key building = Key.Bakery) =>
        new() { NpcType = npc, BoostArchetype = kind, TargetType = building };
}
