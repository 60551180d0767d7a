using System.Globalization;

namespace Pallmere.Core.Json;

/// <summary>
/// Writes days and a point, if there are any days, then hours, minutes and seconds, and then seven fraction digits or none.
/// </summary>
internal sealed class TimeSpanFormatter : IJsonFormatter<TimeSpan>
{
    public void Serialize(JsonTokenWriter writer, in TimeSpan value, CompositeResolver resolver) =>
        writer.Write(value.ToString("c", CultureInfo.InvariantCulture));

    public void Deserialize(ref JsonTokenReader reader, CompositeResolver resolver, out TimeSpan value) =>
        value = new TimeText(reader.ReadText()).ReadTimeSpan();
}
