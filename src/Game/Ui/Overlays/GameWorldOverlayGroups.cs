using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.Ui;

/// <summary>The templates of bubbles, by the name of their type.</summary>
public sealed class GameWorldOverlayGroups : ConfiguredAsset
{
    private readonly Dictionary<GameWorldOverlayType, string> _names = [];

    /// <summary>
    /// Types that are only information. They are hidden while the camera is far away, because they would cover the houses.
    /// </summary>
    public HashSet<GameWorldOverlayType> SeenOnlyNearby { get; } = [];

    public string? this[GameWorldOverlayType type]
    {
        get => _names.GetValueOrDefault(type);
        set => _names[type] = value!;
    }

    public Template? Find(GameWorldOverlayType type) => this[type] is { } name ? UiTemplates.Find(name)?.Template : null;
}
