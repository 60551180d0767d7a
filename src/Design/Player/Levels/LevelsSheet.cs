/*
 * Defines the player's level track and the limits of each level, from 1 to Economy.TopLevel.
 * LevelGives later adds rewards to this track by index, so the entry at index 0 must be level 1
 * and no level may be missing.
 */
namespace Pallmere.Design;

internal sealed class LevelsSheet : ISheet
{
    /// <summary>The number of slots on the order board, from each level on.</summary>
    private static readonly (int Level, int Slots)[] OrderSlots = [(1, 0), (2, 2), (3, 3), (7, 4), (11, 5), (19, 6)];

    public void Write()
    {
        var levels = Enumerable.Range(1, Economy.TopLevel).ToList();
        Thing(Key.PlayerCharacter, ZoneArchetype.CharacterType, size: (1, 1)).In(Group.Player)
            .With(new ZoneLevelConfigs { levelDefinitions = levels.ConvertAll(Define) });
        foreach (var level in levels)
        {
            // The last matching row of OrderSlots wins, so its rows must ascend. Level 8 gets 4
            // slots from the row of level 7, and 135 energy.
            Add(new ZonePlayerLevelConfig
            {
                PlayerLevel = level,
                MaxEnergy = 95 + 5 * level,
                OrderSlots = OrderSlots.Last(row => row.Level <= level).Slots,
                RiftOrderSlots = level < RiftsSheet.FirstLevel ? 0 : 3,
            });
        }
    }

    private static ZoneLevelDefinition Define(int level) => new()
    {
        Level = level,
        XpNeededForNextLevel = Economy.ExperienceToLeave(level),
        LevelUpRewards = level == 1 ? [] : [20 * level * SoftCurrency, 30 * Energy, 30 * MergeTwoEnergy, 5 * HardCurrency],
    };
}
