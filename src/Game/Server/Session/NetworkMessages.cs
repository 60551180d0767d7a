namespace Pallmere.Game.Server;

/// <summary>The state can be fetched. It comes again after every retry and restart.</summary>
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

/// <param name="BanDurationTimeLeft">None for a ban without end.</param>
public readonly record struct NetworkAccountBannedEvent(string BanReason, TimeSpan? BanDurationTimeLeft) : IMessage;

public readonly record struct GameServerErrorEvent(string Message, string Stacktrace, string Path) : IMessage;

public readonly record struct GameServerNotAvailableEvent : IMessage;

public readonly record struct UserRequestsRetryInternetConnectionEvent : IMessage;

public readonly record struct AutomaticRequestsRetryInternetConnectionEvent : IMessage;

/// <summary>The account knows the player's new language, or there is no account to tell.</summary>
public readonly record struct CorePlayerLocaleChangedEvent : IMessage;

public readonly record struct LoginSuccessEvent(SessionInfo SessionInfo) : IMessage;

public readonly record struct RegisterSucceededEvent(SessionInfo SessionInfo) : IMessage;

/// <summary>A zone's name on the server.</summary>
public readonly record struct ZoneId(string Id);

public readonly record struct ZoneAndCharacterStateReceivedEvent(RespGetInitialData Message) : IMessage;

/// <summary>The server doesn't work with this version of the game.</summary>
public readonly record struct BackendVersionIncompatibleEvent : IMessage;

public readonly record struct BackendVersionReceivedEvent(string Version) : IMessage;
