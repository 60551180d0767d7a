using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Pallmere.Engine.Device;

/// <summary>A clock in seconds that nobody can set, and that continues while the machine sleeps.</summary>
internal static partial class SteadyClock
{
    // The number by which each system knows the clock that includes its sleep. On Windows the stopwatch includes it.
    private const int LinuxBootTime = 7;
    private const int MacMonotonic = 6;

    public static double Seconds
    {
        get
        {
            if (OperatingSystem.IsWindows() || GetTime(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, out var time) != 0)
                return Stopwatch.GetElapsedTime(0).TotalSeconds;
            return time.Seconds + time.Nanoseconds / 1e9;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct TimeSpec
    {
        public readonly nint Seconds;
        public readonly nint Nanoseconds;
    }
}
