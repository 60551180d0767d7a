namespace Pallmere.Game.Server;

/// <summary>Published when the player's state can be requested, also after every retry and restart.</summary>
public readonly record struct ZoneReadyEvent : IMessage;

public readonly record struct NetworkErrorEvent(NetworkErrorEvent.ErrorCase Cause, string ErrorMessage) : IMessage
{
    public enum ErrorCase
    {
        LocaDownloadFailed = 0,
        GdDownloadFailed = 1,
        GetIndividualStagesData = 2,
        RequestInitialGameState = 3,
        PortalErrorCodeNetworkUnreachable = 4,
        GenericPortalError = 5,
    }
}

public readonly record struct NetworkAuthenticationErrorEvent(string ErrorMessage) : IMessage;

public readonly record struct NetworkPortalUnreachableEvent : IMessage;

/// <param name="BanDurationTimeLeft">The remaining time, or null for a permanent ban.</param>
public readonly record struct NetworkAccountBannedEvent(string BanReason, TimeSpan? BanDurationTimeLeft) : IMessage;

public readonly record struct GameServerErrorEvent(string Message, string Stacktrace, string Path) : IMessage;

public readonly record struct GameServerNotAvailableEvent : IMessage;

public readonly record struct UserRequestsRetryInternetConnectionEvent : IMessage;

public readonly record struct AutomaticRequestsRetryInternetConnectionEvent : IMessage;

/// <summary>Published when the account's language has been changed, or when there is no account.</summary>
public readonly record struct CorePlayerLocaleChangedEvent : IMessage;

public readonly record struct LoginSuccessEvent(SessionInfo SessionInfo) : IMessage;

public readonly record struct RegisterSucceededEvent(SessionInfo SessionInfo) : IMessage;

/// <summary>The name of a player's state on the server.</summary>
public readonly record struct ZoneId(string Id);

public readonly record struct ZoneAndCharacterStateReceivedEvent(RespGetInitialData Message) : IMessage;

/// <summary>Published when the server doesn't support this version of the game.</summary>
public readonly record struct BackendVersionIncompatibleEvent : IMessage;

public readonly record struct BackendVersionReceivedEvent(string Version) : IMessage;
