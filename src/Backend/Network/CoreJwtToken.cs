namespace Pallmere.Backend.Network;

/// <summary>
/// A token of the backend, kept in the secure store. The client has no key to check its signature, and so doesn't rely on what the token
/// says.
/// </summary>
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

    /// <summary>The time in seconds since 1970, or 0 if the token doesn't contain it.</summary>
    public long ExpiresAt => _payload.Expiry;

    /// <inheritdoc cref="ExpiresAt"/>
    public long CreatedAt => _payload.IssueTime;

    public bool IsExpired =>
        string.IsNullOrEmpty(Token) || (ExpiresAt >= 1 && (Time.UtcNow - DateTime.UnixEpoch).TotalSeconds >= ExpiresAt);

    /// <summary>Loads the stored token. One that can't be read counts as missing.</summary>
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

    /// <summary>Stores a token. If it can't be read, this throws and keeps the old one.</summary>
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
