/*
 * Builds a text with the totals of all measurements, longest first, and on request a history
 * indented by nesting. Create hands the history to AppendHistory, which pairs starts and stops by
 * key. A log entry refers to its measurement and holds no copy, so the milliseconds in the history
 * are the totals at the time of the report, while the brackets tell the single run.
 */
using System.Globalization;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;

namespace Game.Services.Profiling;

/// <param name="Timestamp">Real seconds since the program started.</param>
public readonly record struct LogEntry(float Timestamp, bool IsStart, MeasurementEntry Measurement)
{
    public string Key => Measurement.Key;
}

/// <summary>Writes the measurements as text for developers.</summary>
public static class ProfilingReport
{
    public static string Create(IEnumerable<MeasurementEntry> measurements, IReadOnlyList<LogEntry>? history)
    {
        var report = new StringBuilder();
        var version = Assembly.GetEntryAssembly()?.GetName().Version;
        report.Append($"Profiling for {version} on {Environment.MachineName} ({RuntimeInformation.OSDescription}):\n\n");

        report.Append("Measurement overview:\n```\n");
        foreach (var entry in measurements.OrderByDescending(entry => entry.TotalElapsedMilliseconds))
        {
            report.Append($"{entry.Key}, {entry.TotalElapsedMilliseconds}ms, {entry.TotalCalls} call(s)\n");
        }
        report.Append("```\n");

        if (history is not null)
        {
            report.Append("History:\n```\n");
            AppendHistory(report, history);
            report.Append("```\n");
        }
        return report.ToString();
    }

    /// <summary>Writes one line for a measurement that contains no others, and otherwise one for its start and one for its end.</summary>
    private static void AppendHistory(StringBuilder report, IReadOnlyList<LogEntry> history)
    {
        // Start times of the runs still open. A stop removes its key, so that the key can start
        // again.
        var starts = new Dictionary<string, float>();
        var depth = 0;
        for (var i = 0; i < history.Count; i++)
        {
            var (timestamp, isStart, measurement) = history[i];
            var key = measurement.Key;
            if (isStart)
            {
                if (!starts.TryAdd(key, timestamp)) report.Append($"error: start more than once: {key}\n");
                // If the next entry has the same key, the line for the stop tells both times. A
                // from 1 to 4 around B from 2 to 3 gives "[1.0]_A_start", then "--[2.0-3.0]_B",
                // then "[1.0-4.0]_A", the last two with their milliseconds.
                if (i + 1 < history.Count && history[i + 1].Key != key) AppendLine($"[{starts[key]:F1}]_{key}_start\n");
                depth++;
            }
            else if (starts.Remove(key, out var start))
            {
                // Lowered before writing, so that the end is indented like its start.
                depth--;
                AppendLine($"[{start:F1}-{timestamp:F1}]_{key}_({measurement.TotalElapsedMilliseconds}ms)\n");
            }
            else
            {
                report.Append($"error: stop without start: {key}\n");
            }
        }

        // Takes the line unformatted, so that times get a decimal point whatever the machine's
        // culture. Each level of depth adds two hyphens.
        void AppendLine(FormattableString line) =>
            report.Insert(report.Length, "--", depth).Append(line.ToString(CultureInfo.InvariantCulture));
    }
}
