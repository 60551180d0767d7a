/*
 * Shows a number from a function, either as it is at the moment of display or as an average over
 * several samples.
 */
namespace Pallmere.Game.Diagnostics;

/// <param name="capacity">The number of frames from which the average is calculated.</param>
public sealed class ProfilerRecorderMetric(
    string name, Func<long> read, long minValue, long maxValue, bool enabledByDefault, int capacity = 1)
    : ProfilerMetric(name, enabledByDefault)
{
    private readonly RunningMean _mean = new(capacity);

    public Func<long, FormattableString> ValueToString { get; init; } = static value => $"{value}";

    /// <summary>
    /// With a capacity of 1 the function is called at each use and Sample does nothing. Otherwise
    /// the mean is used, cut to a whole number, and is 0 before the first sample.
    /// </summary>
    private long Value => capacity == 1 ? read() : (long)_mean.Value;

    public override void Sample()
    {
        if (capacity > 1)
            _mean.Add(read());
    }

    public override float GetWarningInterp() => Share(Value, minValue, maxValue);

    public override string ToString() => $"{Name}: {FormattableString.Invariant(ValueToString(Value))}";
}
