namespace Pallmere.Backend.Chat;

public enum UserStatus
{
    Unknown = 0,
    Online = 1,
    Offline = 2,
}

/// <param name="MaxAmountOfMessagesStoredInternally">The number of messages that are kept for each channel; 0 keeps none.</param>
public readonly record struct ChatConfiguration(uint MaxAmountOfMessagesStoredInternally);

public interface IChatUser
{
    long Id { get; }
    string Name { get; }
    UserStatus Status { get; }
    JToken Metadata { get; }
}

public interface IChatChannel
{
    string Name { get; }
    JToken Metadata { get; }

    /// <summary>The time in milliseconds since 1970.</summary>
    long LastSeen { get; }
}

public interface IChatMessage
{
    string Uuid { get; }
    long UserId { get; }
    string Text { get; }
    long LastEdited { get; }
    long CreatedAt { get; }
    JToken Metadata { get; }

    /// <summary>Data that the sender's game has added, or null if they can't be read.</summary>
    JObject? CustomGameData { get; }
}

internal sealed class ChatUserVO : IChatUser
{
    public long Id { get; set; }
    public string Name { get; set; } = "";
    public UserStatus Status { get; set; }
    public JToken Metadata { get; set; } = new JObject();
}

internal sealed class ChatMessageVO : IChatMessage
{
    public required string Uuid { get; init; }
    public required long UserId { get; init; }
    public required string Text { get; set; }
    public required long LastEdited { get; set; }
    public required long CreatedAt { get; init; }
    public required JToken Metadata { get; set; }
    public required JObject? CustomGameData { get; init; }
}

[LoggerTag]
public enum ChatLoggerEnum
{
    CoreChat_Chat = 0,
}
