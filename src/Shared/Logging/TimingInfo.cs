using System.Globalization;
using System.Text;

namespace Com.Tarvosk.Core.Frontend.Logger;

internal static class TimingInfo
{
#pragma warning disable RS0030 // A log needs the real time at which its lines were written.
    public static DateTime Now => DateTime.Now;
#pragma warning restore RS0030

    /// <summary>The time of day, such as 09:05:03.007, in the same form for every language.</summary>
    public static string Clock => Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);

    /// <summary>Appends the time of day and the number of the frame, such as [09:05:03.007:f1234].</summary>
    public static void AppendTimestamp(StringBuilder builder) => builder.Append($"[{Clock}:f{Time.Frame}]");
}
