using System.Runtime.Serialization;

namespace Pallmere.Game.Diagnostics;

public enum TrackingEventType
{
    Test = 0,
    Activity = 1,
    Progress = 2,
    Social = 3,
    Special = 4,
    [EnumMember(Value = "ingame-event")] Event = 5,
    Setting = 6,
    Premium = 7,
    Testing = 8,
    Technical = 9,
    Passive = 10,
    Payment = 11,
    Tutorial = 12,
    Consumable = 13,
    SocketServer = 14,
    Friendship = 15,
    Boat = 16,
    Gdpr = 17,
    Crm = 18,
    Guild = 19,
    [EnumMember(Value = "team-event")] TeamEvent = 20,
    [EnumMember(Value = "video-ads")] VideoAd = 21,
    GoldenPass = 22,
    [EnumMember(Value = "friend-referral")] FriendReferral = 23,
    NpcGacha = 24,
    Shop = 25,
    Rift = 26,
    Cmp = 27,
}

/// <summary>Defines what has caused an event.</summary>
public enum TrackingEventScope
{
    System = 0,
    User = 1,
}

public interface ITrackingEvent
{
    string EventName { get; }
    TrackingEventType EventType { get; }
    TrackingEventScope EventScope { get; }
    Dictionary<string, object?>? Payload { get; }

    /// <summary>The state of the player and the device at that time.</summary>
    Dictionary<string, object?>? Context { get; }
}

/// <summary>An event that is sent to the game's server.</summary>
public interface IClientTrackingEvent : ITrackingEvent, IMessage;

/// <summary>An event that the server can derive from the player's actions. Nothing in the game receives it.</summary>
public interface IBackendTrackingEvent : ITrackingEvent, IMessage;

public readonly record struct TrackingEvent(
    string EventName,
    TrackingEventType EventType,
    TrackingEventScope EventScope,
    Dictionary<string, object?>? Payload,
    Dictionary<string, object?>? Context = null) : IClientTrackingEvent, IBackendTrackingEvent
{
    public override string ToString() => $"{EventName}{Entries(Payload)} |{Entries(Context)}";

    private static string Entries(Dictionary<string, object?>? map) => map == null ? "" : " " + string.Join(", ", map);
}
