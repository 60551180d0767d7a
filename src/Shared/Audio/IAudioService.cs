namespace Pallmere.Shared.Audio;

/// <summary>Plays the game's effects and music. Volumes are from 0 to 1.</summary>
public interface IAudioService
{
    /// <summary>Sets the object from which all sounds come. The camera moves it.</summary>
    void SetAudioRoot(SceneObject audioRoot);

    /// <summary>Blends from the current music into another.</summary>
    void PlayMusic(AudioContainer? musicContainer, float delay, AudioBlendMode blendMode);

    void StopMusic();

    /// <summary>Lets the music wait where it is, or continues it.</summary>
    void PauseMusic(bool isPaused);

    void PlayAudio(AudioContainer? effectsContainer, float delay, AudioChannel channel);
    void PlayAudioByName(string audioName, float delay, AudioChannel channel);

    /// <summary>Pauses or continues all sounds.</summary>
    void EnableAudio(bool enabled);

    void SetVolume(AudioChannel channel, float volume);
    float GetVolume(AudioChannel channel);

    /// <summary>Mutes a channel, or sets it to the loudness that the mixer was created with.</summary>
    void ToggleMuting(AudioChannel channel, bool isMuted);

    Transform AudioRootTransform();
    AudioContainer? DefaultMusic { get; }
}
