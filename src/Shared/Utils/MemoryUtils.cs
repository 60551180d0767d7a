namespace Pallmere.Shared.Utils;

public static class MemoryUtils
{
    public const long MegaByteInBytes = 1048576;

    /// <summary>The size of the managed heap, including garbage.</summary>
    public static int MemoryUsageInMb() => (int)(GC.GetTotalMemory(forceFullCollection: false) / MegaByteInBytes);
}
