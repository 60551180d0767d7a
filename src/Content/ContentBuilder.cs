namespace Pallmere.Content;

/// <summary>Collects the assets and settings of all areas. This happens at each start of the game.</summary>
internal sealed class ContentBuilder
{
    public ContentBuilder()
    {
        Sounds = new GameSounds(Services.AssetService);
        Objects = new ObjectTemplates(Assets);
        Sceneries = new StageSceneries(Assets);
    }

    public MainInstaller Services { get; } = new();

    public required ServerSettings ServerSettings { get; init; }

    /// <summary>The assets that the game loads by category and key.</summary>
    public AssetList Assets { get; } = new();

    /// <summary>The features that are enabled without a server. Each feature adds its own flag.</summary>
    public HashSet<GameFeatureFlags> OfflineFeatures { get; } = [];

    public GameSounds Sounds { get; }

    public ObjectTemplates Objects { get; }

    public StageSceneries Sceneries { get; }

    /// <summary>The screens, modes and elements of the HUD. Each feature adds its own.</summary>
    public HudWires Hud => Services.HudWires;

    /// <summary>The templates of bubbles. A type without a template has a plain bubble.</summary>
    public GameWorldOverlayGroups Bubbles => Services.OverlayGroups;
}
