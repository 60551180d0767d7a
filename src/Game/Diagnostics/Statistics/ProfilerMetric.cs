using System.Globalization;
using System.Text;

namespace Pallmere.Game.Diagnostics;

/// <summary>A value in the line of statistics. It becomes redder the nearer it is to its limit.</summary>
public abstract class ProfilerMetric
{
    protected ProfilerMetric(string name, bool enabledByDefault)
    {
        Name = name;
        IsEnabled = Preferences.GetInt(PlayerPref, enabledByDefault ? 1 : 0) == 1;
    }

    public string Name { get; }

    public string PlayerPref => $"ProfilerMetric_{Name.Replace(' ', '_')}";

    public bool IsEnabled { get; private set; }

    /// <summary>Whether the value can be measured on this device.</summary>
    public virtual bool IsValid => true;

    public void SetEnabled(bool isEnabled)
    {
        IsEnabled = isEnabled;
        Preferences.SetInt(PlayerPref, isEnabled ? 1 : 0);
    }

    /// <summary>Called once per frame, for values that are averages.</summary>
    public virtual void Sample() { }

    /// <summary>Returns how near the value is to its limit, from 0 to 1.</summary>
    public abstract float GetWarningInterp();

    public void AppendToStringBuilder(StringBuilder text)
    {
        var color = !IsValid ? "808080" : GetWarningInterp() switch
        {
            > 0.99f => "CC331A",
            > 0.5f => "E6661A",
            > 0.01f => "CCB21A",
            _ => "FFFFFF",
        };
        text.Append(CultureInfo.InvariantCulture, $"<color=#{color}>{this}</color>");
    }

    protected static float Share(float value, float from, float to) => from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);
}

/// <param name="capacity">The number of frames from which the average is calculated.</param>
public sealed class ProfilerRecorderMetric(
    string name, Func<long> read, long minValue, long maxValue, bool enabledByDefault, int capacity = 1)
    : ProfilerMetric(name, enabledByDefault)
{
    private readonly RunningMean _mean = new(capacity);

    public Func<long, FormattableString> ValueToString { get; init; } = static value => $"{value}";

    private long Value => capacity == 1 ? read() : (long)_mean.Value;

    public override void Sample()
    {
        if (capacity > 1)
            _mean.Add(read());
    }

    public override float GetWarningInterp() => Share(Value, minValue, maxValue);

    public override string ToString() => $"{Name}: {FormattableString.Invariant(ValueToString(Value))}";
}

public sealed class PixelSizeProfilerMetric(string name, Func<(int X, int Y)> read, int minValue, int maxValue)
    : ProfilerMetric(name, enabledByDefault: false)
{
    public override float GetWarningInterp() => Share(read().X * read().Y, minValue, maxValue);

    public override string ToString() => $"{Name}: {read().X}x{read().Y}px";
}

public sealed class FrameTimeMetric() : ProfilerMetric("FPS", enabledByDefault: true)
{
    private const int BufferSize = 30;
    private const int HarmlessRate = 20;
    private const int WorstRate = 10;

    private readonly RunningMean _total = new(BufferSize);
    private readonly RunningMean _cpu = new(BufferSize);
    private readonly RunningMean _gpu = new(BufferSize);

    public override bool IsValid => _total.Value > 0;

    private int FrameRate => IsValid ? (int)Math.Round(1000 / _total.Value) : 0;

    public override void Sample()
    {
        _total.Add(Time.Delta * 1000);
        _cpu.Add(FrameStatistics.Last.CpuTime.TotalMilliseconds);
        if (FrameStatistics.GpuTime is { } gpu)
            _gpu.Add(gpu.TotalMilliseconds);
    }

    public override float GetWarningInterp() => Share(FrameRate, HarmlessRate, WorstRate);

    public override string ToString() =>
        $"FPS: {FrameRate} (CPU {Math.Round(_cpu.Value)}ms / GPU {(_gpu.IsEmpty ? "-" : $"{Math.Round(_gpu.Value)}")}ms)";
}

/// <summary>Calculates the average of the latest values. It is 0 if there are none.</summary>
internal sealed class RunningMean(int capacity)
{
    private readonly Queue<double> _values = new(capacity);

    public bool IsEmpty => _values.Count == 0;

    public double Value => IsEmpty ? 0 : _values.Average();

    public void Add(double value)
    {
        if (_values.Count == capacity)
            _values.Dequeue();
        _values.Enqueue(value);
    }
}
