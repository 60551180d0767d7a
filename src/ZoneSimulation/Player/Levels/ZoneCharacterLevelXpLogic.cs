/*
 * Turns experience into level-ups for the player's character. The numbers themselves are kept by
 * the general level logic under the key PlayerCharacter, while this class holds the list of
 * unconfirmed levels. IncreaseXp queues the reached levels, lets new quests start, and then runs
 * OnLevelReached for each of them before it publishes the final experience. ConfirmLevelUp later
 * takes a level off the list and passes it on as a new unlock.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>The player's own level. Its rewards are granted at once, and the player confirms each new level later.</summary>
public sealed class ZoneCharacterLevelXpLogic(IZoneLocator locator, ILevelDataResolver levels)
    : ZoneLogic(locator), IZoneCharacterLevelXpLogic
{
    public int Level => Locator.LevelLogic.GetLevel(Key.PlayerCharacter);

    public int Xp => Locator.LevelLogic.GetXp(Key.PlayerCharacter);

    public int XpToNextLevel => Locator.LevelLogic.GetXpForNextLevel(Key.PlayerCharacter, level: -1);

    public List<int> UnconfirmedLevelUps => levels.UnconfirmedLevelUps;

    public ZoneLevelUpRewardsInfo GetRewardsForLevel(int level)
    {
        // A type without unlock levels counts as not unlocked by any level.
        var unlocked = Design.UnlocksByType.Where(unlock => unlock.UnlockLevels?.Contains(level) ?? false).Select(unlock => unlock.ZoneType);
        // One pass splits the types in two. What isn't a building ends up in UnlockedRecipes, and
        // a side without entries gives an empty result.
        var buildings = unlocked.ToLookup(type => ZoneKeyLookUp.IsInGroup(type, Group.Buildings));
        return new ZoneLevelUpRewardsInfo
        {
            ItemRewards = Locator.LevelLogic.GetRewardsForLevel(Key.PlayerCharacter, level),
            UnlockedBuildings = [.. buildings[true].Select(type => new ZoneIntData(type, 1))],
            UnlockedRecipes = [.. buildings[false]],
        };
    }

    public void IncreaseXp(int xp)
    {
        // Must be read before AddXp changes the stored value.
        var previousXp = Xp;
        var reached = Locator.LevelLogic.AddXp(Key.PlayerCharacter, xp);
        // The first words of the quests that start now wait until the player knows of the level.
        UnconfirmedLevelUps.AddRange(reached.Select(static level => level.Level));
        if (reached.Count > 0)
            Locator.QuestSystems.CheckForNewQuestsToStart();

        // Level already shows the final value here. In a jump from 3 to 5 it reads 5 while level 4
        // is handled, so each step gets its own level passed in.
        foreach (var level in reached)
            OnLevelReached(level.Level);

        Publish(new ZoneCharacterLevelXpInfoEvent(Level, Xp, previousXp, XpToNextLevel));
    }

    public void ConfirmLevelUp(int level)
    {
        // Removing doubles as the check: a level that isn't waiting is refused before anything
        // else happens.
        if (!UnconfirmedLevelUps.Remove(level))
            throw Refusal($"Level {level} was not found in queued levels");

        Locator.NewUnlocksLogic.OnLevelUp(level);
        Publish(new ZoneLevelUpConfirmedEvent(level));
    }

    private void OnLevelReached(int level)
    {
        // The threshold belongs to the level below: on reaching 5, it is the experience that level
        // 4 asked for.
        var passedThreshold = Locator.LevelLogic.GetXpForNextLevel(Key.PlayerCharacter, level - 1);
        Publish(new ZoneCharacterLevelXpInfoEvent(level, Xp: 0, PreviousXp: 0, passedThreshold));

        foreach (var reward in GetRewardsForLevel(level).ItemRewards)
            Locator.ItemLogic.Add(reward, ItemCollectContext.LevelUp, EntityId.Invalid);

        foreach (var board in (IZoneOrderBoardLogic[])[Locator.OrderBoardLogic, Locator.RiftOrderBoardLogic])
        {
            board.UnlockOrderSlotsForLevel(level);
            board.UpdateOrderBoard(level);
        }

        Locator.BoatLogic.OnPlayerLevelUp();
        Locator.FriendReferralLogic.OnPlayerLevelUp(level);
        Locator.MergeTwoTaskLogic.OnPlayerLevelUp(level);
        Publish(new ZoneCharacterLevelUpInfoEvent(level));
    }
}
