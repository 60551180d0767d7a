/*
 * Queries the level tracks of the player character and of NPCs in the design data that World
 * brings along. These are plain reads, so errors are caught by the local Refuses helper and not by
 * running an action. The tests mark out the edges: levels outside the track, targets without data
 * and rewards that do not count as milestones.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Levels;

public class LevelTests
{
    private readonly World _world = new();

    private IZoneLevelDataProvider Levels => _world.Simulation.LevelData;

    /// <summary>
    /// Levels outside the track are clamped, not refused: -1 gives the first threshold, 10, and 99
    /// gives the last, 100.
    /// </summary>
    [Fact]
    public void The_last_threshold_holds_beyond_the_track()
    {
        Assert.Equal(10, Levels.GetXpForNextLevel(Key.PlayerCharacter, -1));
        Assert.Equal(30, Levels.GetXpForNextLevel(Key.PlayerCharacter, 3));
        Assert.Equal(100, Levels.GetXpForNextLevel(Key.PlayerCharacter, 99));
    }

    [Fact]
    public void Who_has_not_begun_has_no_level()
    {
        // The config alone makes the difference: an NPC with a track but no progress gives null,
        // while Cow has no track and throws.
        _world.Design.LevelConfigs.Add(new() { Target = Key.InventorNPC, levelDefinitions = [] });

        Assert.Null(Levels.GetInfo(Key.InventorNPC));
        Refuses("Unable to find LevelData for type Cow", () => Levels.GetInfo(Key.Cow));
    }

    [Fact]
    public void Rewards_are_known_only_for_levels_of_the_track()
    {
        _world.Design.NpcGachaConfig =
            [new() { NpcType = Key.InventorNPC, LevelDefinitions = [new() { LevelUpRewards = [new(Key.Wheat, 1)] }] }];

        // Level 10 is the last with rewards and 11 is refused, so rewards are strict where
        // thresholds are clamped.
        Assert.Equal([new(Key.HardCurrency, 1)], Levels.GetRewardsForLevel(Key.PlayerCharacter, 10));
        Refuses("level cannot be 0 or negative", () => Levels.GetRewardsForLevel(Key.PlayerCharacter, 0));
        Refuses("The given level of 11 is beyond the max level", () => Levels.GetRewardsForLevel(Key.PlayerCharacter, 11));

        Assert.Equal([new(Key.Wheat, 1)], Levels.GetRewardsForNpcGachaLevel(Key.InventorNPC, 1));
        // The NPC track reports level 0 as beyond the maximum, unlike the player's track, which
        // has a message of its own for it.
        Refuses("The given level of 0 is beyond the max level", () => Levels.GetRewardsForNpcGachaLevel(Key.InventorNPC, 0));
        Refuses("No ZoneNpcGachaConfig for Cow", () => Levels.GetRewardsForNpcGachaLevel(Key.Cow, 1));
    }

    [Fact]
    public void Boosts_and_machines_are_milestones()
    {
        List<ZoneIntData> rewards = [new(Key.WoodLogs, 1), new(Key.AP_WaterWell, 1), new(Key.StageResourceLootBoostMSE01, 1)];
        // The logs are dropped and the other two keep their order.
        Assert.Equal(rewards[1..], Levels.GetMilestoneRewardsForLevel(rewards));
    }

    /// <summary>
    /// Throws accepts exactly this exception type, not a derived one, and the whole message has to
    /// match.
    /// </summary>
    private static void Refuses(string message, Func<object?> query) =>
        Assert.Equal(message, Assert.Throws<ZoneSimulationException>(query).Message);
}
