/*
 * Defines the messages with which GuildChatService tells the rest of the game about the guild's
 * chat.
 */
using Pallmere.Backend.Chat;

namespace Pallmere.Game.Social;

public static class GuildChatEvents
{
    public readonly record struct ChatUserJoinedMessage(long PlayerId) : IMessage;

    public readonly record struct ChatUserLeftMessage(long PlayerId) : IMessage;

    public readonly record struct ChatUserUpdatedMessage(IChatUser ChatUser) : IMessage;

    /// <summary>
    /// The service tries to store the message before it publishes this, so handlers can look up the
    /// converted form by its id. A message that couldn't be parsed is published too, but the lookup
    /// then gives null.
    /// </summary>
    public readonly record struct ChatMessageReceivedMessage(IChatMessage ChatMessage) : IMessage;

    public readonly record struct ChatMessageUpdatedMessage(IChatMessage ChatMessage) : IMessage;

    public readonly record struct ChatChannelUpdatedMessage(IChatChannel ChatChannel) : IMessage;

    public readonly record struct ChatHistoryReceivedMessage(IReadOnlyList<IChatMessage> ChatMessages) : IMessage;

    public readonly record struct ChatMarkMessagesAsReadMessage : IMessage;

    /// <summary>Published when a channel and all its messages have been removed.</summary>
    public readonly record struct ChatResetMessage : IMessage;
}
