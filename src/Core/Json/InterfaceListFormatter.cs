namespace Pallmere.Core.Json;

public sealed class InterfaceListFormatter<T> : IJsonFormatter<IList<T>?>
{
    private object? _spare;

    public void Serialize(JsonTokenWriter writer, in IList<T>? value, CompositeResolver resolver) =>
        Elements.Write(writer, value, resolver);

    public void Deserialize(ref JsonTokenReader reader, CompositeResolver resolver, out IList<T>? value) =>
        value = Elements.ToList(Elements.Read<T>(ref reader, resolver, ref _spare));
}
