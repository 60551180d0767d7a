/*
 * Offers the player's own level and experience.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneCharacterLevelXpDataProvider
{
    int Level { get; }
    int Xp { get; }
    int XpToNextLevel { get; }
    /// <summary>
    /// IncreaseXp adds to this list and ConfirmLevelUp removes from it, so callers should only read
    /// it.
    /// </summary>
    List<int> UnconfirmedLevelUps { get; }
    ZoneLevelUpRewardsInfo GetRewardsForLevel(int level);
}

public interface IZoneCharacterLevelXpLogic : IZoneCharacterLevelXpDataProvider
{
    void IncreaseXp(int xp);
    void ConfirmLevelUp(int level);
}
