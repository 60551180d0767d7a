/*
 * Plays two scenes in the running game about the buddy, the befriended villager who goes along on
 * journeys. Each fact hands an iterator to Player.Play, which starts at level 8. The iterator
 * yields while the game runs on and asserts between the waits. Both scripts begin with Choose, and
 * Follow looks the buddy up again through Buddy whenever it needs it.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Play.Tests;

public sealed class BuddyTests
{
    [Fact]
    public void The_buddy_comes_along_away_from_home_keeps_up_and_gives_way_to_another() =>
        Player.Play(Follow, new PlaySetup { Level = 8 });

    [Fact]
    public void A_buddy_with_luck_finds_something_extra_in_a_chest() => Player.Play(Find, new PlaySetup { Level = 8 });

    /// <summary>
    /// Gives null while no buddy is in the world, so the waits compare ZoneType through "?." and
    /// simply go on waiting.
    /// </summary>
    private static WorldObjectComponent? Buddy(Player player) =>
        player.Services.GameWorldReferenceService.TryGetWorldReference(AdventureBuddyNpc, out var buddy) ? buddy : null;

    private static void Choose(Player player, Key villager)
    {
        player.Befriend(villager);
        player.Arrange(game => game.FriendshipLogic.SetAdventureNpc(villager));
    }

    private static IEnumerator Follow(Player player)
    {
        Choose(player, Cast.Anton);
        yield return player.Wait(1);
        Assert.Null(Buddy(player));
        yield return player.Travel(StageC1S1);
        yield return player.Until(() => Buddy(player)?.ZoneType == Cast.Anton);
        yield return player.Wait(1);
        yield return player.Picture("buddy");

        yield return player.Uncover(DesignIds.Of("HazelGap/FirstChest"));
        // ToList copies the ids first, so removing obstacles can't disturb the loop.
        foreach (var obstacle in player.EntitiesOf(ZoneArchetype.Collectable).ToList())
            player.Arrange(game => game.CollectLogic.OnObjectRemoved(obstacle, isCollectable: true));
        player.Arrange(game => game.GameDesign.GetStageConfig(StageC1S1).StageUnveilGroups
            .ForEach(area => game.UnveilLogic.UnveilGroupCascading(area.Id, game.GetCurrentActionExecutionTime())));
        yield return player.Settle();
        var start = Buddy(player)!.Transform.Position;
        var goal = player.ObjectOf(DesignIds.Of("HazelGap/FirstChest")).Transform.Position - new Vector3(0, 0, 1.6f);
        yield return player.LookAt(goal);
        yield return player.ClickGround(goal);
        yield return player.Until(() => Vector3.Distance(player.FarmerPlace, goal) < 1);
        // The walk must cover at least 11 because the next wait accepts a buddy within 10.5: one
        // that had stayed at the start would still be too far away.
        Assert.InRange(Vector3.Distance(start, player.FarmerPlace), 11, 100);
        yield return player.Until(() => Vector3.Distance(Buddy(player)!.Transform.Position, player.FarmerPlace) < 10.5f);
        Choose(player, Cast.Odile);
        yield return player.Until(() => Buddy(player)?.ZoneType == Cast.Odile);
        // The choice must outlast a restart, so Odile is awaited a second time without being
        // chosen again.
        yield return player.Restart();
        yield return player.Until(() => Buddy(player)?.ZoneType == Cast.Odile);
        yield return player.Travel(HomeStage);
        yield return player.Wait(1);
        Assert.Null(Buddy(player));
    }

    private static IEnumerator Find(Player player)
    {
        Choose(player, Cast.Anton);
        // Runs from 0 to 95 in steps of 5, which gives twenty boosts and leaves the find as little
        // as possible to chance.
        for (var percent = 0; percent < 100; percent += 5)
            player.Give(NewKeys.BuddyBoostOf(Cast.Anton, 2), 1);
        yield return player.Visit(NewKeys.WoodenChest);
        yield return player.StandBefore(player.Visited);
        // Listening starts before the click, or the loot event could be missed.
        var found = player.Listen<ZoneLootCollectedEvent>();
        yield return player.Click(player.Visited);
        yield return player.Until(() => !player.Entities.Contains(player.Visited));
        Assert.Contains(found.SelectMany(loot => loot.LootList), loot => loot.ZoneType is WoodLogs or DryTwigs or Plank);
    }
}
