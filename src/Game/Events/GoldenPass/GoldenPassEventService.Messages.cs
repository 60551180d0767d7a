namespace Pallmere.Game.Events;

public sealed partial class GoldenPassEventService
{
    public readonly record struct GoldenPassEventEndedEvent : IMessage;
}
