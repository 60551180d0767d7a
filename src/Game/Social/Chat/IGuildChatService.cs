namespace Pallmere.Game.Social;

/// <summary>Keeps the guild's chat.</summary>
public interface IGuildChatService : IBaseService
{
    string GetChatChannelName();
}

public readonly record struct ChatChannelLeftEvent(string Channel) : IMessage;
