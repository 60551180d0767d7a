namespace Pallmere.Game.Events;

public sealed partial class RiftsService
{
    /// <summary>Starts the rift of a slot. While one is running, it leads back into that.</summary>
    public readonly record struct EnterRiftSlotCommand(int RiftSlotIndex, List<Key> Npcs) : IMessage;

    public readonly record struct StartGeneratingRiftEvent : IMessage;

    public readonly record struct FailedGeneratingRiftEvent : IMessage;

    public readonly record struct RiftSeasonEndedEvent : IMessage;

    public readonly record struct RiftSeasonFinishedEvent : IMessage;
}
