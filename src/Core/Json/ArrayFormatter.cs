namespace Pallmere.Core.Json;

public sealed class ArrayFormatter<T> : IJsonFormatter<T[]?>
{
    private object? _spare;

    public void Serialize(JsonTokenWriter writer, in T[]? value, CompositeResolver resolver) => Elements.Write(writer, value, resolver);

    public void Deserialize(ref JsonTokenReader reader, CompositeResolver resolver, out T[]? value) =>
        value = Elements.Read<T>(ref reader, resolver, ref _spare);
}
