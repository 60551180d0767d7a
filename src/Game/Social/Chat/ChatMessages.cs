namespace Pallmere.Game.Social;

public sealed record ChatPlayerInfo(int PlayerId, string? Name)
{
    public string? Name { get => OutsideText.CutName(field); init; } = Name;
}

/// <summary>
/// The base class of all messages in the guild's chat. The id, the user and the time come from the chat server; everything else was written
/// by the sender and can't be trusted.
/// </summary>
public abstract record BaseChatMessage
{
    public const long ServerUserId = -1;

    public ChatPlayerInfo Player { get; init; } = null!;

    public string Uuid { get; init; } = null!;

    public long UserId { get; init; }

    /// <summary>The time in milliseconds since 1970.</summary>
    public long CreatedAt { get; init; }
}

public sealed record TextChatMessage(string? Text) : BaseChatMessage
{
    public string? Text { get => OutsideText.Cut(field); init; } = Text;
}

public sealed record PlayerJoinedChatMessage : BaseChatMessage;

public sealed record PlayerLeftChatMessage : BaseChatMessage;

public sealed record PlayerKickedChatMessage(ChatPlayerInfo KickingPlayer) : BaseChatMessage;

/// <param name="EventType">The name of the key of the event's type.</param>
public sealed record TeamRankingContributionChatMessage(string? EventType, int ContributedPoints) : BaseChatMessage;

/// <summary>Wraps a message that is sent as the text of a chat line.</summary>
/// <param name="Payload">The message as JSON.</param>
public sealed record SocketServerChatMessage(string? ClassName, string? Payload);
