namespace Pallmere.Game.Ui;

/// <summary>The sounds of screens and their controls, unless a template sets others.</summary>
public sealed class ScreenSounds : ConfiguredAsset
{
    public AudioContainer? Open { get; init; }
    public AudioContainer? Close { get; init; }
    public AudioContainer? Tap { get; init; }
    public AudioContainer? SwitchOn { get; init; }
    public AudioContainer? SwitchOff { get; init; }
}
