namespace Modules.ZoneSimulation.Logic;

/// <summary>A series of quests that is shown as one achievement, with the quest that the player has reached.</summary>
public readonly record struct EventAchievementInfo(
    EntityId QuestId,
    EntityId ConditionId,
    string DescriptionLocaKey,
    Key Icon,
    int Tier,
    int MaxTier,
    int RequiredAmount,
    ZoneIntData Reward);
