/*
 * Gives a test a running audio service on a fake scene. The constructor starts the hub, puts the
 * configuration into the catalogue, then builds and starts the service, so a test begins with a
 * service that has its root and has passed two frames. Services made by CreateAudio share the hub,
 * ticks and mixer of the stage.
 */
using Modules.Services.LocalPersistence;
using Modules.Services.MessageHub;
using Pallmere.Engine.Sound;
using Pallmere.Shared.Audio;
using Pallmere.Shared.Tests.Assets;
using CoroutineService = Modules.Services.CoroutineProvider.CoroutineService;

namespace Pallmere.Shared.Tests.Audio;

/// <summary>The base class of tests with a running audio service. The music of its mixer has a volume of -6 dB.</summary>
public abstract class AudioStage : AssetStage
{
    private readonly TestFolder _folder = new();

    protected AudioStage()
    {
        Hub = new MessageHub { TickProvider = Ticks };
        Hub.Start();
        // The catalogue gets a function, so Config is read when the asset is asked for. That may
        // be before the constructor body of a derived class has run, so an override should depend
        // on field or property initialisers only.
        Catalogue.Add("config", () => Config);
        Audio = CreateAudio();
        Start(Audio);
    }

    protected TickProvider Ticks { get; } = new();

    protected MessageHub Hub { get; }

    protected AudioMixer Mixer { get; } = new(
        new AudioGroup("Master"), new AudioGroup("Music", authored: -6), new AudioGroup("Effects"), new AudioGroup("Ui"),
        new AudioGroup("Ambient"));

    protected AudioService Audio { get; }

    private protected virtual AudioEventConfig Config { get; } = new();

    public override void Dispose()
    {
        Audio.Stop();
        _folder.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// The caller must pass another service to Start and stop it itself, since Dispose stops only
    /// Audio.
    /// </summary>
    protected AudioService CreateAudio() => new()
    {
        AssetService = Service,
        AudioEventConfig = new ConfiguredAssetAssetReference { GUID = "config" },
        AudioMixer = Mixer,
        CoroutineService = Service.CoroutineService,
        LocalPersistenceService = new LocalPersistenceService(),
        MessageHub = Hub,
        TickProvider = Ticks,
    };

    protected static void Start(AudioService audio)
    {
        audio.Start();
        audio.SetAudioRoot(new SceneObject("Ears"));
        PassFrames(2);
    }

    /// <summary>Creates a container of silent clips with these names. Each is a second longer than the one before.</summary>
    protected RandomAudioContainer Sound(params string[] clips)
    {
        // The clip name is both catalogue key and GUID. At 100 samples a second the third clip has
        // 300 samples, or 3 seconds.
        foreach (var (i, clip) in clips.Index())
            Catalogue.Add(clip, () => new AudioClip(clip, new float[100 * (i + 1)], 100));
        return new RandomAudioContainer
        {
            AssetService = Service,
            Clips = [.. clips.Select(static clip => new AudioElement { AudioClipReference = new AudioClipAssetReference { GUID = clip } })],
            PitchRange = new(1, 1),
            VolumeRange = new(0.5f, 0.5f),
        };
    }
}
