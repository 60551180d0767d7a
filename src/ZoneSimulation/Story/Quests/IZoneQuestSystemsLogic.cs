namespace Modules.ZoneSimulation.Logic.Quests;

public interface IZoneQuestSystemsInfo : IQuestInfo
{
    IQuestConditionTypeInfo GetConditionInfo(EntityId quest, EntityId condition);
}

/// <summary>
/// The systems of story quests, stage milestones and event milestones. Everything that happens in the game is reported to all of them in
/// this order.
/// </summary>
public interface IZoneQuestSystemsLogic : IZoneQuestSystemsInfo, IZoneQuestUpdateLogic;
