/*
 * Checks the arithmetic of percentages and time periods and the text helpers at their edges, where
 * rounding or an off-by-one would show.
 */
namespace Pallmere.ZoneSimulation.Tests.Utils;

public class CalculationTests
{
    /// <summary>
    /// Rounding goes towards positive infinity: half of 7 is 3.5 and gives 4, half of -7 is -3.5
    /// and gives -3.
    /// </summary>
    [Theory]
    [InlineData(7, 50, 4)]
    [InlineData(10, 50, 5)]
    [InlineData(-7, 50, -3)]
    public void Percentages_round_up(int value, int percentage, int result) =>
        Assert.Equal(result, CalculationUtils.CalculateValueWithCeiling(value, percentage));

    /// <summary>
    /// Exactly at midnight a full day is left, not zero.
    /// </summary>
    [Theory]
    [InlineData("2024-05-01 00:00:00", "1.00:00:00")]
    [InlineData("2024-05-01 23:59:59.5", "0.00:00:00.5")]
    public void The_day_that_begins_has_all_its_time_left(string now, string left) =>
        Assert.Equal(TimeSpan.Parse(left), TimePeriodUtils.GetRemainingDailyTime(DateTime.Parse(now)));

    [Fact]
    public void Periods_can_begin_later_than_midnight()
    {
        var shift = TimeSpan.FromHours(6);
        var day = TimeSpan.FromDays(1);
        // Periods count from the start of year 1. At 5:00 on the second day 29 hours have passed,
        // less the shift of 6 makes 23, so no day is complete and one hour remains.
        Assert.Equal(0, TimePeriodUtils.GetPassedTimePeriods(new DateTime(1, 1, 2, 5, 0, 0), day, shift));
        Assert.Equal(1, TimePeriodUtils.GetPassedTimePeriods(new DateTime(1, 1, 2, 6, 0, 0), day, shift));
        Assert.Equal(TimeSpan.FromHours(1), TimePeriodUtils.GetRemainingTimeInTimePeriod(new DateTime(1, 1, 2, 5, 0, 0), day, shift));
    }

    [Fact]
    public void Only_the_last_occurrence_of_a_text_counts()
    {
        Assert.True("x/y/z".TryReplaceLastOccurrence("/", ":", out var replaced));
        Assert.Equal("x/y:z", replaced);
        Assert.True("x/y/z".TryGetValueAfterLastOccurrence("/", out var rest));
        Assert.Equal("z", rest);
        // Without a match the out value is the unchanged text, not null.
        Assert.False("xyz".TryReplaceLastOccurrence("/", ":", out var same));
        Assert.Equal("xyz", same);
    }
}
