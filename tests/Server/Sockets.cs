using Microsoft.AspNetCore.Http;

namespace Pallmere.TestServer;

/// <summary>The socket server. It manages the connections and their messages, and can cause faults.</summary>
public sealed class Sockets(LoopbackServer server)
{
    private readonly List<SocketClient> _clients = [];
    private readonly List<string> _received = [];
    private int _resumeIds;

    /// <summary>
    /// The intervals of the heartbeats. The frames of a test are much faster than real time, so by default there are none.
    /// </summary>
    public string HeartBeat { get; set; } = "0,0";

    /// <summary>The number of following connections that are refused with status 503.</summary>
    public int Refusals { get; set; }

    /// <summary>Whether the server accepts everything but answers nothing.</summary>
    public bool IsSilent { get; set; }

    public int Handshakes { get; private set; }

    public List<string> Received => server.Locked(() => _received.ToList());

    /// <summary>Everything that <see cref="Push"/> has sent.</summary>
    public List<string> Pushed { get; } = [];

    /// <summary>The number of messages of each open connection.</summary>
    public List<(int Taken, int Sent)> Traffic =>
        server.Locked(
            () => _clients.Where(static client => !client.HasEnded).Select(static client => (client.Taken, client.Sent)).ToList());

    // A connection that ends at the same time waits for the lock, and can still be cut until then.
    public void CutAll() => server.Locked(() => _clients.ToList().ForEach(static client => client.Cut()));

    public void SendRaw(string text) => server.Locked(() => _clients.ForEach(client => client.Send(text)));

    public bool IsConnected(long accountId) => server.Locked(() => _clients.Exists(client => client.Account?.Id == accountId));

    /// <summary>Sends a message to all connections of the account.</summary>
    public void Push(long accountId, string plugin, string body, params (string, string)[] headers) => server.Locked(() =>
    {
        if (server.Relay.IsSilent)
            return;

        foreach (var client in _clients.Where(client => client.Account?.Id == accountId))
        {
            Pushed.Add(SocketClient.Frame(
                "MESSAGE", body, [("X-SocketServer-Plugin", plugin), ("X-SocketServer-ResumeId", $"r{++_resumeIds}"), .. headers]));
            client.Send(Pushed[^1]);
        }
    });

    internal async Task Serve(HttpContext context)
    {
        if (server.Relay.IsClosed)
        {
            await server.Relay.Hold(server.Relay.Fault!, context.RequestAborted);
            context.Abort();
            return;
        }

        if (server.Locked(Refuses))
        {
            context.Response.StatusCode = 503;
            return;
        }

        var client = new SocketClient(await context.WebSockets.AcceptWebSocketAsync(), context.Abort);
        server.Locked(() => _clients.Add(client));
        await client.Run(text => server.Locked(() => Take(client, text)));
        server.Locked(() => _clients.Remove(client));
    }

    private bool Refuses()
    {
        Handshakes++;
        return Refusals > 0 && Refusals-- > 0;
    }

    private void Take(SocketClient client, string text)
    {
        _received.Add(text);
        client.Taken++;
        if (IsSilent || server.Relay.IsSilent)
            return;

        if (text == "\n")
        {
            client.Send("\n");
            return;
        }

        var head = text[..text.IndexOf("\n\n")].Split('\n');
        var body = text[(text.IndexOf("\n\n") + 2)..].TrimEnd('\0');
        var headers = head[1..].Select(line => line.Split(':', 2)).ToDictionary(pair => pair[0], pair => pair[1]);
        var receipt = ("receipt-id", headers["receipt"]);
        switch (head[0])
        {
            case "CONNECT":
                Connect(client, headers["passcode"], receipt);
                break;
            case "SUBSCRIBE":
                client.Send("RECEIPT", "", receipt,
                    ("X-SocketServer-Resume", headers.ContainsKey("X-SocketServer-ResumeFrom") ? "success" : "not_requested"));
                server.Chat.Greet(client.Account!.Id);
                break;
            case "SEND" when server.Chat.Take(client.Account!.Id, headers, JsonNode.Parse(body)!):
                client.Send("RECEIPT", "", receipt);
                break;
            case "DISCONNECT":
                client.Close();
                break;
            default:
                client.Send("ERROR", text.TrimEnd('\0'), receipt, ("message", "refused"));
                break;
        }
    }

    private void Connect(SocketClient client, string passcode, (string, string) receipt)
    {
        client.Account = server.Portal.Accounts.Find(account => account.SocketToken == passcode);
        if (client.Account != null)
        {
            client.Send("CONNECTED", "", ("version", "1.2"), ("heart-beat", HeartBeat));
            return;
        }

        client.Send("ERROR", "Nobody has this passcode.", receipt, ("message", "login failed"));
        client.Close();
    }
}
