namespace Pallmere.Game.Player;

/// <summary>
/// The player's avatars for screens. Each has the components for animation, clothes, looking around and tools on its root.
/// </summary>
public sealed class ScreenFigures : ConfiguredAsset
{
    public required Template Female { get; init; }

    public required Template Male { get; init; }
}
