/*
 * Runs the check for startable quests as a player action. It holds no quest data and leaves the
 * work to QuestSystems on the locator.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneEvaluateNewQuestStartsAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Quests;
    public readonly string FeatureSubType => "evaluate_quest";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.QuestSystems.CheckForNewQuestsToStart();
}
