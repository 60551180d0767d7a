/*
 * Compares calling a thousand handlers through a plain C# event with calling them through
 * TickProvider. Subscribe registers Grow of the same thousand crops with both, so the handlers do
 * equal work and the difference is the cost of delivery.
 */
using BenchmarkDotNet.Attributes;
using Modules.Services.TickProviders;

namespace Pallmere.Benchmarks;

/// <summary>What does a frame cost with a thousand things that tick?</summary>
[MemoryDiagnoser]
public class Ticks
{
    private readonly TickProvider _ticks = new();

    private event Action<float>? OnTick;

    [GlobalSetup]
    public void Subscribe()
    {
        for (var i = 0; i < 1000; i++)
        {
            var crop = new Crop();
            OnTick += crop.Grow;
            _ticks.Subscribe(crop.Grow, SubscriptionOrigin.Zone);
        }
    }

    [Benchmark(Baseline = true)]
    public void Event() => OnTick?.Invoke(0.03f);

    [Benchmark]
    public void Tick() => _ticks.Tick(0.03f);

    private sealed class Crop
    {
        private float _age;

        public void Grow(float seconds) => _age += seconds;
    }
}
