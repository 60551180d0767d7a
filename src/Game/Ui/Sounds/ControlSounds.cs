/*
 * Listens to the static Control.Used event while enabled, so OnDisabled must remove the handler. A
 * control with its own ClickAudioTrigger plays that, and SoundOf chooses the sound for others.
 */
namespace Pallmere.Game.Ui;

/// <summary>Plays the sounds of controls on all screens.</summary>
public sealed class ControlSounds : Component
{
    [Install] public IAudioService AudioService = null!;
    [Install] public ScreenSounds Sounds = null!;

    protected override void OnEnabled() => Control.Used += Play;

    protected override void OnDisabled() => Control.Used -= Play;

    private void Play(Control control)
    {
        if (control.Get<ClickAudioTrigger>() is { } own)
            own.Play();
        else
            AudioService.PlayAudio(SoundOf(control), 0, AudioChannel.Ui);
    }

    /// <summary>
    /// The case for a toggle that is off must come first, because the plain Toggle case matches
    /// both states.
    /// </summary>
    private AudioContainer? SoundOf(Control control) => control switch
    {
        Toggle { IsOn: false } => Sounds.SwitchOff,
        Toggle => Sounds.SwitchOn,
        _ => Sounds.Tap,
    };
}
