/*
 * Describes which account or save a login uses, as plain values that LoginConfiguration evaluates.
 * The presets build on each other, so a change to NewAccount also reaches both variants that skip
 * the tutorial.
 */
namespace Pallmere.Game.Server;

/// <param name="SaveFileName">A save that comes with the game and is used instead of the one on this device.</param>
public readonly record struct AccountSelection(
    Account? SelectedAccount = null,
    bool CreateNewAccount = false,
    bool SkipTutorial = false,
    bool AutoParticipateInRunningEvents = false,
    bool UseOfflineState = false,
    string? SaveFileName = null)
{
    /// <summary>
    /// No account and no flag is set, which LoginConfiguration.IsUseLastAccount reads as the last
    /// account.
    /// </summary>
    public static AccountSelection LastUsedAccount => default;

    public static AccountSelection NewAccount => new(CreateNewAccount: true);

    public static AccountSelection NewAccountSkipTutorial => NewAccount with { SkipTutorial = true };

    public static AccountSelection NewAccountSkipTutorialParticipateInEvents =>
        NewAccountSkipTutorial with { AutoParticipateInRunningEvents = true };

    public static AccountSelection OfflineState => new(UseOfflineState: true);

    public static AccountSelection FromIncludedSaveFile(string saveFileName) => OfflineState with { SaveFileName = saveFileName };
}
