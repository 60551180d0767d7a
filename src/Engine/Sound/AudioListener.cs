namespace Pallmere.Engine.Sound;

/// <summary>The ears in the world. Without one, sounds with a reach are heard from the main camera.</summary>
public sealed class AudioListener : Component
{
    private static AudioListener? _current;

    /// <summary>Holds all sounds where they are.</summary>
    public static bool IsPaused { get; set; }

    /// <summary>0 to 1, over everything.</summary>
    public static float Volume { get; set; } = 1;

    internal static Transform? Ears => _current?.Transform ?? Camera.Main?.Transform;

    protected override void OnEnabled() => _current = this;

    protected override void OnDisabled() => _current = _current == this ? null : _current;
}
