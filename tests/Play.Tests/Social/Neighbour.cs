/*
 * Gives a test's player a second guild member to talk to. The constructor adds an account to that
 * player's test server and admits it to the guild; Connect then opens a STOMP socket and waits for
 * the guild's channel. Run Connect to its end before talking through Say or SendRaw. Everything is
 * driven by the given player's coroutines, so waiting happens in that player's frames.
 */
using Pallmere.Backend.Chat;
using Pallmere.Backend.Network;
using Pallmere.TestServer;

namespace Pallmere.Play.Tests;

/// <summary>A second player who has a chat client but no window.</summary>
internal sealed class Neighbour : IDisposable
{
    private readonly Player _player;
    private readonly CoreStompSocketService _socket;
    private readonly ChatService _chat;
    private readonly Guild _guild;

    public Neighbour(Player player, string name, Guild guild)
    {
        var routines = player.Services.CoroutineService;
        _player = player;
        _guild = guild;
        Account = player.Server.Portal.AddAccount();
        _socket = new CoreStompSocketService(new ReconnectingWebSocket(routines), routines);
        _chat = new ChatService(_socket, new(MaxAmountOfMessagesStoredInternally: 50));
        Account.Name = name;
        player.Server.Guilds.Admit(Account, guild);
    }

    public TestServer.Account Account { get; }

    /// <summary>
    /// Parses the stored lines anew on each enumeration. Lines that do not parse to a text message
    /// are dropped, and a channel not yet known gives an empty list.
    /// </summary>
    public IEnumerable<string?> Heard => _chat.SafeTryGetChannelMessages(_guild.Channel, out var lines)
        ? lines.Select(ChatMessageHandler.ParseChatMessageToGuildChatMessage).OfType<TextChatMessage>().Select(static line => line.Text)
        : [];

    public IEnumerator Connect()
    {
        _socket.Connect(
            new Uri(_player.Server.SocketAddress), new() { ConnectionRetryAttempts = 1 },
            [new("passcode", Account.SocketToken), new("accept-version", "1.2")]);
        yield return _player.Until(() => _socket.IsConnected);
        // Subscribing comes after the wait because it goes over the open socket.
        _chat.Subscribe(Account.Id);
        yield return _player.Until(() => _chat.TryGetChannel(_guild.Channel, out _));
    }

    public void Say(string text) => SendRaw(ChatMessageHandler.Write(new TextChatMessage(text) { Player = new(Account.Id, Account.Name) }));

    /// <summary>
    /// Sends the line exactly as given, so a test can also send one that Say would not write.
    /// </summary>
    public void SendRaw(string line) => _chat.Send(_guild.Channel, line, automaticMarkAsRead: false);

    public void Dispose()
    {
        _chat.Dispose();
        _socket.Disconnect();
    }
}
