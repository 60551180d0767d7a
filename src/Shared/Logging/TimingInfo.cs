using System.Globalization;
using System.Text;

namespace Com.Tarvosk.Core.Frontend.Logger;

internal static class TimingInfo
{
#pragma warning disable RS0030 // A log tells when its lines were written, not a time of the game.
    public static DateTime Now => DateTime.Now;
#pragma warning restore RS0030

    /// <summary>As 09:05:03.007, in every language.</summary>
    public static string Clock => Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);

    /// <summary>As [09:05:03.007:f1234]: the player's clock and the frame.</summary>
    public static void AppendTimestamp(StringBuilder builder) => builder.Append($"[{Clock}:f{Time.Frame}]");
}
