namespace Modules.ZoneSimulation.Logic;

public interface IZoneEventAchievementInfo
{
    List<EventAchievementInfo> GetCurrentAchievements(EntityId eventId);
    EventAchievementInfo GetAchievementInfo(EntityId questId);
    EventAchievementPrizeInfo GetPrizeInfo(EntityId eventId);
    bool HasClaimableQuestsOnEvent(EntityId eventId);
    bool HasClaimableFinalReward(EntityId eventId);
    int GetFinishedAchievementCount(EntityId eventId);
    int GetCurrentAchievementTierProgress(EntityId eventId);
    int GetMaxAchievementTierProgress(EntityId eventId);
}

/// <summary>A series of quests that is shown as one achievement, with the quest that the player has reached.</summary>
public readonly record struct EventAchievementInfo(
    EntityId QuestId,
    EntityId ConditionId,
    string DescriptionLocaKey,
    Key Icon,
    int Tier,
    int MaxTier,
    int RequiredAmount,
    ZoneIntData Reward);

public readonly record struct EventAchievementPrizeInfo(
    List<ZoneIntData> GrandPrizes, bool IsGrandPrizeClaimed, bool IsGrandPrizeClaimable);
