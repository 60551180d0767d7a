namespace Pallmere.Shared.Audio;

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
