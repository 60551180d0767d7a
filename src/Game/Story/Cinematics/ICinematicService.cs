namespace Pallmere.Game.Story;

/// <summary>Plays the scripted sequences that the simulation schedules, one at a time.</summary>
public interface ICinematicService : IBaseService
{
    /// <summary>None between two.</summary>
    Key ActiveCinematic { get; }

    /// <summary>Starts the next one that is pending, unless one loads or plays.</summary>
    void ActivateCinematic();
    bool HasPendingCinematic();

    /// <summary>Takes all off the schedule.</summary>
    void SkipCinematics();

    /// <summary>It plays in the running world, without taking the screen.</summary>
    bool IsInGameCinematic();
    bool IsCinematicPlaying();
    bool IsForCurrentStage(Key cinematic);
    ICinematicTimeline? GetCurrentTimeline();
    bool IsUnSkippable();
    bool HasPendingInGameCinematic();
    bool IsCinematicScheduled(Key cinematic);
}

/// <summary>The component on the root of a cinematic's template. It ends by telling the simulation that it has finished.</summary>
public interface ICinematicTimeline
{
    SceneObject SceneObject { get; }

    void Init(ZoneTypeEntityTouple cinematicId, bool isFirstTimelineToPlayAfterGameStart);

    void Play();

    void TriggerUnloadTimeline();
}

public readonly record struct CinematicStartedEvent(Key Cinematic) : IMessage;

/// <summary>The cinematic that was asked for won't start.</summary>
public readonly record struct CinematicAbandonedEvent : IMessage;
