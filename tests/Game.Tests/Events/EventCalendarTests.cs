/*
 * Checks how EventCalendar places events in time. StartOnDay builds a fresh calendar with one
 * edition that runs for 7 days out of every 28, dates the player's joined events and then reads
 * the window, so its results are days counted from First. Between two calls, only the player
 * record carries anything over.
 */
namespace Pallmere.Game.Tests;

public sealed class EventCalendarTests
{
    private static readonly DateTime First = new(2024, 1, 8);
    private static readonly EntityId Edition = new(5);

    [Theory]
    [InlineData(10, 0, 10)]
    [InlineData(13, 23, 10)]
    [InlineData(16, 23, 10)]
    [InlineData(17, 9, 17)]
    public void The_market_began_on_the_last_Friday(int dayInMay, int hour, int friday) =>
        Assert.Equal(
            new DateTime(2030, 5, friday), new EventCalendar().GetMarketChallengeStart(new DateTime(2030, 5, dayInMay, hour, 0, 0)));

    /// <summary>
    /// Windows open on days 0, 28, 56 and so on. Day 7 still belongs to the first; day 3650 falls
    /// after the window from 3640 to 3647, so the next opens on 131 * 28 = 3668.
    /// </summary>
    [Theory]
    [InlineData(-40, 0)]
    [InlineData(3, 0)]
    [InlineData(7, 0)]
    [InlineData(7.1, 28)]
    [InlineData(3650, 3668)]
    public void An_edition_gets_the_running_or_next_window(double today, int start) => Assert.Equal(start, StartOnDay(today, new()));

    /// <summary>
    /// On day 30 the window of day 28 is running, yet the joined one of day 0 stays. In the last
    /// row the stored start is 26 days ahead and gives way to the running window.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0)]
    [InlineData(30, 0, 0)]
    [InlineData(100, 28, 28)]
    [InlineData(2, 28, 0)]
    public void A_joined_edition_keeps_its_window_unless_that_is_still_to_come(double today, int joined, int start) =>
        Assert.Equal(start, StartOnDay(today, new()
        {
            ActiveEvents = [new() { ActiveEvent = Edition, StartTime = First.AddDays(joined) }],
            LastActionExecutionTimeStamp = First.AddDays(today),
            MazeEventState = new() { EventEndRank = RankingTable.NotDetermined, CurrentShopOfferInitTime = First.AddDays(joined) },
        }));

    /// <summary>
    /// Older shop offers outweigh a later deed: day 4 gives window 0 although the last deed was on
    /// day 29. A settled place of 5 rules out window 28, which is still running on day 30.
    /// </summary>
    [Theory]
    [InlineData(100, 2, 2, -1, 0)]
    [InlineData(30, 29, 29, -1, 28)]
    [InlineData(30, 29, 4, -1, 0)]
    [InlineData(30, 29, 29, 5, 0)]
    [InlineData(30, 20, 20, 5, 0)]
    public void A_record_without_a_window_gets_that_in_which_the_event_was_played_before_its_places_were_settled(
        double today, double lastDeed, double newOffers, int place, int start)
    {
        var player = new ZonePlayerState
        {
            ActiveEvents = [new() { ActiveEvent = Edition }], LastActionExecutionTimeStamp = First.AddDays(lastDeed),
            MazeEventState = new() { EventEndRank = place, CurrentShopOfferInitTime = First.AddDays(newOffers) },
        };

        Assert.Equal(start, StartOnDay(today, player));
        // A new calendar must find the same window for this record 200 days later.
        Assert.Equal(start, StartOnDay(today + 200, player));
    }

    private static double StartOnDay(double today, ZonePlayerState player)
    {
        var calendar = new EventCalendar();
        var now = First.AddDays(today);
        calendar.Add(Edition, Key.MazeEvent, new EventRhythm(First, TimeSpan.FromDays(7), TimeSpan.FromDays(28)));
        calendar.DateJoinedEvents(player, now);
        var window = Assert.Single(calendar.GetEventTimes(player, now).EventTimes);
        Assert.Equal(TimeSpan.FromDays(7), window.EndTime - window.StartTime);
        return (window.StartTime - First).TotalDays;
    }
}
