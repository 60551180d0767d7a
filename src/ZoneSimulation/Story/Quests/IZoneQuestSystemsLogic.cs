namespace Modules.ZoneSimulation.Logic.Quests;

public interface IZoneQuestSystemsInfo : IQuestInfo
{
    IQuestConditionTypeInfo GetConditionInfo(EntityId quest, EntityId condition);
}

/// <summary>Story quests, stage milestones and event milestones, which all hear of every fact in this order.</summary>
public interface IZoneQuestSystemsLogic : IZoneQuestSystemsInfo, IZoneQuestUpdateLogic;
