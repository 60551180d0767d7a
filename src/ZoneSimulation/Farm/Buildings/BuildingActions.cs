/*
 * Turns three player commands on landmarks into calls on VisualProgressionBuildingLogic. A further
 * step takes two of them: one action only adds the step to a counter, and another later completes
 * it, with its payment and rewards. The execution time and random states travel with each action,
 * but ExecuteOn doesn't read them itself.
 */
namespace Modules.ZoneSimulation.Actions.VisualProgression;

/// <summary>Like all actions on landmarks, this is reported under their first feature, without a sub-type.</summary>
public struct ZoneHandleNextScheduledProgressionBuildingStepAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => default;
    public readonly string? FeatureSubType => null;

    /// <summary>
    /// Carries no Id, because the logic itself picks the first building with a scheduled step.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.VisualProgressionBuildingLogic.HandleNextScheduledStep();
}

public struct ZoneScheduleVisualProgressionBuildingStepAction : ISinglePlayerAction
{
    public required Key Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => default;
    public readonly string? FeatureSubType => null;

    /// <summary>
    /// Takes no payment yet; running it twice leaves two steps waiting.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.VisualProgressionBuildingLogic.ScheduleCompleteStep(Id);
}

public struct ZoneUnlockVisualProgressionBuildingAction : ISinglePlayerAction
{
    public required Key Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => default;
    public readonly string? FeatureSubType => null;

    /// <summary>
    /// Refused unless the landmark is still at level 0.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.VisualProgressionBuildingLogic.Unlock(Id);
}
