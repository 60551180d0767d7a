using System.Diagnostics;

namespace Pallmere.Engine.Device;

/// <summary>
/// Repeats file operations that fail because another program has the file open. On Windows such a file can't be replaced, moved or deleted,
/// but a virus scanner usually closes it soon.
/// </summary>
internal static class HeldFile
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(0.5);

    // The error codes of Windows, Linux and macOS.
    private static readonly int[] Errors = [unchecked((int)0x80070020), unchecked((int)0x80070021), 11, 35];

    public static bool IsCauseOf(Exception exception) => exception is IOException && Errors.Contains(exception.HResult);

    /// <summary>
    /// Repeats the operation as long as another program is using the file, for half a second at most. No frames are drawn in the meantime.
    /// </summary>
    public static T Insist<T>(Func<T> work)
    {
        for (var start = Stopwatch.GetTimestamp();;)
        {
            try
            {
                return work();
            }
            catch (IOException exception) when (IsCauseOf(exception) && Stopwatch.GetElapsedTime(start) < Patience)
            {
                Thread.Sleep(20);
            }
        }
    }

    public static void Insist(Action work) => Insist(() =>
    {
        work();
        return true;
    });

    /// <summary>Replaces a file with another one.</summary>
    public static void Replace(string path, string other) => Insist(() =>
    {
        try
        {
            File.Move(path, other, overwrite: true);
        }
        // Windows reports denied access in this case. A program that could write the first file is also allowed to replace the second,
        // unless it is write-protected.
        catch (UnauthorizedAccessException exception) when (!new FileInfo(other).IsReadOnly)
        {
            throw new IOException(exception.Message, Errors[0]);
        }
    });
}
