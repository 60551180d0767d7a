/*
 * Presents the quest series of an event as achievements with tiers, next to the state of its grand
 * prize.
 */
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

/// <summary>
/// Claimed and claimable are separate flags: HasClaimableFinalReward needs the second without the
/// first.
/// </summary>
public readonly record struct EventAchievementPrizeInfo(
    List<ZoneIntData> GrandPrizes, bool IsGrandPrizeClaimed, bool IsGrandPrizeClaimable);
