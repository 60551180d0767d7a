using Newtonsoft.Json;
using Pallmere.Backend.Chat;

namespace Pallmere.Game.Social;

/// <summary>Converts the guild's messages to chat lines and back.</summary>
public static class ChatMessageHandler
{
    private static readonly JsonSerializerSettings Reading = new() { DateParseHandling = DateParseHandling.None };

    private static readonly Dictionary<string, Type> Kinds = new[]
    {
        typeof(TextChatMessage), typeof(PlayerJoinedChatMessage), typeof(PlayerLeftChatMessage), typeof(PlayerKickedChatMessage),
        typeof(TeamRankingContributionChatMessage),
    }.ToDictionary(static kind => kind.Name);

    public static string Write(BaseChatMessage message) =>
        PallmereJsonConvert.SerializeObject(
            new SocketServerChatMessage(message.GetType().Name, PallmereJsonConvert.SerializeObject(message)));

    /// <returns>Null if the line isn't a complete message of a known type. This is no error, because any member can send
    /// anything.</returns>
    public static BaseChatMessage? ParseChatMessageToGuildChatMessage(IChatMessage chatMessage) => Read(chatMessage.Text) switch
    {
        null or { Player: null } or PlayerKickedChatMessage { KickingPlayer: null } => null,
        var message => message with { Uuid = chatMessage.Uuid, UserId = chatMessage.UserId, CreatedAt = chatMessage.CreatedAt },
    };

    private static BaseChatMessage? Read(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<SocketServerChatMessage>(text, Reading) is { ClassName: { } name, Payload: { } payload }
                && Kinds.TryGetValue(name, out var kind)
                    ? (BaseChatMessage?)JsonConvert.DeserializeObject(payload, kind, Reading)
                    : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
