namespace Pallmere.Backend.Portal;

/// <summary>The kinds of logins. Their names are sent to the server.</summary>
public enum AuthNetwork
{
    FACEBOOK = 0,
    GOOGLE_SIGNIN = 1,
    GAME_CENTER = 2,
    XVTR_TOKEN = 3,
    BROWSER_SESSION = 4,
    GOOGLE_PLAY = 5,
    MASTER_TOKEN = 6,
    EMAIL = 7,
    TARVOSK_PORTAL = 8,
    USERNAME_OR_EMAIL = 9,
    DEVICE_TOKEN = 10,
    TEST_TOKEN = 11,
    ADMIN_TOKEN = 12,
    RECOVER_TOKEN = 13,
    GOOGLE_PLAY_OAUTH = 14,
    GOOGLE_SIGNIN_OAUTH = 15,
    APPLE = 16,
}

/// <summary>Proves who a player is. This isn't a record, because a record's text would show the secret.</summary>
public sealed class AuthToken(string token, AuthNetwork authNetwork)
{
    public string Token => token;

    public AuthNetwork AuthNetwork => authNetwork;

    public static AuthToken CreateMasterLoginToken(string token) => new(token, AuthNetwork.MASTER_TOKEN);

    public static AuthToken CreateTarvoskPortalToken(string username, string password) =>
        new($"{username}:{password}", AuthNetwork.TARVOSK_PORTAL);

    public static AuthToken CreateEmailToken(string email, string password) => new($"{email}:{password}", AuthNetwork.EMAIL);

    public static AuthToken CreateUsernameOrEmailToken(string usernameOrMail, string password) =>
        new($"{usernameOrMail}:{password}", AuthNetwork.USERNAME_OR_EMAIL);

    public static AuthToken CreateDeviceToken(string token) => new(token, AuthNetwork.DEVICE_TOKEN);

    public static AuthToken CreateGooglePlayToken(string token) => new(token, AuthNetwork.GOOGLE_PLAY);

    public static AuthToken CreateXVTRToken(string token) => new(token, AuthNetwork.XVTR_TOKEN);

    public static AuthToken CreateBrowserSession() => new("", AuthNetwork.BROWSER_SESSION);

    public static AuthToken CreateGoogleSigninToken(string token) => new(token, AuthNetwork.GOOGLE_SIGNIN);

    public static AuthToken CreateGameCenterToken(
        string publicKeyUrl, string base64EncodedSignature, string playerId, string base64EncodedSalt, string timestamp) =>
        new(JsonConvert.SerializeObject(new { publicKeyUrl, base64EncodedSignature, playerId, base64EncodedSalt, timestamp }),
            AuthNetwork.GAME_CENTER);
}

[Spare]
public static class AuthTokenValidation
{
    /// <summary>Checks a recovery token, which consists of the market, an account's number, a colon and the secret.</summary>
    public static bool ValidateRecoverToken(string token, string marketId) =>
        token.Split(':') is [var account, _]
        && account.StartsWith(marketId, StringComparison.Ordinal)
        && int.TryParse(account.AsSpan(marketId.Length), CultureInfo.InvariantCulture, out _);
}
