namespace Pallmere.Play.Tests;

public sealed record PlaySetup
{
    /// <summary>The time of the device's clock at the first start, which is a Monday morning.</summary>
    public DateTime Date { get; init; } = new(2030, 5, 6, 9, 0, 0, DateTimeKind.Utc);

    /// <summary>Whether the script begins when the player can act. Otherwise it begins just before the game's chart starts.</summary>
    public bool WaitsForGame { get; init; } = true;

    /// <summary>
    /// Starts with the save of a player who has just completed a quest: one of the first chapter by its name, such as "OpenWindmill", or
    /// any other with the name of its stage, such as "Chalkstep/Blast". The simulated player plays up to the latter, and ends on its stage.
    /// </summary>
    public string? AfterQuest { get; init; }

    /// <summary>Whether the tutorial is played. Otherwise its cinematics stay scheduled and never start.</summary>
    public bool PlaysTutorial { get; init; }

    /// <summary>
    /// Whether the player drags the ground to look at something. Otherwise the camera is moved directly, which is faster.
    /// </summary>
    public bool PansByHand { get; init; }

    /// <summary>The lowest level of the save, with everything that the levels give and unlock.</summary>
    public int Level { get; init; } = 1;

    /// <summary>The level up to which the simulated player follows the story before going home.</summary>
    public int PlayedToLevel { get; init; }

    /// <summary>Starts with a save that was made with the first version, in December 2026, such as "level20".</summary>
    public string? OldSave { get; init; }

    /// <summary>Changes the state of the new game, after quests and levels. The game then starts with it as with a save.</summary>
    public Action<ZoneStateContainer>? NewGame { get; init; }

    /// <summary>The events that take place. All others are off, and so are their popups.</summary>
    public GameFeatureFlags[] Events { get; init; } = [];

    /// <summary>Changes the login at each start: the features, the account and the server.</summary>
    public Func<LoginConfiguration, LoginConfiguration?>? Login { get; init; }

    /// <summary>Changes settings or replaces services at each start, before they are connected.</summary>
    public Action<MainInstaller>? Configure { get; init; }

    /// <summary>
    /// The server, if the game is played online. A new account then begins with the state that would otherwise be the save, and the
    /// features of offline games are enabled.
    /// </summary>
    public GameServer? Server { get; init; }

    /// <summary>Whether the server is also the payment backend, which enables the shop.</summary>
    public bool HasShop { get; init; }

    /// <summary>Further members of the settings file, such as <c>"singleSignOn": true</c>.</summary>
    public string? Settings { get; init; }

    public PlatformKind Platform { get; init; }

    /// <summary>Whether an album gets pictures of the play. They take time, so a play that tests a single moment would miss it.</summary>
    public bool IsInAlbum { get; init; } = true;

    /// <summary>Parts of the complaints that must occur during the start. For later ones there is <see cref="Player.Expect"/>.</summary>
    public string[] Expected { get; init; } = [];
}
