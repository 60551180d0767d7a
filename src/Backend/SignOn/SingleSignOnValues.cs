/*
 * Defines the values that pass between the game, the wrappers and the native plug-in. Providers
 * travel as numbers, and failures as JSON made by ToJson and read back in NativeReceiver, so a
 * changed number or property name here must be matched by the plug-in.
 */
namespace Pallmere.Backend.SignOn;

/// <summary>The providers. Their numbers are sent to native code.</summary>
public enum SingleSignOnProvider
{
    None = 0,
    GameCenter = 1,
    GooglePlayGames = 2,
    Google = 3,
    Apple = 4,
}

/// <summary>
/// Json.NET writes enums as numbers by default, so ServiceNotSupported travels as 10, and
/// renumbering would change what a failure message means.
/// </summary>
public enum SingleSignOnErrorCode
{
    None = 0,
    Unknown = 1,
    Cancelled = 2,
    CommunicationsFailure = 3,
    SignInFailed = 4,
    AppMisconfigured = 5,
    AuthenticationInProgress = 6,
    RestrictedAccess = 7,
    VersionUpdateRequired = 8,
    ResolutionRequired = 9,
    ServiceNotSupported = 10,
    ServiceIsMissing = 11,
    ServiceLacksPermissions = 12,
    ServiceIsUpdating = 13,
    Disabled = 14,
    SilentSignInNotPossible = 15,
    SignOutNeeded = 16,
    CredentialsRevoked = 17,
    TokenExpired = 18,
}

[LoggerTag]
public enum LoggerSSO
{
    SSO_Native = 0,
    SSO_Ormix = 1,
    SSO_PostProcessBuild = 2,
}

/// <summary>
/// The default value has provider None and requests nothing, which is what the mock holds before
/// its first Authenticate.
/// </summary>
public readonly record struct SingleSignOnConfig(SingleSignOnProvider Provider, bool Force, bool RequestSignature, bool RequestEmail);

/// <param name="NativeErrorCode">The provider's own error code.</param>
public sealed record SingleSignOnError(
    SingleSignOnErrorCode ErrorCode = SingleSignOnErrorCode.None, int NativeErrorCode = -1, string Message = "Undefined");

/// <summary>A failure as native code reports it.</summary>
public sealed record SingleSignOnErrorNative(SingleSignOnProvider Provider, SingleSignOnError Error)
{
    public string ToJson() => JsonConvert.SerializeObject(this);
}
