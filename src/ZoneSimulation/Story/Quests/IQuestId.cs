namespace Modules.ZoneSimulation.Config.Quests;

/// <summary>A design record that belongs to a quest.</summary>
public interface IQuestId
{
    EntityId QuestEntityId { get; }
}
