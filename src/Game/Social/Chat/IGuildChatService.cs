namespace Pallmere.Game.Social;

/// <summary>Keeps the guild's chat.</summary>
public interface IGuildChatService : IBaseService
{
    string GetChatChannelName();

    bool HasUnseenChatMessages(string channel);
}

public readonly record struct ChatChannelLeftEvent(string Channel) : IMessage;

public static class GuildChatEvents
{
    public readonly record struct ChatMessageReceivedMessage : IMessage;

    public readonly record struct ChatHistoryReceivedMessage : IMessage;
}
