using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Modules.GameEnums;
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;
using Pallmere.ZoneSimulation.Tests.StageGenerator;

namespace Pallmere.Benchmarks;

/// <summary>How long does the player wait for a rift stage, and on which seed the longest?</summary>
public class StageGeneration
{
    private const int SeedCount = 200;

    private uint _typicalSeed;
    private uint _slowestSeed;

    [GlobalSetup]
    public void FindSeeds()
    {
        new ZoneEnumsMapping { ArchetypeEntries = [], GroupEntries = [] }.Initialize();
        SampleRift.Generate(1);

        var seeds = Enumerable.Range(1, SeedCount).Select(seed => (uint)seed).OrderBy(Measure).ToList();
        _typicalSeed = seeds[SeedCount / 2];
        _slowestSeed = seeds[^1];
        Console.WriteLine($"The slowest of {SeedCount} seeds is {_slowestSeed}, a typical one {_typicalSeed}.");
    }

    [Benchmark]
    public ZoneProceduralStageData Typical() => SampleRift.Generate(_typicalSeed);

    [Benchmark]
    public ZoneProceduralStageData Slowest() => SampleRift.Generate(_slowestSeed);

    /// <summary>Returns the best time of three, because a pause of the garbage collector doesn't make a seed slow.</summary>
    private static long Measure(uint seed) => Enumerable.Range(0, 3).Min(_ =>
    {
        var start = Stopwatch.GetTimestamp();
        SampleRift.Generate(seed);
        return Stopwatch.GetTimestamp() - start;
    });
}
