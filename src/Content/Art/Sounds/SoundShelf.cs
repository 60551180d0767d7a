using System.Runtime.CompilerServices;
using Pallmere.Engine.Sound.Synthesis;

namespace Pallmere.Content.Art;

/// <summary>Creates sounds from text and adds them to the catalogue. A sound has the name of the member that contains it.</summary>
public sealed class SoundShelf(IAssetService assetService)
{
    // The loudness in decibels. Clicks on screens are quiet, fanfares are loud, and the music is quieter than both.
    private const float Soft = -23;
    private const float Usual = -17;
    private const float Festive = -14;
    private const float Music = -24;
    private const float Background = -20;

    private readonly Dictionary<string, AudioContainer> _containers = [];
    private readonly Dictionary<string, string> _scores = [];

    /// <summary>All sounds by their names.</summary>
    public IReadOnlyDictionary<string, AudioContainer> Containers => _containers;

    /// <summary>The notes of the music by their names.</summary>
    public IReadOnlyDictionary<string, string> Scores => _scores;

    /// <summary>Adds the sound of a click on a screen.</summary>
    public AudioContainer Click(string line, [CallerMemberName] string name = "") => Fixed(name, line, Soft);

    /// <summary>Adds a sound with a melody, which always has the same pitch.</summary>
    public AudioContainer Tune(string line, [CallerMemberName] string name = "") => Fixed(name, line, Usual);

    public AudioContainer Fanfare(string line, [CallerMemberName] string name = "") => Fixed(name, line, Festive);

    /// <summary>Adds a natural sound, whose pitch changes slightly each time. Its versions are played in turn.</summary>
    public AudioContainer Noise(string[] takes, [CallerMemberName] string name = "")
    {
        var clips = takes.Select((line, i) => Clip($"{name}{i + 1}", clip => Synthesiser.Effect(clip, line, Usual)));
        return Add(name, new(0.85f, 1), new(0.94f, 1.06f), [.. clips]);
    }

    /// <inheritdoc cref="Noise(string[], string)"/>
    public AudioContainer Noise(string line, [CallerMemberName] string name = "") => Noise([line], name);

    /// <summary>Adds a background sound that is repeated.</summary>
    public AudioContainer Bed(float seconds, string line, [CallerMemberName] string name = "") =>
        Add(name, new(1, 1), new(1, 1), Clip(name, clip => Synthesiser.Bed(clip, line, seconds, Background)));

    public AudioContainer Song(string score, [CallerMemberName] string name = "")
    {
        _scores.Add(name, score);
        return Add(name, new(1, 1), new(1, 1), Clip(name, clip => Synthesiser.Music(clip, score, Music)));
    }

    private AudioContainer Fixed(string name, string line, float loudness) =>
        Add(name, new(1, 1), new(1, 1), Clip(name, clip => Synthesiser.Effect(clip, line, loudness)));

    private static AudioElement Clip(string name, Func<string, AudioClip> make)
    {
        var key = "Sounds/" + name;
        Catalogue.Add(key, () => make(name));
        return new AudioElement { AudioClipReference = new AudioClipAssetReference { GUID = key } };
    }

    private RandomAudioContainer Add(string name, RangedFloat volumes, RangedFloat pitches, params AudioElement[] clips)
    {
        var container = new RandomAudioContainer
        {
            AssetService = assetService, Clips = clips, Name = name, VolumeRange = volumes, PitchRange = pitches,
        };
        _containers.Add(name, container);
        return container;
    }
}
