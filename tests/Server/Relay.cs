namespace Pallmere.TestServer;

/// <summary>
/// The relay that all traffic between the game and the server passes. Its fault lasts until the next call, while
/// <see cref="LoopbackServer.FailNext"/> lets a single request fail.
/// </summary>
public sealed class Relay(LoopbackServer server)
{
    // The times at which answers that are held back will be sent.
    private readonly List<double> _ends = [];
    private string _path = "";

    /// <summary>The lasting fault, or null while everything passes.</summary>
    public Fault? Fault { get; private set; }

    /// <summary>The number of requests and new sockets whose answers are held back at this time.</summary>
    public int Held => server.Locked(() => _ends.Count(static end => Time.SinceStart < end));

    /// <summary>Called for each request that reaches the relay, with its fault.</summary>
    public Action<Request, Fault?>? Watch { get; set; }

    /// <summary>Whether nothing at all reaches the server. The sockets then fail too.</summary>
    public bool IsClosed => _path == "*" && Fault is { SkipsWork: true, Cuts: true };

    /// <summary>Whether the sockets stay open, but nothing passes.</summary>
    internal bool IsSilent => IsClosed && Fault == Fault.Silence;

    /// <summary>Lets all requests to a path fail. As in <see cref="LoopbackServer.Map"/>, the path may end in "*".</summary>
    public void Break(Fault fault, string path = "*") => Change(fault, path);

    public void Mend() => Change(null, "");

    /// <summary>Waits as long as the fault says. The end of a lasting fault ends this too.</summary>
    internal async Task Hold(Fault fault, CancellationToken abort)
    {
        var isLasting = Fault == fault;
        var end = Time.SinceStart + fault.Delay;
        server.Locked(() => _ends.Add(end));
        try
        {
            while (Time.SinceStart < end && Fault == fault == isLasting)
                await Task.Delay(1, abort);
        }
        finally
        {
            server.Locked(() => _ends.Remove(end));
        }
    }

    internal Fault? FaultOf(Request request) => LoopbackServer.Matches(_path, request.Path) ? Fault : null;

    /// <summary>Cuts the sockets when the server goes away, and those that were silent when it comes back.</summary>
    private void Change(Fault? fault, string path)
    {
        var wasSilent = IsSilent;
        server.Locked(() => (Fault, _path) = (fault, path));
        if (wasSilent || (IsClosed && !IsSilent))
            server.Sockets.CutAll();
    }
}
