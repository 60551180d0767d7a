using System.Diagnostics;

namespace Pallmere.Engine;

public static class Time
{
    // The most time that one frame may cover. After a gap, such as a laptop's sleep, the world continues from where it stopped.
    private const float LongestDelta = 1f / 3f;

    private static readonly double Start = SteadyClock.Seconds;
    private static readonly DateTime UsualFirstDate = new(2030, 5, 6, 9, 0, 0, DateTimeKind.Utc);
    private static long _frameStart = Stopwatch.GetTimestamp();
    private static DateTime _firstDate = UsualFirstDate;
    private static double _secondsInFrames;
    private static long _skippedTicks;

    /// <summary>Seconds since the last frame, limited after a gap.</summary>
    public static float Delta { get; private set; }

    /// <summary>Game time in seconds: the sum of all frame deltas.</summary>
    public static double Now { get; private set; }

    /// <summary>The current frame's number, counted from 1.</summary>
    public static int Frame { get; private set; }

    /// <summary>Seconds since the program started, including gaps and the machine's sleep. May be read from any thread.</summary>
    public static double SinceStart =>
        Skipped.TotalSeconds + (FixedDelta == null ? SteadyClock.Seconds - Start : Volatile.Read(ref _secondsInFrames));

    /// <summary>The device's date and time, which is the only clock that the client reads. May be read from any thread.</summary>
    public static DateTime UtcNow => FixedDelta == null ? DeviceDate + Skipped : _firstDate.AddSeconds(SinceStart);

    /// <summary>The number of frames in a second that the loop aims at; 0 runs as fast as possible.</summary>
    public static int TargetFrameRate { get; set; } = 30;

    /// <summary>A fixed length for every frame. Frames then never wait, and both clocks follow them. For tests and recordings.</summary>
    public static float? FixedDelta { get; set; }

#pragma warning disable RS0030 // This is the only place that asks the system.
    private static DateTime DeviceDate => DateTime.UtcNow;
#pragma warning restore RS0030

    private static TimeSpan Skipped => new(Volatile.Read(ref _skippedTicks));

    /// <summary>Moves <see cref="SinceStart"/> and <see cref="UtcNow"/> on without a frame, as a device's sleep does.</summary>
    public static void Skip(TimeSpan span) => Interlocked.Add(ref _skippedTicks, span.Ticks);

    /// <summary>
    /// Resets all skips and starts the clocks that follow the frames at this date. Without a date, they always start at the same one.
    /// </summary>
    internal static void StartAt(DateTime? date)
    {
        _firstDate = date ?? UsualFirstDate;
        _secondsInFrames = 0;
        _skippedTicks = 0;
    }

    internal static void Reset()
    {
        Delta = 0;
        Now = 0;
        Frame = 0;
        _frameStart = Stopwatch.GetTimestamp();
    }

    internal static void BeginFrame()
    {
        var now = Stopwatch.GetTimestamp();
        var passed = (float)Stopwatch.GetElapsedTime(_frameStart, now).TotalSeconds;
        _frameStart = now;
        Delta = FixedDelta ?? Math.Min(passed, LongestDelta);
        Now += Delta;
        Volatile.Write(ref _secondsInFrames, _secondsInFrames + Delta);
        Frame++;
    }

    /// <summary>Real seconds until the next frame is due.</summary>
    internal static double Remaining => TargetFrameRate <= 0 || FixedDelta != null
        ? 0
        : 1.0 / TargetFrameRate - Stopwatch.GetElapsedTime(_frameStart).TotalSeconds;
}
