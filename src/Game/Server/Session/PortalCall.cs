namespace Pallmere.Game.Server;

/// <summary>
/// Stores the callbacks for the portal's next answer of one kind. A new caller replaces an earlier one, because a request that receives
/// status 503 is never answered.
/// </summary>
public sealed class PortalCall
{
    private (Action? OnSuccess, Action<PortalErrorResponsePayload>? OnError) _waiting;

    public void Expect(Action? onSuccess, Action<PortalErrorResponsePayload>? onError) => _waiting = (onSuccess, onError);

    public void Succeed() => Take().OnSuccess?.Invoke();

    public void Fail(PortalErrorResponsePayload error) => Take().OnError?.Invoke(error);

    private (Action? OnSuccess, Action<PortalErrorResponsePayload>? OnError) Take()
    {
        var waiting = _waiting;
        _waiting = default;
        return waiting;
    }
}

/// <summary>Reports a failed login that the game can't handle to the crash log.</summary>
public sealed class UnhandledPortalLoginException(PortalErrorResponsePayload payload) : Exception(payload.ToDetailedString());
