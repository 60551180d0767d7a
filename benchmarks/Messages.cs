/*
 * Sends one small message along four routes: a C# event as the baseline, the main channel, the hub
 * behind its interface, and the toolkit's messenger. Subscribe registers the same Barn objects
 * with all four, so each route ends in the same addition for the same number of receivers.
 */
using BenchmarkDotNet.Attributes;
using Com.Tarvosk.Core.Frontend.MessageHub;
using CommunityToolkit.Mvvm.Messaging;
using Modules.Services.MessageHub;
using Modules.Services.TickProviders;

namespace Pallmere.Benchmarks;

/// <summary>What does a message cost, compared with a C# event and the quickest messenger that a package offers?</summary>
[MemoryDiagnoser]
public class Messages
{
    private readonly StrongReferenceMessenger _messenger = new();
    /// <summary>
    /// Made once and sent again and again, so the messenger's result doesn't include allocating a
    /// message object.
    /// </summary>
    private readonly HarvestedObject _object = new(new Harvested(3));
    private readonly CoreMessageHubMainChannel _channel = new();
    private readonly MessageHub _hub = new() { TickProvider = new TickProvider() };
    /// <summary>
    /// Typed as the interface, so that GameHub publishes through it rather than through the class.
    /// </summary>
    private Modules.Services.MessageHub.IMessageHubService _hubOfTheGame = null!;

    [Params(1, 8)]
    public int Subscribers { get; set; }

    private event Action<Harvested>? OnHarvested;

    [GlobalSetup]
    public void Subscribe()
    {
        _hub.Start();
        _hubOfTheGame = _hub;
        for (var i = 0; i < Subscribers; i++)
        {
            var barn = new Barn();
            OnHarvested += barn.Store;
            _channel.Subscribe<Harvested>(barn.Store);
            _hub.Subscribe<Harvested>(barn.Store);
            // The messenger passes the receiver to the handler, so the static lambda captures
            // nothing.
            _messenger.Register<Barn, HarvestedObject>(barn, static (barn, message) => barn.Store(message.Content));
        }
    }

    [Benchmark(Baseline = true)]
    public void Event() => OnHarvested?.Invoke(new Harvested(3));

    [Benchmark]
    public void Channel() => _channel.Publish(new Harvested(3));

    [Benchmark]
    public void GameHub() => _hubOfTheGame.Publish(new Harvested(3));

    [Benchmark]
    public void ToolkitMessenger() => _messenger.Send(_object);

    public record struct Harvested(int Amount) : IMessage;

    // The toolkit only sends objects.
    private sealed record HarvestedObject(Harvested Content);

    private sealed class Barn
    {
        private int _amount;

        public void Store(Harvested message) => _amount += message.Amount;
    }
}
