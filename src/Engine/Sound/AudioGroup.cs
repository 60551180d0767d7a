namespace Pallmere.Engine.Sound;

/// <summary>A fader of the mixer. Its sound also passes through the fader of its parent.</summary>
/// <param name="authored">The loudness at the start.</param>
public sealed class AudioGroup(string name, AudioGroup? parent = null, float authored = 0)
{
    /// <summary>The loudness at which a group is silent.</summary>
    public const float Silence = -80;

    public string Name { get; } = name;

    public AudioGroup? Parent { get; } = parent;

    public float AuthoredLoudness { get; } = authored;

    /// <summary>The loudness in decibels: 0 leaves the sound as it is, -80 is silence.</summary>
    public float Loudness { get; set; } = authored;

    internal float Gain => Loudness <= Silence ? 0 : MathF.Pow(10, Loudness / 20) * (Parent?.Gain ?? 1);
}
