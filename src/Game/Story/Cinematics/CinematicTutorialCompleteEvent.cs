namespace Pallmere.Game.Story;

/// <summary>Published when the last cinematic of the tutorial has ended.</summary>
public readonly record struct CinematicTutorialCompleteEvent : IMessage;
