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

[LoggerTag]
public enum ChatLoggerEnum
{
    CoreChat_Chat = 0,
}
