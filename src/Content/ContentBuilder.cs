namespace Pallmere.Content;

/// <summary>What the areas add their assets and settings to, at each start of the game.</summary>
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

    /// <summary>What the game loads by category and key.</summary>
    public AssetList Assets { get; } = new();

    /// <summary>What is switched on without a server. Each feature adds its flag.</summary>
    public HashSet<GameFeatureFlags> OfflineFeatures { get; } = [];

    public GameSounds Sounds { get; }

    public ObjectTemplates Objects { get; }

    public StageSceneries Sceneries { get; }

    /// <summary>The screens, modes and elements of the HUD. Each feature adds its rows.</summary>
    public HudWires Hud => Services.HudWires;

    /// <summary>A type that nobody gives a template shows a plain bubble.</summary>
    public GameWorldOverlayGroups Bubbles => Services.OverlayGroups;
}
