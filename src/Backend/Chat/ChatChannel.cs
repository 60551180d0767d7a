/*
 * Holds what the director knows of one channel. Members are keyed by id, online users are the same
 * objects in a second list, and messages stand in a queue of limited length. The lists handed out
 * are copies, so a reader's list doesn't change when the channel does.
 */
namespace Pallmere.Backend.Chat;

/// <summary>A channel with its members, those who are online, and its latest messages.</summary>
internal sealed class ChatChannel(string name, uint maxAmountOfMessagesToStore) : IChatChannel
{
    private readonly OrderedDictionary<long, ChatUserVO> _members = [];
    private readonly List<ChatUserVO> _online = [];
    private readonly Queue<ChatMessageVO> _history = new();

    public string Name => name;

    public JToken Metadata { get; set; } = new JObject();

    public long LastSeen { get; set; }

    public IReadOnlyList<IChatUser> Users => [.. _members.Values];

    public IReadOnlyList<IChatUser> OnlineUsers => [.. _online];

    /// <summary>The messages, oldest first.</summary>
    public IReadOnlyList<IChatMessage> Messages => [.. _history];

    public ChatUserVO? FindUser(long userId) => _members.GetValueOrDefault(userId);

    public ChatMessageVO? FindMessage(string uuid) => _history.LastOrDefault(message => message.Uuid == uuid);

    public void AddUser(ChatUserVO user) => _members[user.Id] = user;

    public void RemoveUser(ChatUserVO user)
    {
        user.Status = UserStatus.Offline;
        _online.Remove(user);
        _members.Remove(user.Id);
    }

    public void MarkUserAsOnline(ChatUserVO user)
    {
        user.Status = UserStatus.Online;
        // Without this check, a user who is marked twice would be listed twice.
        if (!_online.Contains(user))
            _online.Add(user);
    }

    public void ResetOnlineUsersList()
    {
        // The statuses come first, because the cleared list no longer leads to the users.
        _online.ForEach(user => user.Status = UserStatus.Offline);
        _online.Clear();
    }

    public void AddMessage(ChatMessageVO message)
    {
        _history.Enqueue(message);
        // With a limit of 2, the third message pushes out the first; with 0, a message is dropped
        // at once.
        if (_history.Count > maxAmountOfMessagesToStore)
            _history.Dequeue();
    }
}
