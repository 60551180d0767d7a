using Game.Services.Asset;

namespace Pallmere.Shared.Audio;

/// <summary>
/// Plays the game's sounds on five sources below one object. Effects and the sounds of screens have one source each, on which a new sound
/// replaces the last. Music has two, to blend between pieces.
/// </summary>
public sealed partial class AudioService : BaseService<AudioServiceState>, IAudioService
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;

    /// <summary>The mixer. It has the groups "Music", "Effects" and "Ui", and a group for every channel whose loudness is set.</summary>
    public required AudioMixer AudioMixer { get; init; }

    /// <summary>A reference to the <see cref="Audio.AudioEventConfig"/>.</summary>
    public required AssetReference AudioEventConfig { get; init; }

    /// <summary>Seconds that the blend from one piece of music to the next takes.</summary>
    public float BlendDuration { get; init; } = 3;

    public float WebGLGlobalVolume { get; init; } = 1;

    /// <summary>The music for callers that have none of their own. The service doesn't start it by itself.</summary>
    public AudioContainer? DefaultMusic { get; init; }

    public List<AudioContainerMapping> CommonlyUsedSounds { get; init; } = [];

    public void SetAudioRoot(SceneObject audioRoot)
    {
        State.AudioRootTransform = audioRoot.Transform;
        State.MusicAudioSourceChannel1 = AddSource(audioRoot, "Music", loop: true);
        State.MusicAudioSourceChannel2 = AddSource(audioRoot, "Music", loop: true);
        State.EffectsAudioSource = AddSource(audioRoot, "Effects", loop: false);
        State.UiAudioSource = AddSource(audioRoot, "Ui", loop: false);
        State.HighPriorityAudioSource = AddSource(audioRoot, "Effects", loop: false);
        State.ActiveMusicAudioSource = State.MusicAudioSourceChannel2;
    }

    public Transform AudioRootTransform() => State.AudioRootTransform!;

    public void EnableAudio(bool enabled) => AudioListener.IsPaused = !enabled;

    public void PlayAudio(AudioContainer? effectsContainer, float delay, AudioChannel channel)
    {
        if (effectsContainer == null)
            return;
        switch (channel)
        {
            case AudioChannel.Effects:
            case AudioChannel.Ui:
                effectsContainer.Play(GetAudioSourceByChannel(channel), delay, false);
                break;
            case AudioChannel.HighPriority:
                effectsContainer.PlayOneShot(State.HighPriorityAudioSource, delay, false);
                break;
            case AudioChannel.Ambient:
                CoreLogger.Warning("Don't play ambient sounds via the AudioService. Please use the audio source directly!");
                break;
            default:
                throw new ArgumentOutOfRangeException(null, $"Unsupported audio-channel of {channel} found");
        }
    }

    public void PlayAudioByName(string audioName, float delay, AudioChannel channel) =>
        PlayAudio(GetAudioContainerByName(audioName), delay, channel);

    public AudioContainer? GetAudioContainerByName(string audioName) => CommonlyUsedSounds.Find(sound => sound.Name == audioName).Container;

    public string GetBoardItemRarityAudioName(RarityLevel rarity) => rarity switch
    {
        RarityLevel.Legendary => "ItemLegendary",
        RarityLevel.Epic => "ItemEpic",
        _ => "ItemRare",
    };

    public AudioSource? GetAudioSourceByChannel(AudioChannel channel) => channel switch
    {
        AudioChannel.Effects => State.EffectsAudioSource,
        AudioChannel.Ui => State.UiAudioSource,
        AudioChannel.HighPriority => State.HighPriorityAudioSource,
        _ => null,
    };

    protected override void StartService()
    {
        SoundOutput.DeviceChanged += RestoreLastSavedLoudnesses;
        var state = State;
        AssetService.LoadAssetReference<AudioEventConfig>(AudioEventConfig, config => OnConfigLoaded(state, config));
        if (ApplicationHelper.IsWebGL())
            AudioListener.Volume = WebGLGlobalVolume;
    }

    protected override void StopService()
    {
        State.AudioEventConfig?.Dispose();
        TickProvider.Unsubscribe(BlendMusic, TriggerType.OncePerFrameRealTime);
        SoundOutput.DeviceChanged -= RestoreLastSavedLoudnesses;
    }

    /// <summary>False for a request that was made before the service was stopped.</summary>
    private bool IsCurrent(AudioServiceState state) => IsActive && State == state;

    private void OnConfigLoaded(AudioServiceState state, AudioEventConfig? config)
    {
        if (config == null || !IsCurrent(state))
            return;
        state.AudioEventConfig = config;
        config.Init(MessageHub, this, CoroutineService);
        StoreInitialAudioLoudness();
        RestoreLastSavedLoudnesses();
    }

    private AudioSource AddSource(SceneObject audioRoot, string group, bool loop) =>
        audioRoot.Add(new AudioSource { Group = AudioMixer.FindGroup(group), Loop = loop });
}
