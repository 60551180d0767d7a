namespace Pallmere.Shared.Audio;

/// <summary>Plays music on two sources: while one plays, the other is ready for the next piece.</summary>
public sealed partial class AudioService
{
    public void PlayMusic(AudioContainer? musicContainer, float delay, AudioBlendMode blendMode)
    {
        if (musicContainer == null)
        {
            CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Main, "Music AudioContainer can not be null!");
            return;
        }

        var state = State;
        var id = ++state.MusicChangeId;
        var element = musicContainer.GetRandomClip();
        AssetService.LoadAssetReference<AudioClip>(element.AudioClipReference, clip =>
        {
            if (clip == null || !IsCurrent(state) || id < state.MusicChangePlaying)
                return;
            state.MusicChangePlaying = id;
            state.MusicBlendMode = blendMode;
            state.TargetAudioVolume = musicContainer.VolumeRange.GetRandomValue() * element.Volume;
            StartBlending(state, clip, musicContainer.PitchRange.GetRandomValue(), delay);
        });
    }

    /// <summary>Stops the music. A blend that has begun still runs to its end.</summary>
    public void StopMusic()
    {
        State.MusicAudioSourceChannel1?.Stop();
        State.MusicAudioSourceChannel2?.Stop();
    }

    public void PauseMusic(bool isPaused)
    {
        State.MusicAudioSourceChannel1?.IsPaused = isPaused;
        State.MusicAudioSourceChannel2?.IsPaused = isPaused;
    }

    private void StartBlending(AudioServiceState state, AudioClip clip, float pitch, float delay)
    {
        state.OriginAudioVolume = state.ActiveMusicAudioSource!.Volume;
        state.ActiveMusicAudioSource = state.InactiveMusicAudioSource;
        state.CurrentBlendTimer = 0;
        state.ActiveMusicAudioSource!.Clip = clip;
        state.ActiveMusicAudioSource.Pitch = pitch;
        state.ActiveMusicAudioSource.Volume = 0;
        TickProvider.Subscribe(BlendMusic, SubscriptionOrigin.System, TriggerType.OncePerFrameRealTime);
        state.ActiveMusicAudioSource.Play(delay);
    }

    private void BlendMusic(float delta)
    {
        State.CurrentBlendTimer += delta;
        var progress = State.CurrentBlendTimer / BlendDuration;
        var (rise, fall) = State.MusicBlendMode == AudioBlendMode.CrossFade ? (progress, progress) : (2 * progress - 1, 2 * progress);
        State.ActiveMusicAudioSource!.Volume = State.TargetAudioVolume * Math.Clamp(rise, 0, 1);
        State.InactiveMusicAudioSource!.Volume = State.OriginAudioVolume * (1 - Math.Clamp(fall, 0, 1));
        if (progress < 1)
            return;
        State.InactiveMusicAudioSource.Stop();
        TickProvider.Unsubscribe(BlendMusic, TriggerType.OncePerFrameRealTime);
    }
}
