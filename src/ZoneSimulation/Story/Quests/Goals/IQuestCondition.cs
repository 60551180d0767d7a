namespace Modules.ZoneSimulation.Config.Quests;

/// <summary>A goal of a quest.</summary>
public interface IQuestCondition : IQuestId
{
    EntityId QuestConditionId { get; }
    string QuestDescription { get; set; }
    EntityId LevelBasedAmountId { get; set; }
    EntityId LevelBasedZoneKeyId { get; set; }
    Key Icon { get; }

    /// <summary>Whether the goal contains enough information to be counted.</summary>
    bool IsConditionValid();
}
