/*
 * Wraps claiming a pass reward, noting a seen buy reminder and unlocking the premium lane as
 * actions that EventPassEventLogic carries out. Claims and reminders are single-player actions and
 * name their event, while the unlock is a multiplayer action that knows only the offer id.
 */
namespace Modules.ZoneSimulation.Actions.EventPassEvent;

public struct ZoneClaimEventPassRewardAction : ISinglePlayerAction
{
    public required EntityId EventId;
    public required EntityId RewardId;
    /// <summary>
    /// Picks the lane: true claims the free reward of the step, false the one of the pass.
    /// </summary>
    public required bool Free;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventPass;
    public readonly string FeatureSubType => "claim";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventPassEventLogic.ClaimReward(EventId, RewardId, Free);
}

public struct ZoneEventPassBuyReminderSeenAction : ISinglePlayerAction
{
    public required EntityId EventId;
    public required int EventDay;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventPass;
    public readonly string FeatureSubType => "buyReminderSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventPassEventLogic.MarkBuyReminderAsSeen(EventId, EventDay);
}

public class ZoneUnlockEventPassPremiumLaneAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// A string, so UnlockPass resolves to the overload that takes an offer, not an event id.
    /// </summary>
    public required string OfferId;

    public MainFeature FeatureMainType => MainFeature.EventPass;
    public string FeatureSubType => "unlock-pass";

    public void ExecuteOn(IZoneLocator locator) => locator.EventPassEventLogic.UnlockPass(OfferId);
}
