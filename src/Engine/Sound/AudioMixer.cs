namespace Pallmere.Engine.Sound;

/// <summary>Faders by name. Each one's loudness is also the parameter of its name followed by "Volume".</summary>
public sealed class AudioMixer(params IReadOnlyList<AudioGroup> groups)
{
    private readonly Dictionary<string, AudioGroup> _parameters = groups.ToDictionary(static group => group.Name + "Volume");

    public AudioGroup? FindGroup(string name) => _parameters.GetValueOrDefault(name + "Volume");

    /// <summary>Does nothing for an unknown parameter.</summary>
    public void Set(string parameter, float loudness)
    {
        if (_parameters.TryGetValue(parameter, out var group))
            group.Loudness = loudness;
    }

    /// <summary>0 for an unknown parameter.</summary>
    public float Get(string parameter) => _parameters.GetValueOrDefault(parameter)?.Loudness ?? 0;

    /// <summary>The loudness that the mixer came with.</summary>
    public float GetAuthored(string parameter) => _parameters.GetValueOrDefault(parameter)?.AuthoredLoudness ?? 0;
}
