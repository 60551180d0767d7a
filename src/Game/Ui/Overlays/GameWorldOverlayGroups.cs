using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.Ui;

/// <summary>The template of each type of bubble, by name.</summary>
public sealed class GameWorldOverlayGroups : ConfiguredAsset
{
    private readonly Dictionary<GameWorldOverlayType, string> _names = [];

    /// <summary>They only tell something, and would hide the houses when the camera is far away.</summary>
    public HashSet<GameWorldOverlayType> SeenOnlyNearby { get; } = [];

    public string? this[GameWorldOverlayType type]
    {
        get => _names.GetValueOrDefault(type);
        set => _names[type] = value!;
    }

    public Template? Find(GameWorldOverlayType type) => this[type] is { } name ? UiTemplates.Find(name)?.Template : null;
}
