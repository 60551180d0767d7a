using Pallmere.Core.Tests.Logging;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

[CollectionDefinition(LogRecorder.Tests, DisableParallelization = true)]
[Collection(LogRecorder.Tests)]
public class RetryTests
{
    [Fact]
    public void Seed_0_counts_as_1_so_that_one_is_tried_twice()
    {
        using var log = new LogRecorder();

        Assert.Throws<ZoneSimulationException>(() => SampleRift.Generate(seed: 0, size: 2));

        Assert.Equal(
            new[] { 1, 1, 2, 3, 4 }.Select(seed => $"Generating Stage with seed {seed} failed"),
            log.Lines.Select(line => line.Message).OfType<string>());
    }
}
