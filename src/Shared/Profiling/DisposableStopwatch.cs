/*
 * Starts timing when it is constructed and logs the time in Dispose, so it belongs in a using
 * statement. The output type only chooses how the time is written.
 */
using System.Diagnostics;
using System.Globalization;

namespace Shared.Utils;

/// <summary>Logs how long the surrounding block took.</summary>
public sealed class DisposableStopwatch(string name, DisposableStopwatch.OutputType outputType = DisposableStopwatch.OutputType.TimeSpan)
    : IDisposable
{
    private readonly Stopwatch _stopwatch = Stopwatch.StartNew();

    public enum OutputType
    {
        TimeSpan = 0,
        Milliseconds = 1,
        Seconds = 2,
    }

    public void Dispose()
    {
        // Whole milliseconds: 1234.9 ms is logged as "1234 ms" or "1.234 s". The default form
        // keeps the full precision.
        var milliseconds = _stopwatch.ElapsedMilliseconds;
        var elapsed = outputType switch
        {
            OutputType.Seconds => (milliseconds / 1000.0).ToString(CultureInfo.InvariantCulture) + " s",
            OutputType.Milliseconds => milliseconds.ToString(CultureInfo.InvariantCulture) + " ms",
            _ => _stopwatch.Elapsed.ToString(),
        };
        CoreLogger.Info($"Stopwatch '{name}' elapsed: {elapsed}");
    }
}
