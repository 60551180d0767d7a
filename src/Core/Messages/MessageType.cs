namespace Com.Tarvosk.Core.Frontend.MessageHub;

/// <summary>Numbers the message types, so that a channel finds a type's subscribers in an array: a dictionary costs more than the calls.</summary>
internal static class MessageType<T>
{
    public static readonly int Index = MessageTypeCount.Next();
}

internal static class MessageTypeCount
{
    private static int _last = -1;

    public static int Next() => Interlocked.Increment(ref _last);
}
