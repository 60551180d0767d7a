/*
 * Runs PortalService against the test server's portal, from registration and login to linked
 * accounts and stored credentials. The constructor turns the service's events into entries of
 * _outcomes: null for a success and the payload for an error. Await empties that list, sends a
 * request and waits for its entry, so Register and Login read like plain calls. Events that the
 * constructor doesn't cover must be subscribed by the test before it awaits them. Credentials go
 * to the inherited SecureStore and are checked through Stored or Secrets.
 */
using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Com.Tarvosk.Core.Frontend.Localization;

namespace Pallmere.Backend.Tests;

public sealed class PortalTests : OnlineTest
{
    /// <summary>
    /// Stands in front of the keys of the stored credentials, as in marketSECURE_DATA_DEVICE_TOKEN.
    /// </summary>
    private const string Prefix = "market";
    private const string PlayPath = "/core/api/account/play";

    private readonly PortalService _portal;
    private readonly List<PortalErrorResponsePayload?> _outcomes = [];

    public PortalTests()
    {
        _portal = new PortalService(new NetworkHttp(), new Device(), SecureStore);
        _portal.SetMasterServer(Server.Address + "/core/api", Prefix);
        _portal.OnRegisterSuccess += _ => _outcomes.Add(null);
        _portal.OnLoginSuccess += _ => _outcomes.Add(null);
        _portal.OnLoginError += _outcomes.Add;
    }

    /// <summary>
    /// Loads the credentials anew on each use, so it shows what the latest login or registration
    /// has left.
    /// </summary>
    private Credentials Stored => _portal.LoadCredentials(Prefix)!;

    [Fact]
    public void A_guest_registers_changes_the_password_and_logs_in_with_what_is_stored()
    {
        // Without this subscription a successful password change would add no outcome and Await
        // would have nothing to return.
        _portal.OnChangePasswordSuccess += () => _outcomes.Add(null);
        Assert.False(_portal.HasCredentials(Prefix));
        Register();
        // The body is compared up to the network type alone. The world -1 that Register passes is
        // sent as null.
        Assert.Equal(
            """{"worldId":null,"createDeviceToken":false,"meta":{"clientVersion":"1.0","deviceHardware":"Quern","deviceName":"Quern","locale":"de_DE",""",
            Server.Requests[0].Body.Split("\"networkType\"")[0]);

        _portal.Logout();
        // Logging out keeps the stored credentials, so they still open a session.
        Assert.Null(Login(Stored.GetTarvoskPortalToken()!));
        Assert.Null(Await(() => _portal.ChangePassword("new:word")));
        // Changing the password doesn't update the stored credentials, so they are refused now.
        // The login with the new password stores fresh ones, which then work. The colon in the
        // password must survive being put into a token and stored.
        Assert.Equal(PortalErrorCode.CREDENTIALS_INVALID, Login(Stored.GetTarvoskPortalToken()!)?.ErrorCode);

        Assert.Null(Login(AuthToken.CreateTarvoskPortalToken("guest1", "new:word")));
        Assert.Null(Login(Stored.GetTarvoskPortalToken()!));
        // The registration and the three successful logins make four sessions; the refused login
        // counts for none.
        Assert.True(_portal.CurrentSessionInfo is { AccountId: 1, WorldId: 1, FirstLogin: false, Cached: true, SessionId: "session-4" });
    }

    [Fact]
    public void Another_accounts_login_leaves_nothing_of_the_first()
    {
        Register(createDeviceToken: true);
        Assert.Equal(["marketSECURE_DATA_WORLD_ID_KEY", "marketSECURE_DATA_DEVICE_TOKEN"], Secrets.Keys);

        // The server's second account is guest2 with master-2. Its login must also remove the
        // device token of the first account, which would otherwise be left beside the new
        // credentials.
        Login(AuthToken.CreateMasterLoginToken(Server.Portal.AddAccount().MasterToken));

        Assert.Equal(("guest2", "master-2", null), (Stored.Username, Stored.MasterLoginToken, Stored.DeviceToken));
        Assert.True(_portal.DeleteCredentials(Prefix));
        Assert.Empty(Secrets);
    }

    /// <summary>
    /// The code comes from "error", whose capitals matter, and not from "errorCode". An unreadable
    /// body falls back to the status, where 503 has a code of its own. A 200 without a usable
    /// answer is an error as well and keeps its status.
    /// </summary>
    [Theory]
    [InlineData(403, """{"error":"ACCOUNT_BANNED","errorCode":"x"}""", PortalErrorCode.ACCOUNT_BANNED)]
    [InlineData(403, """{"error":"account_banned"}""", PortalErrorCode.UNKNOWN)]
    [InlineData(503, "<html>", PortalErrorCode.SERVICE_UNAVAILABLE)]
    [InlineData(500, "{}", PortalErrorCode.UNKNOWN)]
    [InlineData(200, "null", PortalErrorCode.UNKNOWN)]
    [InlineData(200, "<html>", PortalErrorCode.UNKNOWN)]
    public void Every_bad_answer_ends_in_the_error_event_and_changes_nothing(int status, string body, PortalErrorCode code)
    {
        Server.FailNext(PlayPath, Fault.Answers(status, body));

        var error = Login(AuthToken.CreateBrowserSession());

        Assert.Equal((code, status), (error?.ErrorCode, error?.HttpStatusCode));
        Assert.False(_portal.IsAuthenticated());
        Assert.Empty(Secrets);
    }

    [Fact]
    public void Every_change_reaches_the_account()
    {
        PortalGetEmailChangeStateResponse? state = null;
        _portal.OnGetEmailChangeStateSuccess += answer => state = answer;
        Register(createDeviceToken: true);

        // Follows the registration directly, which makes it request 1 in the check of the body
        // below. It is authorized by the device token that the registration asked for.
        Do(() => _portal.UpdateAccount(email: null, "pw", "Robin"));
        Do(() => _portal.RegisterForBrowser("robin@pallmere.example", "pw2"));
        // The change is merely under way afterwards: the state is ACTIVE with the new address
        // masked, and the login below still uses the old address.
        Do(() => _portal.ChangeEmail("wren@pallmere.example", "pw2"));
        Do(() => _portal.ConnectAccount(AuthToken.CreateGooglePlayToken("play")));
        Do(() => _portal.ConnectAccount(AuthToken.CreateGoogleSigninToken("signin")));
        // Takes back the second link, so Google Play alone remains among the session's social
        // logins.
        Do(() => _portal.DisconnectAccount(AuthNetwork.GOOGLE_SIGNIN));
        Do(() => _portal.UpdateConsent("yes"));
        Do(() => _portal.SaveClientAttribute("hat", "straw"));
        Do(_portal.GetEmailChangeState);
        Login(AuthToken.CreateEmailToken("robin@pallmere.example", "pw2"));

        var session = _portal.CurrentSessionInfo!;
        Assert.Equal(("Robin", "yes", "straw"), (session.Name, session.TransparencyAndConsent, session.ClientAttributes!["hat"]));
        Assert.Equal([AuthNetwork.GOOGLE_PLAY], session.SocialLogins);
        Assert.Equal((ChangeEmailState.ACTIVE, "w***@pallmere.example"), (state?.State, state?.NewAnonymizedEmail));
        Assert.Equal("""{"authToken":"device-1","network":"DEVICE_TOKEN","email":null,"password":"pw","username":"Robin"}""", Server.Requests[1].Body);

        // Doesn't look at the outcome of the request. A change that failed shows up in the final
        // login and the values read after it.
        static void Do(Action request)
        {
            request();
            Pass(0);
        }
    }

    [Fact]
    public void A_link_needs_a_session_and_names_both_accounts_of_a_conflict()
    {
        _portal.OnConnectAccountError += _outcomes.Add;
        // Created before the registration, so this account is guest1 and the registered one
        // guest2. Linking "play" then conflicts: guest2 is the existing account and guest1 the one
        // that already holds the link.
        Server.Portal.AddAccount().Networks["GOOGLE_PLAY"] = "play";
        _portal.ConnectAccount(AuthToken.CreateGooglePlayToken("play"));
        // Without a session, the call logs an error and sends nothing to Await, so it is made
        // directly.
        Assert.Equal(["Not authenticated in connect account."], TakeErrors());

        Register();
        var error = Await(() => _portal.ConnectAccount(AuthToken.CreateGooglePlayToken("play")))!;

        Assert.Equal(PortalErrorCode.ACCOUNT_CONFLICT, error.ErrorCode);
        Assert.Equal([new(1, "guest2"), new(1, "guest1")], [.. error.ExistingAccountWorldDetails!, .. error.NewAccountWorldDetails!]);
    }

    /// <summary>
    /// The first part must be the market followed by digits, and exactly one more part must follow
    /// the colon. The last row is shorter than the market itself and must be refused without an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("de17:x", true)]
    [InlineData("de17", false)]
    [InlineData("de17:x:y", false)]
    [InlineData("de1x:x", false)]
    [InlineData("en17:x", false)]
    [InlineData("d:x", false)]
    public void A_recovery_token_names_the_market_and_an_account(string token, bool isValid) =>
        Assert.Equal(isValid, AuthTokenValidation.ValidateRecoverToken(token, "de"));

    private void Register(bool createDeviceToken = false) => Await(() => _portal.Register(Locale.de_DE, "1.0", -1, createDeviceToken));

    private PortalErrorResponsePayload? Login(AuthToken token) =>
        Await(() => _portal.Login(token, Locale.de_DE, "1.0", 1, createDeviceToken: false));

    /// <summary>
    /// Clearing first keeps older events out of the result. Single fails the test if one request
    /// raises two events.
    /// </summary>
    private PortalErrorResponsePayload? Await(Action request)
    {
        _outcomes.Clear();
        request();
        Until(() => _outcomes.Count > 0);
        return _outcomes.Single();
    }

    private sealed class Device : IDeviceInfoService
    {
        public DeviceInfoVO ReadDeviceInfo(bool forceUpdate) => new("agent", "Quern", "Linux", "1", "Mill");

        /// <summary>
        /// Throws, so a test fails if the service starts to ask for the extras.
        /// </summary>
        public DeviceInfoExtrasVO GetDeviceInfoExtras(bool forceUpdate) => throw new NotSupportedException();
    }
}
