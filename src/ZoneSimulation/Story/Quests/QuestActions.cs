namespace Modules.ZoneSimulation.Actions;

public struct ZoneCompleteQuestAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public EntityId Quest;

    public readonly MainFeature FeatureMainType => MainFeature.Quests;
    public readonly string FeatureSubType => "complete";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.Quests.CompleteQuest(Quest);
}
