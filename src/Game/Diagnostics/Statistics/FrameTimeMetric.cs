/*
 * Shows the frame rate with the CPU and GPU times, each averaged over the latest 30 samples.
 */
namespace Pallmere.Game.Diagnostics;

public sealed class FrameTimeMetric() : ProfilerMetric("FPS", enabledByDefault: true)
{
    private const int BufferSize = 30;
    private const int HarmlessRate = 20;
    private const int WorstRate = 10;

    private readonly RunningMean _total = new(BufferSize);
    private readonly RunningMean _cpu = new(BufferSize);
    private readonly RunningMean _gpu = new(BufferSize);

    public override bool IsValid => _total.Value > 0;

    /// <summary>
    /// Derived from the mean frame time in milliseconds: 20 gives 50. Before the first measured
    /// time it is 0, which avoids dividing by zero.
    /// </summary>
    private int FrameRate => IsValid ? (int)Math.Round(1000 / _total.Value) : 0;

    public override void Sample()
    {
        _total.Add(Time.Delta * 1000);
        _cpu.Add(FrameStatistics.Last.CpuTime.TotalMilliseconds);
        // Without a GPU time nothing is added, and the text shows "-" while the mean is empty.
        if (FrameStatistics.GpuTime is { } gpu)
            _gpu.Add(gpu.TotalMilliseconds);
    }

    /// <summary>
    /// The limits fall, so the warning grows as the rate drops: 15 gives (15 - 20) / (10 - 20) =
    /// 0.5.
    /// </summary>
    public override float GetWarningInterp() => Share(FrameRate, HarmlessRate, WorstRate);

    public override string ToString() =>
        $"FPS: {FrameRate} (CPU {Math.Round(_cpu.Value)}ms / GPU {(_gpu.IsEmpty ? "-" : $"{Math.Round(_gpu.Value)}")}ms)";
}
