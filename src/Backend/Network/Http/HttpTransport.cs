using System.Net;
using System.Net.Sockets;

namespace Pallmere.Backend.Network;

/// <summary>
/// The only HTTP client of the process. It follows no redirects and keeps no cookies, because both would carry a session to other servers.
/// </summary>
internal static class HttpTransport
{
    private static readonly HttpRequestOptionsKey<bool> Connecting = new(nameof(Connecting));
    private static readonly SwitchableProxy Proxy = new();

    public static HttpClient Client { get; } = new(CreateHandler(Timeout.InfiniteTimeSpan)) { Timeout = Timeout.InfiniteTimeSpan };

    public static SocketsHttpHandler CreateHandler(TimeSpan connectTimeout) =>
        new() { AllowAutoRedirect = false, UseCookies = false, Proxy = Proxy, ConnectTimeout = connectTimeout, ConnectCallback = Connect };

    public static void SetProxy(Uri? address) => Proxy.Address = address;

    public static bool IsStillConnecting(HttpRequestMessage request) =>
        request.Options.TryGetValue(Connecting, out var connecting) && connecting;

    private static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancellation)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            context.InitialRequestMessage.Options.Set(Connecting, true);
            await socket.ConnectAsync(context.DnsEndPoint, cancellation);
            context.InitialRequestMessage.Options.Set(Connecting, false);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    /// <summary>A proxy whose address can change, because the handler's proxy object can't be replaced after the first request.</summary>
    private sealed class SwitchableProxy : IWebProxy
    {
        public Uri? Address { get; set; }

        public ICredentials? Credentials { get; set; }

        public Uri? GetProxy(Uri destination) => Address;

        public bool IsBypassed(Uri host) => Address == null;
    }
}
