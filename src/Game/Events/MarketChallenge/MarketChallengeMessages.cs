/*
 * Messages without data for the start and end of Market Days.
 */
namespace Pallmere.Game.Events;

public readonly record struct MarketChallengeEventStartedEvent : IMessage;

public readonly record struct MarketChallengeEventEndedEvent : IMessage;
