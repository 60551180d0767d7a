/*
 * Checks homes in which a character lives and produces friendship points. The constructor sets a
 * production time of 300 seconds, 4 points per collection and a cooldown of 200 seconds after a
 * move. Tests place homes, move characters in with MoveIn, and then let time pass or pay gems to
 * skip it. Production and cooldown are processes of the home, so both can be seen in the home's
 * process data.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.People;

public class NpcHomeTests : Village
{
    public NpcHomeTests() => Design.NpcHomes =
        [new() { NpcHomeType = Key.NpcCabin, FriendshipProductionTime = 300, FriendshipProductionAmount = 4, NpcAssignmentCooldown = 200 }];

    private IZoneNpcHomeLogic Homes => Zone.NpcHomeLogic;

    [Fact]
    public void A_home_produces_while_somebody_lives_there()
    {
        var home = Place(Key.NpcCabin);
        var collect = new Change(_ => Homes.Collect(home));
        World.Refuses(collect, $"Cannot collect friendship from: {home}, because no npc is assigned");

        Assert.Equal([Inventor], Homes.GetAllUnassignedNpcs());
        World.Execute(MoveIn(Inventor, home));
        Assert.Empty(Homes.GetAllUnassignedNpcs());
        World.Refuses(MoveIn(Anila, home), $"Cannot assign npc of type: AnilaNPC to {home}, because: InventorNPC is already assigned");
        World.Refuses(
            collect,
            $"Cannot collect friendship from: {home}, because it´s not yet finished: {Homes.GetFriendshipProduction(home)}, "
            + "Remaining time:00:05:00");

        WaitUntil(300);
        World.Execute(collect);
        Assert.Equal([new(Key.FriendshipPoints, 4)], LootOf(home));
        // Collecting at 300 starts the next production at once, which is ready at exactly 600 and
        // not a second earlier.
        Assert.Equal((false, true), (Homes.IsReadyToCollect(home, At(599)), Homes.IsReadyToCollect(home, At(600))));
    }

    [Fact]
    public void After_a_move_the_home_stays_empty_until_gems_skip_the_wait()
    {
        var home = Place(Key.NpcCabin);
        World.Execute(MoveIn(Anila, home));
        // Moving out ends the running production first and then schedules the cooldown, which
        // blocks even the character that has just left.
        Assert.Equal("ProcessSkipped ProcessScheduled NpcHomeUnassigned", Told(new Change(_ => Homes.UnAssignNpc(home))));
        World.Refuses(MoveIn(Anila, home), $"Cannot assign npc of type: AnilaNPC to {home}, because building is still on cooldown");

        World.Execute(Skip(home));
        World.Execute(MoveIn(Anila, home));

        // Skipping the 200 seconds has cost 3 of the 10 gems.
        Assert.Equal(7, Owned(Key.HardCurrency));
        Do(zone => zone.EntityManager.RemoveEntityFromStage(home));
        // Anila has moved in again, so a production is running, and it must go together with its
        // home.
        Assert.Empty(World.Home.ProcessData);
    }

    [Fact]
    public void Paging_goes_round_the_homes()
    {
        // Without homes there is nothing to page through, and the given id comes back.
        Assert.Equal(new(5), Homes.GetNext(new(5), 1));
        EntityId[] homes = [Place(Key.NpcCabin), Place(Key.NpcCabin), Place(Key.NpcCabin)];

        // Seven steps back among three homes end at -7 + 9 = 2, the last one. The % operator alone
        // would give -1, which is no valid index.
        Assert.Equal(
            [homes[0], homes[2], homes[2]], [Homes.GetNext(homes[2], 1), Homes.GetNext(homes[0], -1), Homes.GetNext(homes[0], -7)]);
    }

    private static Change MoveIn(Key npc, EntityId home) => new(zone => zone.NpcHomeLogic.AssignNpc(npc, home));
}
