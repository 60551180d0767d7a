/*
 * Checks that generation tries the seeds 0 to 4 when a stage of 2 by 2 can't be built, and logs an
 * error only for the last.
 */
using Pallmere.Core.Tests.Logging;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

/// <summary>
/// Keeps other tests from running at the same time, whose log lines the recorder could otherwise
/// pick up.
/// </summary>
[CollectionDefinition(LogRecorder.Tests, DisableParallelization = true)]
[Collection(LogRecorder.Tests)]
public class RetryTests
{
    [Fact]
    public void Of_five_seeds_only_the_last_ones_failure_is_an_error()
    {
        using var log = new LogRecorder();

        Assert.Throws<ZoneSimulationException>(() => SampleRift.Generate(seed: 0, size: 2));

        Assert.Equal(["Generating Stage with seed 4 failed"], log.Lines.Select(line => line.Message).OfType<string>());
    }
}
