/*
 * Referral progress that ZoneFriendReferralLogic reads and stores; a null list counts as empty.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneFriendReferralState
{
    public int SuccessfulReferralsAmount;
    public List<EntityId> ClaimedRewardMilestones;
    /// <summary>
    /// Zero means that nobody has invited this player, so a level-up gives no referral reward.
    /// </summary>
    public int ReferredByPlayerId;
    public List<ZoneFriendReferralSuccess> UnseenFriendReferrals;
    public DateTime LastSeenReminder;
}

[JsonRecord]
public struct ZoneFriendReferralSuccess
{
    public int AccountId;
    public ZoneFriendReferralSuccessType SuccessType;
}

public enum ZoneFriendReferralSuccessType
{
    Initiator = 0,
    Referred = 1,
}
