using System.Diagnostics;

namespace Pallmere.Engine.Device;

/// <summary>Windows replaces, moves and deletes no file that another program has open. A virus scanner soon lets go of it.</summary>
internal static class HeldFile
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(0.5);

    // The numbers of Windows, Linux and macOS, as .NET passes them on.
    private static readonly int[] Errors = [unchecked((int)0x80070020), unchecked((int)0x80070021), 11, 35];

    public static bool IsCauseOf(Exception exception) => exception is IOException && Errors.Contains(exception.HResult);

    /// <summary>Does the work again while another program is in its way. The frames stand still meanwhile.</summary>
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

    /// <summary>Puts a file in the place of another.</summary>
    public static void Replace(string path, string other) => Insist(() =>
    {
        try
        {
            File.Move(path, other, overwrite: true);
        }
        // Windows calls it denied access. But whoever could write the one file may replace the other, unless that is write-protected.
        catch (UnauthorizedAccessException exception) when (!new FileInfo(other).IsReadOnly)
        {
            throw new IOException(exception.Message, Errors[0]);
        }
    });
}
