/*
 * Checks that an event counts as meeting a period only when its start or its end lies strictly
 * inside.
 */
using Modules.ZoneSimulation.Info;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class EventTimesTests
{
    /// <summary>
    /// The period from 10:30 to 11:30 lies within the event, yet it gives false because it holds
    /// neither bound. Equal bounds give false too.
    /// </summary>
    [Theory]
    [InlineData("11:00", "13:00", true)]
    [InlineData("09:00", "11:00", true)]
    [InlineData("09:00", "13:00", true)]
    [InlineData("10:30", "11:30", false)]
    [InlineData("10:00", "12:00", false)]
    public void Event_from_ten_to_twelve_meets_periods_in_which_it_starts_or_ends(string start, string end, bool meets)
    {
        var entry = new EventTimesEntry { StartTime = At("10:00"), EndTime = At("12:00") };
        Assert.Equal(meets, entry.IntersectsWith(At(start), At(end)));
    }

    private static DateTime At(string time) => new DateTime(2024, 5, 1) + TimeSpan.Parse(time);
}
