namespace Pallmere.Backend.Network;

/// <summary>A token of the backend, kept in the secure store. Its signature isn't checked: the client has no key and trusts no claim.</summary>
[Spare]
public sealed class CoreJwtToken
{
    private const string StoreKey = "core-jwt-token";

    private readonly IObfuscateDataService _store;
    private JwtPayload _payload;

    public CoreJwtToken(IObfuscateDataService store)
    {
        _store = store;
        Load();
    }

    public string? Token { get; private set; }

    public long PlayerId => _payload.Subject;

    /// <summary>In seconds since 1970; 0 when the token doesn't say.</summary>
    public long ExpiresAt => _payload.Expiry;

    /// <inheritdoc cref="ExpiresAt"/>
    public long CreatedAt => _payload.IssueTime;

    public bool IsExpired =>
        string.IsNullOrEmpty(Token) || (ExpiresAt >= 1 && (Time.UtcNow - DateTime.UnixEpoch).TotalSeconds >= ExpiresAt);

    /// <summary>A stored token that can't be read counts as none.</summary>
    public void Load()
    {
        try
        {
            if (_store.TryLoad(StoreKey, out var token))
            {
                _payload = GetJwtPayload(token);
                Token = token;
            }
        }
        catch (Exception failure) when (failure is ArgumentException or FormatException or JsonException)
        {
            _payload = default;
            Token = null;
        }
    }

    /// <summary>Throws for a token that can't be read, and keeps the old one.</summary>
    public void Save(string authToken)
    {
        _payload = GetJwtPayload(authToken);
        Token = authToken;
        _store.Save(StoreKey, authToken);
    }

    private static JwtPayload GetJwtPayload(string token) =>
        token.Split('.') is [_, var payload, ..]
            ? JsonConvert.DeserializeObject<JwtPayload>(Encoding.UTF8.GetString(Convert.FromBase64String(ToBase64EncodedUrl(payload))))
            : throw new ArgumentException("Token has no payload");

    private static string ToBase64EncodedUrl(string input) => input.Replace('-', '+').Replace('_', '/') + (input.Length % 4) switch
    {
        0 => "",
        2 => "==",
        3 => "=",
        _ => throw new FormatException("Illegal base64url string!"),
    };

    private record struct JwtPayload(
        [property: JsonProperty("exp")] long Expiry, [property: JsonProperty("sub")] long Subject,
            [property: JsonProperty("iat")] long IssueTime);
}
