namespace Pallmere.Design;

internal sealed class LevelsSheet : ISheet
{
    private const int LastLevel = 20;

    public void Write()
    {
        var levels = Enumerable.Range(1, LastLevel).ToList();
        Thing(Key.PlayerCharacter, ZoneArchetype.CharacterType, size: (1, 1)).In(Group.Player)
            .With(new ZoneLevelConfigs { levelDefinitions = levels.ConvertAll(Define) });
        foreach (var level in levels)
            Add(new ZonePlayerLevelConfig { PlayerLevel = level, MaxEnergy = 95 + 5 * level });
    }

    private static ZoneLevelDefinition Define(int level) => new()
    {
        Level = level,
        XpNeededForNextLevel = 5 * level * (level + 2),
        LevelUpRewards = level == 1 ? [] : [20 * level * SoftCurrency, 30 * Energy, 30 * MergeTwoEnergy, 5 * HardCurrency],
    };
}
