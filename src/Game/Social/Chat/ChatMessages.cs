namespace Pallmere.Game.Social;

public sealed record ChatPlayerInfo(int PlayerId, string? Name);

/// <summary>What a line of the guild's chat says. Id, user and time come from the chat server; all else is the sender's word.</summary>
public abstract record BaseChatMessage
{
    public const long ServerUserId = -1;

    public ChatPlayerInfo Player { get; init; } = null!;

    public string Uuid { get; init; } = null!;

    public long UserId { get; init; }

    /// <summary>Milliseconds since 1970.</summary>
    public long CreatedAt { get; init; }
}

public sealed record TextChatMessage(string? Text) : BaseChatMessage;

public sealed record PlayerJoinedChatMessage : BaseChatMessage;

public sealed record PlayerLeftChatMessage : BaseChatMessage;

public sealed record PlayerKickedChatMessage(ChatPlayerInfo KickingPlayer) : BaseChatMessage;

/// <param name="EventType">The name of the event's type key.</param>
public sealed record TeamRankingContributionChatMessage(string? EventType, int ContributedPoints) : BaseChatMessage;

/// <summary>The envelope in which a message travels as the text of a chat line.</summary>
/// <param name="Payload">The message's own JSON.</param>
public sealed record SocketServerChatMessage(string? ClassName, string? Payload);
