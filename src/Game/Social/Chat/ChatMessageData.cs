using System.Globalization;
using Texts = Com.Tarvosk.Core.Frontend.Localization.LocaKeys.Guild.Chat;

namespace Pallmere.Game.Social;

public enum ChatMessageSender
{
    CurrentPlayer = 0,
    OtherPlayer = 1,
    Server = 2,
}

/// <summary>A message as the chat shows it.</summary>
/// <param name="ReferencedInGameEvent">The event to which points were contributed. Other messages have none.</param>
public sealed record ChatMessageData(
    string MessageUuid, DateTime MessageCreatedAt, ChatMessageSender MessageSender, string PlayerName, string MessageText,
    string? ReferencedInGameEvent)
{
    /// <summary>Sorts messages by time, beginning with the oldest.</summary>
    public static Comparer<ChatMessageData> Order { get; } = Comparer<ChatMessageData>.Create(static (left, right) =>
        left.MessageCreatedAt != right.MessageCreatedAt
            ? left.MessageCreatedAt.CompareTo(right.MessageCreatedAt)
            : string.CompareOrdinal(left.MessageUuid, right.MessageUuid));

    public static ChatMessageData Of(BaseChatMessage message, int ownId)
    {
        var sender = message.UserId == BaseChatMessage.ServerUserId ? ChatMessageSender.Server
            : message.UserId == ownId ? ChatMessageSender.CurrentPlayer
            : ChatMessageSender.OtherPlayer;
        var player = message.Player.Name ?? "";
        var (name, text) = message switch
        {
            TextChatMessage said => (player, said.Text ?? ""),
            PlayerJoinedChatMessage => Status(Texts.statusMessages.joined, player),
            PlayerLeftChatMessage => Status(Texts.statusMessages.left, player),
            PlayerKickedChatMessage kick => Status(Texts.statusMessages.kicked, kick.KickingPlayer.Name ?? "", player),
            TeamRankingContributionChatMessage gift => (player, gift.ContributedPoints.ToString("+#;", CultureInfo.InvariantCulture)),
            _ => ("", ""),
        };
        return new(
            message.Uuid, DateTime.UnixEpoch.AddMilliseconds(message.CreatedAt), sender, name, text,
            message is TeamRankingContributionChatMessage contribution ? contribution.EventType ?? "" : null);

        static (string, string) Status(string key, params string[] names) =>
            (Loca.GetText(Texts.statusMessages.sender), Loca.GetText(key, names));
    }

    public string FormatTimeStamp(DateTime now) => (now - MessageCreatedAt) switch
    {
        { Days: >= 1 and var days } => Loca.GetText(Texts.daysAgoTimeStamp, [$"{days}"]),
        { Hours: >= 1 and var hours } => Loca.GetText(Texts.hoursAgoTimeStamp, [$"{hours}"]),
        { Minutes: >= 1 and var minutes } => Loca.GetText(Texts.minutesAgoTimeStamp, [$"{minutes}"]),
        _ => Loca.GetText(Texts.justNowTimeStamp),
    };
}
