using System.Text;

namespace Pallmere.Core.Json;

/// <summary>Reads and writes whole documents through the formatters of <see cref="Resolver"/>.</summary>
public static class StreamingJson
{
    /// <summary>The formats of all documents. It is set once at start-up, before the first document is read.</summary>
    public static CompositeResolver Resolver { get; set; } = new(EnumResolver.Instance, BuiltInResolver.Instance);

    public static T Deserialize<T>(ReadOnlySpan<byte> utf8)
    {
        var reader = new JsonTokenReader(utf8);
        Resolver.Deserialize(ref reader, out T value);
        return value;
    }

    public static T Deserialize<T>(string json) => Deserialize<T>(Encoding.UTF8.GetBytes(json));

    public static T Deserialize<T>(Stream stream)
    {
        using var text = new MemoryStream();
        stream.CopyTo(text);
        return Deserialize<T>(text.GetBuffer().AsSpan(0, (int)text.Length));
    }

    public static byte[] Serialize<T>(T value)
    {
        var writer = new JsonTokenWriter();
        Resolver.Serialize(writer, value);
        return writer.Written.ToArray();
    }
}
