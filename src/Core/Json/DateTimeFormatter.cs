using System.Globalization;

namespace Pallmere.Core.Json;

/// <summary>ISO 8601, with seven fraction digits or none. A text with an offset from UTC is read as local time.</summary>
internal sealed class DateTimeFormatter : IJsonFormatter<DateTime>
{
    public void Serialize(JsonTokenWriter writer, in DateTime value, CompositeResolver resolver)
    {
        var fraction = value.Ticks % TimeSpan.TicksPerSecond == 0 ? "" : "'.'fffffff";
        writer.Write(value.ToString($"yyyy'-'MM'-'dd'T'HH':'mm':'ss{fraction}K", CultureInfo.InvariantCulture));
    }

    public void Deserialize(ref JsonTokenReader reader, CompositeResolver resolver, out DateTime value) =>
        value = new TimeText(reader.ReadText()).ReadDateTime();
}
