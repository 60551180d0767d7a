/*
 * Answers the questions about developer shortcuts with fixed values, so callers need no special
 * case for a published game. Only the index of the last account is real state: its setter and
 * getter share one entry in the preferences.
 */
namespace Game.Services.Network;

/// <summary>Shortcuts for developers. In a published game they are all off, except that it remembers the account.</summary>
public static class PallmereLoginOptions
{
    /// <summary>
    /// Renaming this key would lose the index that is already stored on a player's machine.
    /// </summary>
    private const string LastSelectedAccount = "LastSelectedAccount";

    public static bool ShouldBootWithoutLoginScreen() => false;

    public static void OnBootedOnceWithoutLoginScreen() { }

    public static bool ShouldBootWithClearedCatalogueCache() => false;

    public static bool ShouldDisableCinematics() => false;

    public static bool AreCinematicsDisabled() => false;

    public static bool IsDialogDisabled() => false;

    public static void SetDisableCinematics(bool state) => throw new NotImplementedException();

    public static EntityId GetStartingStage() => default;

    public static string GetLastSelectedServer() => "";

    /// <summary>
    /// Drops the address, so the getter still returns an empty text afterwards.
    /// </summary>
    public static void SetLastSelectedServer(string serverUrl) { }

    public static int GetLastSelectedAccountIndex() => Preferences.GetInt(LastSelectedAccount);

    public static void SetLastSelectedAccountIndex(int account) => Preferences.SetInt(LastSelectedAccount, account);

    public static int GetLastSelectedStartLevelIndex() => 0;

    public static void SetLastSelectedStartLevelIndex(int startLevel) { }
}
