namespace Pallmere.Game.Server;

/// <summary>Defines the server and the account with which the game is played.</summary>
/// <param name="Host">The address of the master server. Without one the game is played offline.</param>
/// <param name="OverrideFeatureFlags">The names of the features that are enabled offline.</param>
public readonly record struct LoginConfiguration(
    string? Host,
    int? StartLevel,
    AccountSelection AccountSelection,
    bool SingleSignOnEnabled = false,
    Dictionary<string, bool>? OverrideFeatureFlags = null)
{
    /// <summary>Plays the save on this device, or a new game if there is none.</summary>
    public static readonly LoginConfiguration Offline = new("", 1, AccountSelection.OfflineState);

    public static readonly LoginConfiguration DebugConfiguration = new("", 42, AccountSelection.NewAccountSkipTutorialParticipateInEvents);

    public bool IsOfflineMode() => string.IsNullOrEmpty(Host);

    public bool IsUseOfflineState() => IsOfflineMode() && AccountSelection.UseOfflineState;

    public bool IsUseLastAccount() => AccountSelection is { SelectedAccount: null, CreateNewAccount: false };

    public bool IsCreateNewAccount() => AccountSelection.CreateNewAccount || AccountSelection.SkipTutorial;

    public bool IsSkipTutorial() => AccountSelection.SkipTutorial;

    public bool IsAutoParticipateInRunningEvents() => AccountSelection.AutoParticipateInRunningEvents;
}
