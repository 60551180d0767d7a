namespace Pallmere.Game.Events;

public sealed partial class RiftsService
{
    public readonly record struct StartGeneratingRiftEvent : IMessage;

    public readonly record struct FailedGeneratingRiftEvent : IMessage;
}
