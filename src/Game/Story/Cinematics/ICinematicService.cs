namespace Pallmere.Game.Story;

/// <summary>Plays the cinematics that the simulation schedules, one at a time.</summary>
public interface ICinematicService : IBaseService
{
    /// <summary>The current cinematic, or none.</summary>
    Key ActiveCinematic { get; }

    /// <summary>Whether the film waits behind another screen, together with its music.</summary>
    bool IsHeld { get; set; }

    /// <summary>The clock of films in seconds. It stands still while a film waits.</summary>
    double FilmTime { get; }

    /// <summary>Starts the next scheduled cinematic, unless one is already loading or playing.</summary>
    void ActivateCinematic();
    bool HasPendingCinematic();

    /// <summary>Removes all cinematics from the schedule.</summary>
    void SkipCinematics();

    /// <summary>Returns whether the cinematic plays in the normal game, without taking over the screen.</summary>
    bool IsInGameCinematic();
    bool IsCinematicPlaying();
    bool IsForCurrentStage(Key cinematic);
    ICinematicTimeline? GetCurrentTimeline();
    bool IsUnSkippable();
    bool HasPendingInGameCinematic();
    bool IsCinematicScheduled(Key cinematic);
}

/// <summary>The component on the root of a cinematic's template. When the cinematic ends, it tells the simulation.</summary>
public interface ICinematicTimeline
{
    SceneObject SceneObject { get; }

    void Init(ZoneTypeEntityTouple cinematicId, bool isFirstTimelineToPlayAfterGameStart);

    void Play();

    void TriggerUnloadTimeline();
}

public readonly record struct CinematicStartedEvent(Key Cinematic) : IMessage;

/// <summary>Published when the requested cinematic can't be started.</summary>
public readonly record struct CinematicAbandonedEvent : IMessage;
