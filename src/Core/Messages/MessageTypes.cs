namespace Com.Tarvosk.Core.Frontend.MessageHub;

internal static class MessageTypes
{
    private static readonly Dictionary<Type, int> Indices = [];

    public static int IndexOf(Type type)
    {
        lock (Indices)
        {
            if (!Indices.TryGetValue(type, out var index))
                Indices.Add(type, index = Indices.Count);
            return index;
        }
    }
}
