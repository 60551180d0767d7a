namespace Pallmere.Backend.Portal;

public enum PortalErrorCode
{
    UNKNOWN = 0,
    ACCOUNT_CONFLICT_ALREADY_CONNECTED = 1,
    ACCOUNT_CONFLICT = 2,
    NEW_CREDENTIALS_INVALID = 3,
    CREDENTIALS_INVALID = 4,
    ACCOUNT_BANNED = 5,
    ACCOUNT_SOFT_DELETED = 6,
    NETWORK_UNREACHABLE = 7,
    SERVICE_UNAVAILABLE = 8,
    TOKEN_EXPIRED = 9,
}

public record struct AccountDetails(int WorldId, string? Text);

public sealed class PortalErrorResponsePayload
{
    [JsonIgnore]
    public PortalErrorCode ErrorCode { get; set; }

    /// <summary>The portal's name for the error, or a description if the portal wasn't reached.</summary>
    public string? Error { get; set; }

    public string? ErrorText { get; set; }

    public Dictionary<string, JToken>? AdditionalData { get; set; }

    public List<AccountDetails>? ExistingAccountWorldDetails { get; set; }

    public List<AccountDetails>? NewAccountWorldDetails { get; set; }

    [JsonIgnore]
    public int? HttpStatusCode { get; set; }

    internal static PortalErrorResponsePayload ParsePortalErrorResponse(string errorMessage, HttpResponse response)
    {
        if (PortalAnswer.FromJson<PortalErrorResponsePayload>(response.Body) is not { Error.Length: > 0 } error)
        {
            return new()
            {
                ErrorCode = GetErrorCodeFromResponse(response),
                Error = errorMessage,
                ErrorText = "",
                HttpStatusCode = response.StatusCode,
            };
        }

        error.ErrorCode = Enum.TryParse<PortalErrorCode>(error.Error, out var code) ? code : PortalErrorCode.UNKNOWN;
        error.HttpStatusCode = response.StatusCode;
        return error;
    }

    internal static PortalErrorResponsePayload Unreadable(HttpResponse response) =>
        new() { Error = "The portal's answer can't be read", ErrorText = "", HttpStatusCode = response.StatusCode };

    private static PortalErrorCode GetErrorCodeFromResponse(HttpResponse response) => response switch
    {
        { RequestState: RequestState.ConnectionTimedOut or RequestState.TimedOut } => PortalErrorCode.NETWORK_UNREACHABLE,
        { StatusCode: 408 or 503 or 504 } => PortalErrorCode.SERVICE_UNAVAILABLE,
        _ => PortalErrorCode.UNKNOWN,
    };
}
