namespace Pallmere.Shared.Audio;

/// <summary>Plays its sound on the effects channel when code calls it.</summary>
public class ScriptedAudioTrigger : Component
{
    [Install] public IAudioService AudioService = null!;

    public AudioContainer? AudioContainer { get; set; }

    public void Play() => AudioService.PlayAudio(AudioContainer, 0, AudioChannel.Effects);
}

/// <summary>
/// Plays a sound when its element is clicked. On a control, it replaces the usual sound and only plays when that one would.
/// </summary>
public sealed class ClickAudioTrigger : ScriptedAudioTrigger, IClickHandler
{
    public void OnPointerClick(PointerData pointer)
    {
        if (Get<Control>() == null)
            Play();
    }
}

[Spare]
public sealed class DropAudioTrigger : ScriptedAudioTrigger, IDropHandler
{
    public void OnDrop(PointerData pointer) => Play();
}

/// <summary>Repeats its sound while the element is held. The next press continues with the time that was left.</summary>
[Spare]
public sealed class TapHoldAudioTrigger : ScriptedAudioTrigger, IPressHandler, IUpdate
{
    private bool _hold;
    private float _timer;

    /// <summary>Seconds between two sounds.</summary>
    public float DelayBetween { get; set; } = 0.25f;

    public void OnPointerDown(PointerData pointer) => _hold = true;

    public void OnPointerUp(PointerData pointer) => _hold = false;

    public void Update()
    {
        if (!_hold || (_timer += Time.Delta) <= DelayBetween)
            return;
        _timer = 0;
        Play();
    }

    // An element that has disappeared isn't told of the release.
    protected override void OnDisabled() => _hold = false;
}

/// <summary>
/// Plays the sounds that animation events carry on the audio source of the same object, so that they come from its place in the world.
/// </summary>
public sealed class WorldAnimationAudioTrigger : Component, IAnimationListener
{
    public void TriggerAudio(AnimationEvent animationEvent) =>
        (animationEvent.Object as AudioContainer)?.Play(Get<AudioSource>(), 0, loop: false);

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => TriggerAudio(moment);
}
