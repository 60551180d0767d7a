namespace Pallmere.Game.Ui;

/// <summary>Lets the player hear the controls, on all screens.</summary>
public sealed class ControlSounds : Component
{
    public required AudioService AudioService { get; init; }

    public required ScreenSounds Sounds { get; init; }

    protected override void OnEnabled() => Control.Used += Play;

    protected override void OnDisabled() => Control.Used -= Play;

    private void Play(Control control) => AudioService.PlayAudio(SoundOf(control), 0, AudioChannel.Ui);

    private AudioContainer? SoundOf(Control control) => control switch
    {
        Toggle { IsOn: false } => Sounds.SwitchOff,
        Toggle => Sounds.SwitchOn,
        _ => Sounds.Tap,
    };
}
