/*
 * Runs a web host on the loopback address and answers from a table of handlers. Serve reads a
 * request, Record logs it and picks its fault, Work runs the handler, and the answer is then held,
 * cut, damaged or sent as the fault says. Record and Work run under the lock but the waits don't,
 * so a held answer doesn't block other requests. Requests to the socket path go to Sockets
 * instead. Exceptions from handlers are collected, and Dispose throws them as one.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Pallmere.TestServer;

/// <summary>
/// A real server on this machine for tests. It reads and writes JSON with its own names and none of the client's code, so that both can't
/// have the same mistake. All its state is protected by one lock. Disposing it fails the test if an unknown path was requested.
/// </summary>
public class LoopbackServer : IDisposable
{
    private const string SocketPath = "/socket";

    private readonly WebApplication _host;
    private readonly Dictionary<string, Func<Request, Answer>> _routes = [];
    /// <summary>
    /// Faults for single requests, in the order in which they were added. Record takes out the
    /// first one that matches.
    /// </summary>
    private readonly List<(string Path, Fault Fault)> _faults = [];
    private readonly List<Request> _requests = [];
    private readonly List<string> _complaints = [];

    public LoopbackServer()
    {
        // These must exist before the host starts, because a request can arrive right after that.
        Relay = new Relay(this);
        Portal = new Portal(this);
        Sockets = new Sockets(this);
        Chat = new Chat(this);

        var builder = WebApplication.CreateEmptyBuilder(new());
        // Port 0 lets the system choose a free port, so several servers can run at once. Address
        // can be read once the host has started.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        _host = builder.Build();
        _host.UseWebSockets().Run(context => context.Request.Path == SocketPath ? Sockets.Serve(context) : Serve(context));
        _host.StartAsync().GetAwaiter().GetResult();
    }

    public Lock Lock { get; } = new();

    public string Address => _host.Urls.Single();

    public string SocketAddress => Address.Replace("http", "ws") + SocketPath;

    public Relay Relay { get; }

    public Portal Portal { get; }

    public Sockets Sockets { get; }

    public Chat Chat { get; }

    public List<Request> Requests => Locked(() => _requests.ToList());

    /// <summary>
    /// Adds a handler. A path that ends in "*" matches all paths with the same beginning. A later handler for the same path replaces an
    /// earlier one.
    /// </summary>
    public void Map(string path, Func<Request, Answer> handler) => Locked(() => _routes[path] = handler);

    public void FailNext(string path, Fault fault) => Locked(() => _faults.Add((path, fault)));

    public T Locked<T>(Func<T> read)
    {
        // The lock is reentrant, so a handler that already runs under it may call Locked again, as
        // AddAccount does during direct-play.
        lock (Lock)
            return read();
    }

    public void Locked(Action change)
    {
        lock (Lock)
            change();
    }

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Sockets.CutAll();
        // A token that is already canceled makes the host stop without waiting for open requests
        // to end.
        _host.StopAsync(new CancellationToken(canceled: true)).GetAwaiter().GetResult();
        ((IDisposable)_host).Dispose();
        if (_complaints.Count > 0)
            throw new InvalidOperationException(string.Join('\n', _complaints));
    }

    internal static bool Matches(string pattern, string path) => pattern is [.. var start, '*'] ? path.StartsWith(start) : path == pattern;

    private static async Task<Request> Read(HttpRequest request) => new(
        request.Method,
        request.Path.Value!,
        request.QueryString.Value ?? "",
        request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase),
        await new StreamReader(request.Body).ReadToEndAsync());

    private async Task Serve(HttpContext context)
    {
        var request = await Read(context.Request);
        var fault = Locked(() => Record(request));
        // The answer is null only for faults that skip the work and also cut the connection, so
        // the method returns before it would be read.
        var answer = fault.SkipsWork ? fault.Instead : Locked(() => Work(request));

        await fault.Release.WaitAsync(context.RequestAborted);
        await Relay.Hold(fault, context.RequestAborted);
        if (fault.Cuts)
        {
            context.Abort();
            return;
        }

        context.Response.StatusCode = answer!.Status;
        foreach (var (name, value) in answer.Headers)
            context.Response.Headers.Append(name, value);

        var body = answer.Status == 200 && fault.Vandal is { } vandal ? Locked(() => vandal.Damage(answer.Body)) : answer.Body;
        if (body.Length > 0)
            await context.Response.Body.WriteAsync(body);
    }

    private Fault Record(Request request)
    {
        _requests.Add(request);
        var next = _faults.Find(fault => Matches(fault.Path, request.Path));
        // If no queued fault matches, Find returns an empty tuple, Remove returns false and the
        // relay's lasting fault applies. A queued fault takes precedence and is used up here.
        var fault = _faults.Remove(next) ? next.Fault : Relay.FaultOf(request);
        Relay.Watch?.Invoke(request, fault);
        return fault ?? new Fault();
    }

    private Answer Work(Request request)
    {
        try
        {
            var route = _routes.Keys.Where(path => Matches(path, request.Path)).MaxBy(path => path.Length);
            return _routes[route ?? throw new KeyNotFoundException("The server knows no such path.")](request);
        }
        catch (Exception failure)
        {
            _complaints.Add($"{request.Method} {request.Path}: {failure}");
            return Answer.Text(500);
        }
    }
}
