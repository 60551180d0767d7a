namespace Modules.ZoneSimulation.Config.Quests;

[JsonRecord]
public class ZoneEventMilestonesConfig : ZoneBaseQuestConfig
{
    public override EntityId ContainerId
    {
        get => StageId;
        set => StageId = value;
    }

    public EntityId StageId;
    public List<QuestResourceReward> QuestRewards;
}
