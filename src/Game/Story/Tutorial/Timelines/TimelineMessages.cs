/*
 * Tells a timeline when to wait and when to go on. TutorialTimeline subscribes to these messages
 * and compares their Timeline with itself, so that several timelines can share one message hub.
 */
namespace Pallmere.Game.Story;

public readonly record struct CheckpointReachedEvent(TimelineCheckpointBehaviour Checkpoint, TutorialTimeline Timeline) : IMessage;

/// <summary>
/// The chart publishes this when a checkpoint completes, also through a skip, but not when it
/// rewinds.
/// </summary>
public readonly record struct CheckpointCompletedEvent(Guid CheckpointId, bool CausesTrackingEvent, string? TrackingEventName) : IMessage;

public readonly record struct WaitForSecondsReachedEvent(float TimeoutSeconds, TutorialTimeline Timeline) : IMessage;

public readonly record struct SceneLoadingStartedEvent(TutorialTimeline Timeline) : IMessage;

public readonly record struct SceneLoadedEvent(TutorialTimeline Timeline) : IMessage;

public readonly record struct SceneUnloadingStartedEvent(TutorialTimeline Timeline) : IMessage;

public readonly record struct SceneUnloadedEvent(TutorialTimeline Timeline) : IMessage;

public readonly record struct IntroSceneFinishedEvent : IMessage;
