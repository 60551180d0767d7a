namespace Modules.ZoneSimulation.Config.Quests;

[JsonRecord]
public class ZoneStageMilestonesConfig : ZoneBaseQuestConfig
{
    public override EntityId ContainerId
    {
        get => StageId;
        set => StageId = value;
    }

    public EntityId StageId;
    public List<StageMilestoneQuestPoint> QuestPoints;
}

[JsonRecord]
public struct StageMilestoneQuestPoint : IQuestId
{
    public EntityId EntityId;
    public int Points;

    readonly EntityId IQuestId.QuestEntityId => EntityId;
}
