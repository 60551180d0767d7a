/*
 * Skips one quest condition when the action is executed, by handing ConditionId to the Quests
 * logic of the locator, which does the work.
 */
namespace Modules.ZoneSimulation.Actions.Quests;

public class ZoneSkipStepAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId ConditionId;

    public MainFeature FeatureMainType => MainFeature.Quests;
    public string FeatureSubType => "skip_step";

    public void ExecuteOn(IZoneLocator locator) => locator.Quests.SkipCondition(ConditionId);
}
