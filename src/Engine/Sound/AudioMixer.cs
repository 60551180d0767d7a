namespace Pallmere.Engine.Sound;

/// <summary>The faders by name. The loudness of each is also a parameter, whose name is the fader's followed by "Volume".</summary>
public sealed class AudioMixer(params IReadOnlyList<AudioGroup> groups)
{
    private readonly Dictionary<string, AudioGroup> _parameters = groups.ToDictionary(static group => group.Name + "Volume");

    public AudioGroup? FindGroup(string name) => _parameters.GetValueOrDefault(name + "Volume");

    /// <summary>Sets a parameter. An unknown one is ignored.</summary>
    public void Set(string parameter, float loudness)
    {
        if (_parameters.TryGetValue(parameter, out var group))
            group.Loudness = loudness;
    }

    /// <summary>The value of a parameter, or 0 for an unknown one.</summary>
    public float Get(string parameter) => _parameters.GetValueOrDefault(parameter)?.Loudness ?? 0;

    /// <summary>The value that the parameter had at the start.</summary>
    public float GetAuthored(string parameter) => _parameters.GetValueOrDefault(parameter)?.AuthoredLoudness ?? 0;
}
