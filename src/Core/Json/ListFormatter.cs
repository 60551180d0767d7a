namespace Pallmere.Core.Json;

public sealed class ListFormatter<T> : IJsonFormatter<List<T>?>
{
    private object? _spare;

    public void Serialize(JsonTokenWriter writer, in List<T>? value, CompositeResolver resolver) => Elements.Write(writer, value, resolver);

    public void Deserialize(ref JsonTokenReader reader, CompositeResolver resolver, out List<T>? value) =>
        value = Elements.ToList(Elements.Read<T>(ref reader, resolver, ref _spare));
}
