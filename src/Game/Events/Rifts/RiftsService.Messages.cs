namespace Pallmere.Game.Events;

public sealed partial class RiftsService
{
    /// <summary>Starts the rift in a slot. If a rift is running already, this leads back into it.</summary>
    public readonly record struct EnterRiftSlotCommand(int RiftSlotIndex, List<Key> Npcs) : IMessage;

    public readonly record struct StartGeneratingRiftEvent : IMessage;

    public readonly record struct FailedGeneratingRiftEvent : IMessage;

    public readonly record struct RiftSeasonEndedEvent : IMessage;

    public readonly record struct RiftSeasonFinishedEvent : IMessage;
}
