namespace Modules.ZoneSimulation.Logic;

public interface IZoneEventAchievementInfo
{
    bool HasClaimableQuestsOnEvent(EntityId eventId);
    bool HasClaimableFinalReward(EntityId eventId);
    int GetFinishedAchievementCount(EntityId eventId);
    int GetCurrentAchievementTierProgress(EntityId eventId);
    int GetMaxAchievementTierProgress(EntityId eventId);
}
