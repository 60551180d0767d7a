namespace Pallmere.Shared.Audio;

/// <summary>Plays the game's effects and music. Volumes go from 0 to 1.</summary>
public interface IAudioService
{
    /// <summary>The object that all sounds come from. The camera moves it along.</summary>
    void SetAudioRoot(SceneObject audioRoot);

    /// <summary>Blends from the current music into another.</summary>
    void PlayMusic(AudioContainer? musicContainer, float delay, AudioBlendMode blendMode);

    void StopMusic();
    void PlayAudio(AudioContainer? effectsContainer, float delay, AudioChannel channel);
    void PlayAudioByName(string audioName, float delay, AudioChannel channel);

    /// <summary>Holds all sounds where they are, or lets them go on.</summary>
    void EnableAudio(bool enabled);

    void SetVolume(AudioChannel channel, float volume);
    float GetVolume(AudioChannel channel);

    /// <summary>Silences a channel, or sets it back to the level that the mixer came with.</summary>
    void ToggleMuting(AudioChannel channel, bool isMuted);

    Transform AudioRootTransform();
    AudioContainer? DefaultMusic { get; }
}
