namespace Pallmere.Game.Story;

/// <summary>The tutorial's last cinematic has ended.</summary>
public readonly record struct CinematicTutorialCompleteEvent : IMessage;
