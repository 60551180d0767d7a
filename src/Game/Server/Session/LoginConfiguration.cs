namespace Pallmere.Game.Server;

/// <summary>Where and as whom the game is played.</summary>
/// <param name="Host">The master server's address. Without one the game is played offline.</param>
/// <param name="OverrideFeatureFlags">The features of offline play, by their names.</param>
public readonly record struct LoginConfiguration(
    string? Host,
    int? StartLevel,
    AccountSelection AccountSelection,
    bool SingleSignOnEnabled = false,
    Dictionary<string, bool>? OverrideFeatureFlags = null)
{
    /// <summary>The device's save, or else a new game.</summary>
    public static readonly LoginConfiguration Offline = new("", 1, AccountSelection.OfflineState);

    public static readonly LoginConfiguration DebugConfiguration = new("", 42, AccountSelection.NewAccountSkipTutorialParticipateInEvents);

    public bool IsOfflineMode() => string.IsNullOrEmpty(Host);

    public bool IsUseOfflineState() => IsOfflineMode() && AccountSelection.UseOfflineState;

    public bool IsUseLastAccount() => AccountSelection is { SelectedAccount: null, CreateNewAccount: false };

    public bool IsCreateNewAccount() => AccountSelection.CreateNewAccount || AccountSelection.SkipTutorial;

    public bool IsSkipTutorial() => AccountSelection.SkipTutorial;

    public bool IsAutoParticipateInRunningEvents() => AccountSelection.AutoParticipateInRunningEvents;
}

/// <param name="SaveFileName">A save that comes with the game, in place of the device's.</param>
public readonly record struct AccountSelection(
    Account? SelectedAccount = null,
    bool CreateNewAccount = false,
    bool SkipTutorial = false,
    bool AutoParticipateInRunningEvents = false,
    bool UseOfflineState = false,
    string? SaveFileName = null)
{
    public static AccountSelection LastUsedAccount => default;

    public static AccountSelection NewAccount => new(CreateNewAccount: true);

    public static AccountSelection NewAccountSkipTutorial => NewAccount with { SkipTutorial = true };

    public static AccountSelection NewAccountSkipTutorialParticipateInEvents =>
        NewAccountSkipTutorial with { AutoParticipateInRunningEvents = true };

    public static AccountSelection OfflineState => new(UseOfflineState: true);

    public static AccountSelection FromIncludedSaveFile(string saveFileName) => OfflineState with { SaveFileName = saveFileName };
}

public readonly record struct Account(string? Username, string? Password)
{
    /// <summary>Without the password: a login may end up in a log.</summary>
    public override string ToString() => Username ?? "";
}
