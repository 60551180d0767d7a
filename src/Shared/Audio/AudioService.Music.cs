/*
 * Takes a piece of music from request to blend: PlayMusic loads a clip, StartBlending makes its
 * source the active one, and BlendMusic moves both volumes each frame until BlendDuration has
 * passed. The three share the service state, which holds one blend at a time. SetAudioRoot must
 * have created the sources before a clip arrives.
 */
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

        // The callback compares this captured state with the current one, so a clip that arrives
        // after the service has stopped is dropped.
        var state = State;
        var id = ++state.MusicChangeId;
        var element = musicContainer.GetRandomClip();
        AssetService.LoadAssetReference<AudioClip>(element.AudioClipReference, clip =>
        {
            // If request 2 loads before request 1, MusicChangePlaying is 2 and clip 1 is dropped.
            // A clip that fails to load leaves the current music playing.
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

    /// <summary>A song that can still be heard goes on, instead of beginning again.</summary>
    private void StartBlending(AudioServiceState state, AudioClip clip, float pitch, float delay)
    {
        // After the swap, the other source may still be fading out this very clip. It then keeps
        // its position and volume, and only a source without the clip is started from silence.
        if (!IsHeard(state.ActiveMusicAudioSource!))
            state.ActiveMusicAudioSource = state.InactiveMusicAudioSource;
        var next = state.ActiveMusicAudioSource!;
        if (!IsHeard(next))
        {
            next.Clip = clip;
            next.Pitch = pitch;
            next.Volume = 0;
            next.Play(delay);
        }

        // Starting from the present volumes avoids a jump when a new request interrupts a blend.
        state.StartAudioVolume = next.Volume;
        state.OriginAudioVolume = state.InactiveMusicAudioSource!.Volume;
        state.CurrentBlendTimer = 0;
        TickProvider.Subscribe(BlendMusic, SubscriptionOrigin.System, TriggerType.OncePerFrameRealTime);

        bool IsHeard(AudioSource source) => source.IsPlaying && source.Clip == clip;
    }

    private void BlendMusic(float delta)
    {
        State.CurrentBlendTimer += delta;
        var progress = State.CurrentBlendTimer / BlendDuration;
        // FadeOutFadeIn uses one half for each part: at progress 0.25 the old music is at half its
        // volume and the new one silent, at 0.5 both are silent, and at 0.75 the new one is
        // halfway up.
        var (rise, fall) = State.MusicBlendMode == AudioBlendMode.CrossFade ? (progress, progress) : (2 * progress - 1, 2 * progress);
        State.ActiveMusicAudioSource!.Volume = float.Lerp(State.StartAudioVolume, State.TargetAudioVolume, Math.Clamp(rise, 0, 1));
        State.InactiveMusicAudioSource!.Volume = State.OriginAudioVolume * (1 - Math.Clamp(fall, 0, 1));
        if (progress < 1)
            return;
        State.InactiveMusicAudioSource.Stop();
        TickProvider.Unsubscribe(BlendMusic, TriggerType.OncePerFrameRealTime);
    }
}
