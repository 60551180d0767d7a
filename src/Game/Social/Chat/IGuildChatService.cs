using Pallmere.Backend.Chat;

namespace Pallmere.Game.Social;

/// <summary>Keeps the messages of the guild's two channels: one for the members' talk, one for their contributions to rankings.</summary>
public interface IGuildChatService : IBaseService
{
    /// <summary>At least one of the two channels is heard.</summary>
    bool IsGuildChatConnected { get; }

    string GetChatChannelName();

    string GetMessagesChannelName();

    /// <summary>Takes in what the chat holds of the channel, and answers the messages of both.</summary>
    IReadOnlyCollection<BaseChatMessage> GetGuildMessages(string channelName);

    /// <summary>None for a line that couldn't be read.</summary>
    BaseChatMessage? GetGuildChatMessage(IChatMessage chatMessage);

    /// <summary>The player's own don't count.</summary>
    bool HasUnseenChatMessages(string channelName);

    void ChatMarkMessagesAsRead(string channelName);

    /// <summary>It is kept when the server sends it back.</summary>
    void SendMessage(string channelName, string message);
}

public static class GuildChatEvents
{
    public readonly record struct ChatUserJoinedMessage(long PlayerId) : IMessage;

    public readonly record struct ChatUserLeftMessage(long PlayerId) : IMessage;

    public readonly record struct ChatUserUpdatedMessage(IChatUser ChatUser) : IMessage;

    public readonly record struct ChatMessageReceivedMessage(IChatMessage ChatMessage) : IMessage;

    public readonly record struct ChatMessageUpdatedMessage(IChatMessage ChatMessage) : IMessage;

    public readonly record struct ChatChannelUpdatedMessage(IChatChannel ChatChannel) : IMessage;

    public readonly record struct ChatHistoryReceivedMessage(IReadOnlyList<IChatMessage> ChatMessages) : IMessage;

    public readonly record struct ChatMarkMessagesAsReadMessage : IMessage;

    /// <summary>A channel is gone, and all messages with it.</summary>
    public readonly record struct ChatResetMessage : IMessage;
}
