namespace Pallmere.Game.Story;

/// <summary>Knows the scripted sequence that plays.</summary>
public interface ICinematicService : IBaseService
{
    /// <summary>It plays in the running world, without taking the screen.</summary>
    bool IsInGameCinematic();

    bool IsCinematicPlaying();
}

public readonly record struct CinematicStartedEvent(ZoneTypeNames.Key Cinematic) : IMessage;
