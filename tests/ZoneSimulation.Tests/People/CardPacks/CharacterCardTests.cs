/*
 * Checks the life of a character card: levels bought with shards, the listing of locked
 * characters, and the rest after a rift. The tests give shards and execute level-up actions, or
 * call the character logic within Do, and then compare balances, events or times. Costs and the
 * value of leftover shards come from the design in Village.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.People;

public class CharacterCardTests : Village
{
    [Fact]
    public void Shards_buy_levels_and_turn_into_film_at_the_last()
    {
        Give(Key.InventorNPCShard, 1);
        World.Refuses(LevelUp(Inventor), "Could not remove shards because we don't have enough.");
        Give(Key.InventorNPCShard, 10);

        Array.ForEach([1, 2, 3], _ => World.Execute(LevelUp(Inventor)));

        var levelUps = World.Published<ZoneNpcGachaLevelUpEvent>().ToList();
        // RemainingSnapshots holds the stock before payment: 11, then 9, then 6. The last step has
        // no next level and repeats its own cost of 4.
        Assert.Equal(
            [(1, 2, 11, 3), (2, 3, 9, 4), (3, 4, 6, 4)],
            levelUps.Select(x => (x.Level, x.SnapshotsSpent, x.RemainingSnapshots, x.SnapshotsNeededForNextLevel)));
        // After the last level 2 shards are left, and at 5 film each they become 10.
        Assert.Equal(new(Key.NpcGachaFilm, 10), levelUps[2].Rewards[^1]);
        Assert.Equal((0, 10, 1), (Owned(Key.InventorNPCShard), Owned(Key.NpcGachaFilm), Owned(Key.Plank)));
        World.Refuses(LevelUp(Inventor), "Upgrade for \"InventorNPC\" not possible. Level definitions missing or max level reached");
    }

    [Fact]
    public void A_level_whose_reward_cannot_be_granted_takes_no_shards()
    {
        Design.NpcGachaConfig[0].LevelDefinitions[0].LevelUpRewards.Add(Ungrantable);
        // Two shards are just enough for the first level, so only the reward can cause the
        // refusal.
        Give(Key.InventorNPCShard, 2);

        World.Refuses(LevelUp(Inventor), NotGrantable);
    }

    [Fact]
    public void A_locked_character_is_listed_from_its_first_shard_on()
    {
        Lock(Key.AnilaNPCShard);
        Assert.Equal([Inventor], Zone.NpcGachaNpcLogic.GetAvailableNpcs());

        Give(Key.AnilaNPCShard, 1);
        Assert.Equal([Inventor, Anila], Zone.NpcGachaNpcLogic.GetAvailableNpcs());
    }

    /// <summary>
    /// A level past the end of the list uses the last entry, so level 3 rests as long as level 2,
    /// and level 0 does not rest. Skipping 60 seconds costs 1 gem and 300 cost 3.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10)]
    [InlineData(1, 60, 9)]
    [InlineData(2, 300, 7)]
    [InlineData(3, 300, 7)]
    public void After_a_rift_a_character_rests_by_its_level_or_until_gems_wake_it(int level, int seconds, int gemsLeft)
    {
        Design.RiftGlobalConfig.NpcCooldownPerLevel = [60, 300];
        var npcs = Zone.NpcGachaNpcLogic;
        // Train does nothing for level 0, so the state is created here for that row too.
        Do(_ => npcs.CreateGachaNpcState(Inventor));
        Train(Inventor, level);

        Do(_ => npcs.StartNpcRiftCooldown(Inventor));
        Assert.Equal((level > 0, false),
            (npcs.IsNpcOnRiftCooldown(Inventor, At(seconds - 1), out _), npcs.IsNpcOnRiftCooldown(Inventor, At(seconds), out _)));

        if (level > 0)
            World.Execute(Skip(npcs.GetEntityId(Inventor)));

        Assert.Equal((false, gemsLeft), (npcs.IsNpcOnRiftCooldown(Inventor, Now, out _), Owned(Key.HardCurrency)));
    }
}
