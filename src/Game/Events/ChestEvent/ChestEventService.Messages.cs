/*
 * Declares an empty message announcing that the daily prize has changed.
 */
namespace Pallmere.Game.Events;

public partial class ChestEventService
{
    public readonly record struct DailyPrizeChangedEvent : IMessage;
}
