/*
 * Wraps player commands for the golden pass event in actions whose ExecuteOn hands them to
 * GoldenPassEventLogic. An action carries the command's arguments along with its execution time,
 * random states and feature labels, and makes no checks itself. The logic decides whether a
 * command is refused, so a change to a rule belongs there.
 */
namespace Modules.ZoneSimulation.Actions.GoldenPassEvent;

public struct ZoneParticipateOnGoldenPassEventAction : ISinglePlayerAction
{
    public required EntityId EventId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.GoldenPassEvent;
    public readonly string FeatureSubType => "participate";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.GoldenPassEventLogic.ParticipateInRunningEvent(EventId);
}

/// <summary>
/// The same reward id names a step on all three lanes, so PassType is needed to tell which of its
/// rewards is claimed. The logic refuses a reward that isn't listed as unclaimed on that lane.
/// </summary>
public struct ZoneClaimGoldenPassRewardAction : ISinglePlayerAction
{
    public required EntityId RewardId;
    public required ZoneGoldenPassPassType PassType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.GoldenPassEvent;
    public readonly string FeatureSubType => "claim";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.GoldenPassEventLogic.ClaimReward(RewardId, PassType);
}

/// <summary>
/// Opens a lane even when no event is active, in which case it stays open for the next one.
/// Repeating it for an open lane, or sending it for the free one, changes nothing.
/// </summary>
public class ZoneUnlockGoldenPassEventLaneAction : IMultiplayerAction
{
    public required ZoneGoldenPassPassType PassType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.GoldenPassEvent;
    public string FeatureSubType => "unlock-pass";

    public void ExecuteOn(IZoneLocator locator) => locator.GoldenPassEventLogic.UnlockPass(PassType);
}

public struct ZoneUpdateGoldenPassDailyTasksAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.GoldenPassEvent;
    public readonly string FeatureSubType => "update-daily-tasks";

    /// <summary>
    /// Passes on the action's own ExecutionTime, so the result doesn't hang on a clock read here.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.GoldenPassEventLogic.UpdateDailyTasks(ExecutionTime);
}

public struct ZoneMarkGoldenPassCompletedTasksSeenEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.GoldenPassEvent;
    public readonly string FeatureSubType => "mark-completed-tasks-seen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.GoldenPassEventLogic.MarkCompletedTasksSeen();
}

/// <summary>
/// Carries no milestone id: the logic looks up the last claimable milestone on the free lane itself
/// and changes nothing if there is none.
/// </summary>
public struct ZoneSeenGoldenPassEventMilestonePopupAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.GoldenPassEvent;
    public readonly string FeatureSubType => "milestone-popup";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.GoldenPassEventLogic.MarkMilestonePopupAsSeen();
}

/// <summary>
/// Needs no event id, because the logic works on the active event.
/// </summary>
public struct ZoneFinishGoldenPassEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.GoldenPassEvent;
    public readonly string FeatureSubType => "finish";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.GoldenPassEventLogic.FinishActiveEvent();
}
