/*
 * Immutable notifications about stage switches, prefabs, challenges and milestones, sent either as
 * IMessage or as IZoneEvent.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneStagePrefabsChangedEvent(Key ZoneStagePrefabsConfigId) : IMessage;
/// <summary>
/// The new stage comes before the old one. Both have the same type, so swapped arguments would
/// still compile.
/// </summary>
public readonly record struct ZoneStageSwitchedEvent(EntityId NewStage, EntityId OldStage, bool IsVisitedForTheFirstTime) : IMessage;
public readonly record struct ZoneStageChallengeRewardClaimedEvent(Key ChallengeKey) : IZoneEvent;
public readonly record struct ZoneStageMilestoneFinalRewardClaimedEvent : IZoneEvent;
public readonly record struct ZoneStageMilestoneQuestClaimedEvent(EntityId QuestId) : IZoneEvent;
public readonly record struct ZoneStageMilestoneQuestGoalsCompletedEvent(EntityId QuestId, EntityId StageId) : IMessage;
public readonly record struct ZoneStageMilestoneRewardClaimedEvent(EntityId StageId, int Index) : IZoneEvent;
