/*
 * Declares the messages that announce quest progress. They carry ids or an event name rather than
 * state, so a subscriber has to read the current state itself.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneQuestCompletedEvent(EntityId QuestId) : IMessage;
public readonly record struct ZoneQuestConditionCompletedEvent(EntityId QuestId, EntityId ConditionId) : IMessage;
public readonly record struct ZoneQuestConditionUpdatedEvent(EntityId QuestId) : IMessage;
/// <summary>
/// Hidden quests skip this message, because they are completed as soon as their goals are met.
/// </summary>
public readonly record struct ZoneQuestGoalsCompletedEvent(EntityId QuestId) : IMessage;
public readonly record struct ZoneQuestStartedEvent(EntityId QuestId) : IMessage;
public readonly record struct ZoneEventCompletedEventQuestEvent(string EventName, EntityId QuestId) : IMessage;

/// <summary>Published when a quest has sent a character to another place on its stage.</summary>
public readonly record struct ZoneNpcMovedEvent(EntityId EntityId) : IMessage;
