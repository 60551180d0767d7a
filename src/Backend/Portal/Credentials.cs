namespace Pallmere.Backend.Portal;

/// <summary>The stored credentials for one master server. A token is null if a part of it is missing.</summary>
public sealed class Credentials
{
    public string? Username { get; init; }

    public string? Password { get; init; }

    public string? MasterLoginToken { get; init; }

    public string? DeviceToken { get; init; }

    public int WorldId { get; init; }

    public bool SuccessfullyLoadedFromCache => (Username != null && Password != null) || MasterLoginToken != null || DeviceToken != null;

    internal bool AllowsLogin => (GetTarvoskPortalToken() ?? GetMasterLoginToken() ?? GetDeviceToken()) != null;

    public AuthToken? GetTarvoskPortalToken() => WithPassword(Username, AuthToken.CreateTarvoskPortalToken);

    public AuthToken? GetEmailToken(string? email) => WithPassword(email, AuthToken.CreateEmailToken);

    public AuthToken? GetUsernameOrEmailToken(string? usernameOrEmail) =>
        WithPassword(usernameOrEmail, AuthToken.CreateUsernameOrEmailToken);

    public AuthToken? GetMasterLoginToken() =>
        string.IsNullOrEmpty(MasterLoginToken) ? null : AuthToken.CreateMasterLoginToken(MasterLoginToken);

    public AuthToken? GetDeviceToken() => string.IsNullOrEmpty(DeviceToken) ? null : AuthToken.CreateDeviceToken(DeviceToken);

    private AuthToken? WithPassword(string? name, Func<string, string, AuthToken> create) =>
        string.IsNullOrEmpty(name) || string.IsNullOrEmpty(Password) ? null : create(name, Password);
}
