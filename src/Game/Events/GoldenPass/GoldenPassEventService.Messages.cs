/*
 * Declares the messages by which the service reports the season's steps, and the one request it
 * takes in, which its chart handles while a season is running that the player hasn't joined. They
 * carry no data, so Tell can publish a default value.
 */
namespace Pallmere.Game.Events;

public sealed partial class GoldenPassEventService
{
    public readonly record struct GoldenPassEventAnnounceEvent : IMessage;

    public readonly record struct GoldenPassEventStartedEvent : IMessage;

    /// <summary>Asks the service to join the season.</summary>
    public readonly record struct ParticipateOnGoldenPassEventAction : IMessage;

    public readonly record struct GoldenPassEventActiveEvent : IMessage;

    public readonly record struct GoldenPassEventEndedEvent : IMessage;

    public readonly record struct GoldenPassEventFinishedEvent : IMessage;

    public readonly record struct GoldenPassEventDisabledEvent : IMessage;

    public readonly record struct GoldenPassBuyingDisabledEvent : IMessage;
}
