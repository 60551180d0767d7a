namespace Modules.ZoneSimulation.Actions.FriendReferral;

public struct ZoneFriendReferralSaveReferralInfoAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required int ReferredByPlayerId;

    public readonly MainFeature FeatureMainType => MainFeature.FriendReferral;
    public readonly string FeatureSubType => "connect";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.FriendReferralLogic.SaveReferredByPlayer(ReferredByPlayerId);
}

public struct ZoneFriendReferralSuccessAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required int ReferringAccountId;

    public readonly MainFeature FeatureMainType => MainFeature.FriendReferral;
    public readonly string FeatureSubType => "success";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.FriendReferralLogic.FriendReferralSuccess(ReferringAccountId);
}

public struct ZoneFriendReferralClaimMilestoneRewardAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.FriendReferral;
    public readonly string FeatureSubType => "collectGenericFriendReferralReward";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.FriendReferralLogic.ClaimMilestoneReward(Id);
}

public struct ZoneFriendReferralReminderSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.FriendReferral;
    public readonly string FeatureSubType => "inviteReminderSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.FriendReferralLogic.MarkReminderAsSeen(ExecutionTime);
}

public struct ZoneFriendReferralSeenSuccessAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.FriendReferral;
    public readonly string FeatureSubType => "rewardPopupSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.FriendReferralLogic.MarkFriendReferralSuccessAsSeen();
}
