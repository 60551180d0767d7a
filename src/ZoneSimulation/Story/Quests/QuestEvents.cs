namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneQuestCompletedEvent(EntityId QuestId) : IMessage;
public readonly record struct ZoneQuestConditionCompletedEvent(EntityId QuestId, EntityId ConditionId) : IMessage;
public readonly record struct ZoneQuestConditionUpdatedEvent(EntityId QuestId) : IMessage;
public readonly record struct ZoneQuestGoalsCompletedEvent(EntityId QuestId) : IMessage;
public readonly record struct ZoneQuestStartedEvent(EntityId QuestId) : IMessage;
public readonly record struct ZoneEventCompletedEventQuestEvent(string EventName, EntityId QuestId) : IMessage;
