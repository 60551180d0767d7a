namespace Pallmere.Engine.Sound;

/// <summary>The place in the world from which sounds are heard. Without one, it is the main camera's.</summary>
public sealed class AudioListener : Component
{
    private static AudioListener? _current;

    /// <summary>Whether all sounds are paused.</summary>
    public static bool IsPaused { get; set; }

    /// <summary>The volume of everything, from 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    internal static Transform? Ears => _current?.Transform ?? Camera.Main?.Transform;

    protected override void OnEnabled() => _current = this;

    protected override void OnDisabled() => _current = _current == this ? null : _current;
}
