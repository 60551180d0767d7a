namespace Pallmere.Play.Tests;

public sealed record PlaySetup
{
    /// <summary>What the device's clock shows at the first start: a Monday morning.</summary>
    public DateTime Date { get; init; } = new(2030, 5, 6, 9, 0, 0, DateTimeKind.Utc);

    /// <summary>False lets the script begin just before the game's chart, and not when the player can act.</summary>
    public bool WaitsForGame { get; init; } = true;

    /// <summary>
    /// The play starts on the save of one who has just completed it: a quest of the first chapter by its name, like "OpenWindmill", or
    /// any quest with its stage's, like "Chalkstep/Blast". The latter is played by the simulated player, who ends on that stage.
    /// </summary>
    public string? AfterQuest { get; init; }

    /// <summary>Otherwise the tutorial's cinematics stay on the schedule and never start.</summary>
    public bool PlaysTutorial { get; init; }

    /// <summary>The player drags the ground to look at something. Otherwise the camera is put there, which is quicker.</summary>
    public bool PansByHand { get; init; }

    /// <summary>The least level of the save, with all that the levels give and open.</summary>
    public int Level { get; init; } = 1;

    /// <summary>The simulated player follows the story until it has this level, and goes home.</summary>
    public int PlayedToLevel { get; init; }

    /// <summary>The play starts on a game that was saved with the first version, in December 2026: "level20".</summary>
    public string? OldSave { get; init; }

    /// <summary>Changes the new game's state, after quests and levels. The play starts on it as on a save.</summary>
    public Action<ZoneStateContainer>? NewGame { get; init; }

    /// <summary>The flags of the dated events that take place. The others stay away, with their popups.</summary>
    public GameFeatureFlags[] Events { get; init; } = [];

    /// <summary>Changes the content's login at each start: its features, its account, its server.</summary>
    public Func<LoginConfiguration, LoginConfiguration?>? Login { get; init; }

    /// <summary>Changes settings or replaces services at each start, before they are wired.</summary>
    public Action<MainInstaller>? Configure { get; init; }

    /// <summary>The play is online. What would be its save is what a new account begins with, and the offline features are on.</summary>
    public GameServer? Server { get; init; }

    /// <summary>The server is also the payment backend, so the shop runs.</summary>
    public bool HasShop { get; init; }

    /// <summary>More of the settings file's members, like <c>"singleSignOn": true</c>.</summary>
    public string? Settings { get; init; }

    public PlatformKind Platform { get; init; }

    /// <summary>Parts of the complaints that must come. For those of the start; later ones go to <see cref="Player.Expect"/>.</summary>
    public string[] Expected { get; init; } = [];
}
