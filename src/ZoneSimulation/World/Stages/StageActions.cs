/*
 * Player actions for travelling to a stage and for cleaning up closed ones. They carry only their
 * input and bookkeeping data, and ExecuteOn hands the work to StageLogic, so the rules belong
 * there.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneSwitchStageAction : ISinglePlayerAction
{
    public required EntityId StageId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Expansion;
    public readonly string FeatureSubType => "switch_stage";

    /// <summary>
    /// Passes true so that the requirements of the stage are checked.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.StageLogic.VisitStage(StageId, true);
}

public struct ZoneCleanupClosedStagesAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Expansion;
    public readonly string FeatureSubType => "cleanup_stages";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.StageLogic.CleanupClosedStages();
}
