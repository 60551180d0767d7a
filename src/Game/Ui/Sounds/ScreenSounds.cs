namespace Pallmere.Game.Ui;

/// <summary>What screens and their controls sound like when nobody says otherwise.</summary>
public sealed class ScreenSounds : ConfiguredAsset
{
    public AudioContainer? Open { get; init; }
    public AudioContainer? Close { get; init; }
    public AudioContainer? Tap { get; init; }
    public AudioContainer? SwitchOn { get; init; }
    public AudioContainer? SwitchOff { get; init; }
}
