using BenchmarkDotNet.Attributes;
using Pallmere.Engine;
using Pallmere.Engine.Scenes;
using Pallmere.Game.Diagnostics;
using Pallmere.Shared.Weather;

namespace Pallmere.Benchmarks;

/// <summary>
/// How much longer does the farm take to draw at the lowest quality level because its edges are smoothed? The aim is a tenth.
/// </summary>
public class EdgeSmoothing
{
    private readonly FarmFrame _farm = new() { Level = QualityLevel.Medium };

    [GlobalSetup(Target = nameof(WithStairs))]
    public void OpenWithStairs()
    {
        _farm.Open();
        LoadedScenes.FindAll<EdgeSmoothingComponent>()[0].Enabled = false;
    }

    [GlobalSetup(Target = nameof(Smoothed))]
    public void Open() => _farm.Open();

    [GlobalCleanup]
    public void Close() => _farm.Close();

    [Benchmark(Baseline = true)]
    public void WithStairs() => Frame.Run();

    [Benchmark]
    public void Smoothed() => Frame.Run();
}
