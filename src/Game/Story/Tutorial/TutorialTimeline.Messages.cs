namespace Pallmere.Game.Story;

public sealed partial class TutorialTimeline
{
    /// <summary>The player skips the cinematic that plays.</summary>
    public readonly record struct FastForwardCinematicAction : IMessage;
}
