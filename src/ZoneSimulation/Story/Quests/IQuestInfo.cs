namespace Modules.ZoneSimulation.Logic.Quests;

public interface IQuestInfo
{
    bool IsQuestHidden(EntityId quest);
    string GetName(EntityId quest);
}

public interface IQuestSystemInfo : IQuestInfo
{
    bool ContainsQuest(EntityId quest);
    IQuestConditionTypeInfo GetConditionInfo(EntityId condition);
}
