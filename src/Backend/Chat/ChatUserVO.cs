/*
 * Holds one chat user, whose properties the director changes in place.
 */
namespace Pallmere.Backend.Chat;

internal sealed class ChatUserVO : IChatUser
{
    public long Id { get; set; }
    public string Name { get; set; } = "";
    public UserStatus Status { get; set; }
    public JToken Metadata { get; set; } = new JObject();
}
