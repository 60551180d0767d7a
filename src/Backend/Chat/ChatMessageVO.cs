/*
 * Holds one chat message, whose text, edit time and metadata can be replaced in place while the
 * rest is fixed at creation.
 */
namespace Pallmere.Backend.Chat;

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
