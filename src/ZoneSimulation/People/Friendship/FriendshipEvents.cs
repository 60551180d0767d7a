/*
 * Reports a new companion, a reached friendship level, and each gain of friendship points.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneAdventureNpcSelectedEvent(Key NpcType) : IZoneEvent;
public readonly record struct ZoneFriendshipLevelUpInfoEvent : IZoneEvent;

/// <summary>
/// Also published when no level is reached, in which case IsLevelUp is false.
/// </summary>
public readonly record struct ZoneFriendshipPointChangedEvent(
    Key NpcType,
    int Delta,
    ZoneFriendshipPointChangedEvent.FriendshipGainAction Action,
    bool IsLevelUp) : IMessage
{
    public enum FriendshipGainAction
    {
        Npc_Order = 0,
        Gift = 1,
        Buddy_System = 2,
        Npc_Home = 3,
        Cheat = 4,
    }
}
