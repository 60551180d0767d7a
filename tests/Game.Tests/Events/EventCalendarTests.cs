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

    [Theory]
    [InlineData(-40, null, 0)]
    [InlineData(3, null, 0)]
    [InlineData(7, null, 0)]
    [InlineData(7.1, null, 28)]
    [InlineData(3650, null, 3668)]
    [InlineData(100, 2.0, 0)]
    [InlineData(30, 20.0, 0)]
    [InlineData(30, 90.0, 28)]
    public void An_edition_gets_the_running_or_next_window_and_a_joined_one_that_in_which_it_was_played(
        double today, double? joinedAndLastPlayed, int start)
    {
        var calendar = new EventCalendar();
        calendar.Add(Edition, Key.ChestEvent, new EventRhythm(First, TimeSpan.FromDays(7), TimeSpan.FromDays(28)));
        var player = new ZonePlayerState
        {
            ActiveEvents = joinedAndLastPlayed == null ? [] : [new() { ActiveEvent = Edition }],
            LastActionExecutionTimeStamp = First.AddDays(joinedAndLastPlayed ?? 0),
        };

        var window = Assert.Single(calendar.GetEventTimes(player, First.AddDays(today)).EventTimes);

        Assert.Equal((First.AddDays(start), First.AddDays(start + 7)), (window.StartTime, window.EndTime));
    }
}
