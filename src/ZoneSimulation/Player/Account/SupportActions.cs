/*
 * Switches the support badge on and off through the same account method. Marking is a multiplayer
 * action and passes true, while seeing is a single-player action and passes false.
 */
namespace Modules.ZoneSimulation.Actions.Support;

public struct ZoneMarkSupportToolBadgeAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.SupportTool;
    public readonly string FeatureSubType => "mark_unseen_update";

    /// <summary>
    /// Only a flag is set, so several updates before the player looks still need just one seen
    /// action.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.AccountLogic.SetUnseenSupportToolMessage(true);
}

public struct ZoneMarkSupportToolBadgeSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.SupportTool;
    public readonly string FeatureSubType => "mark_seen_update";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.AccountLogic.SetUnseenSupportToolMessage(false);
}
