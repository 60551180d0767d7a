namespace Pallmere.Game.World;

/// <summary>
/// Plays the sound of a place with the audio source of its object. The sound begins when a character enters the trigger on or below the
/// object, and ends when the first character leaves.
/// </summary>
public sealed class WorldAudioSourceComponent : Component, IAnimationListener
{
    private ColliderTrigger? _colliderTrigger;
    private bool _tickProviderSubscribed;
    private float _loopTimer;
    private float _timeoutLength;

    [Install] public ITickProvider TickProvider = null!;

    public required AudioContainer AudioContainer { get; init; }
    public bool Loop { get; init; }

    /// <summary>Whether the sound begins at once, without a character.</summary>
    public bool PlaysAtOnce { get; init; }

    /// <summary>The shortest and the longest pause between two plays, in seconds. If the longest is 0, the clip itself loops.</summary>
    public float MinTimeOut { get; init; } = 1;

    /// <inheritdoc cref="MinTimeOut"/>
    public float MaxTimeOut { get; init; } = 5;

    private AudioSource Source =>
        field ??= Get<AudioSource>() ?? throw new InvalidOperationException($"\"{SceneObject.Name}\" has no audio source.");

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => PlayAudio();

    protected override void OnStarted()
    {
        if (PlaysAtOnce)
            PlayAudio();
    }

    protected override void OnEnabled()
    {
        _colliderTrigger = SceneObject.GetInChildren<ColliderTrigger>(includeInactive: true);
        _colliderTrigger?.OnTriggerEntered += PlayAudio;
        _colliderTrigger?.OnTriggerExited += StopAudio;
    }

    protected override void OnDisabled()
    {
        _colliderTrigger?.OnTriggerEntered -= PlayAudio;
        _colliderTrigger?.OnTriggerExited -= StopAudio;
        StopAudio();
    }

    private void PlayAudio()
    {
        if (Source.IsPlaying)
            return;
        var pauses = Loop && MaxTimeOut > 0;
        if (pauses)
        {
            _timeoutLength = new RangedFloat(MinTimeOut, MaxTimeOut).GetRandomValue();
            if (!_tickProviderSubscribed)
                TickProvider.Subscribe(UpdateLoopTimer, SubscriptionOrigin.Zone, TriggerType.OncePer200MsGameTime);
            _tickProviderSubscribed = true;
        }

        AudioContainer.Play(Source, 0, loop: Loop && !pauses);
    }

    private void UpdateLoopTimer(float delta)
    {
        if ((_loopTimer += delta) < AudioContainer.CurrentClipLength + _timeoutLength)
            return;
        _loopTimer = 0;
        _timeoutLength = 0;
        PlayAudio();
    }

    private void StopAudio()
    {
        Source.Stop();
        if (_tickProviderSubscribed)
            TickProvider.Unsubscribe(UpdateLoopTimer, TriggerType.OncePer200MsGameTime);
        _tickProviderSubscribed = false;
    }
}
