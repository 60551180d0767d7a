using System.Runtime.InteropServices;

namespace Pallmere.Benchmarks;

internal static class NativeHeap
{
    /// <summary>
    /// Without a graphics card each frame takes some megabytes and frees them. On Linux the system takes them back and clears them anew for
    /// the next frame, until one large block has been freed. A game in a window has done that before the farm stands.
    /// </summary>
    public static void KeepFreedMemory() => Marshal.FreeHGlobal(Marshal.AllocHGlobal(31 << 20));
}
