using System.Diagnostics;

namespace Pallmere.Engine;

public static class Time
{
    // After a gap (a dragged window, a laptop's sleep) the world goes on from where it stood.
    private const float LongestDelta = 1f / 3f;

    private static readonly long Start = Stopwatch.GetTimestamp();
    private static long _frameStart = Start;

    /// <summary>Seconds since the last frame, capped after a gap.</summary>
    public static float Delta { get; private set; }

    /// <summary>Game time in seconds: the sum of all frame deltas.</summary>
    public static double Now { get; private set; }

    /// <summary>The current frame's number, counted from 1.</summary>
    public static int Frame { get; private set; }

    /// <summary>Real seconds since the program started. May be read from any thread.</summary>
    public static double SinceStart => Stopwatch.GetElapsedTime(Start).TotalSeconds;

    /// <summary>Frames a second that the loop aims at; 0 runs as fast as it can.</summary>
    public static int TargetFrameRate { get; set; } = 30;

    /// <summary>Gives every frame the same length and never waits: for tests and recordings.</summary>
    public static float? FixedDelta { get; set; }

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
        Frame++;
    }

    /// <summary>Real seconds until the next frame is due.</summary>
    internal static double Remaining => TargetFrameRate <= 0 || FixedDelta != null
        ? 0
        : 1.0 / TargetFrameRate - Stopwatch.GetElapsedTime(_frameStart).TotalSeconds;
}
