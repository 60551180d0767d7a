/*
 * Compares running an action's code directly with sending it through ExecuteZoneAction, so that
 * the difference is what the simulation adds around an action. Build creates one simulation from a
 * sample state and a sample design, and both benchmarks go on using it without a reset.
 */
using BenchmarkDotNet.Attributes;

namespace Pallmere.Benchmarks;

using ZoneSimulation = Modules.ZoneSimulation.ZoneSimulation;

/// <summary>What does executing an action cost, in addition to what the action itself does?</summary>
[MemoryDiagnoser]
public class ZoneActions
{
    private ZoneSimulation _simulation = null!;

    [GlobalSetup]
    public void Build() => _simulation = new ZoneSimulation(
        SampleState.Create(),
        new MessageHubService(new CoreMessageHubMainChannel()),
        new ZoneGameDesignAccess(SampleDesign.Create()),
        featureFlags: [],
        eventTimesOverrideInfo: [],
        clientVersion: null);

    /// <summary>
    /// Nothing sets the time or the random states on this path, so they keep their default values.
    /// </summary>
    [Benchmark(Baseline = true)]
    public void Directly() => new Roll().ExecuteOn(_simulation);

    [Benchmark]
    public void Executed() => _simulation.ExecuteZoneAction(new Roll());

    private struct Roll : ISinglePlayerAction
    {
        public DateTime ExecutionTime { get; set; }
        public ZoneRandomState RngStateBefore { get; set; }
        public ZoneRandomState RngStateAfter { get; set; }

        public readonly MainFeature FeatureMainType => MainFeature.Rewards;
        public readonly string FeatureSubType => "roll";

        public readonly void ExecuteOn(IZoneLocator locator) => locator.RandomLogic.Roll(6);
    }
}
