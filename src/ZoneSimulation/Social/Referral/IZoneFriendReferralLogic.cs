namespace Modules.ZoneSimulation.Logic;

public interface IZoneFriendReferralInfo
{
    IReadOnlyList<ZoneFriendReferralMilestoneConfig> GetActiveReferralMilestones();
    List<EntityId> GetClaimedReferralMilestones();
    List<ZoneFriendReferralMilestoneConfig> GetUnclaimedRewardMilestones();
    IReadOnlyList<ZoneIntData> GetBaseReferralReward();
    int GetReferralConditionPlayerLevel();
    bool IsFeatureFlagEnabled();
    List<ZoneFriendReferralSuccess> GetSuccessfulUnseenReferrals();
    TimeSpan GetTimeBetweenReminders();
    int GetSuccessfulReferralsAmount();
    DateTime GetLastReminderTime();
}

public interface IZoneFriendReferralLogic : IZoneFriendReferralInfo
{
    void ClaimMilestoneReward(EntityId milestoneId);
    void FriendReferralSuccess(int referredAccountId);
    void SaveReferredByPlayer(int referredByAccountId);
    void OnPlayerLevelUp(int newLevel);
    void MarkFriendReferralSuccessAsSeen();
    void MarkReminderAsSeen(DateTime executionTime);
}
