/*
 * Checks the quality level first chosen for a device, and the counts that FpsSampler gathers
 * second by second and hands out at the end of each minute.
 */
namespace Pallmere.Game.Tests;

public sealed class PerformanceTests : ServiceStage
{
    /// <summary>
    /// On the desktop the graphics card decides. Apple devices go by model number, with separate
    /// limits for phones and tablets, even at low memory. Android needs both enough memory and a
    /// strong enough chip: 1536 fails with the same chip that passes at 2048, and the Mali fails in
    /// spite of 3072.
    /// </summary>
    [Theory]
    [InlineData(PlatformKind.Desktop, "", 8000, "any", true, QualityLevel.High)]
    [InlineData(PlatformKind.Desktop, "", 8000, "any", false, QualityLevel.Medium)]
    [InlineData(PlatformKind.Browser, "", 500, "any", false, QualityLevel.High)]
    [InlineData(PlatformKind.IPhone, "iPhone10,1", 500, "any", true, QualityLevel.Ultra)]
    [InlineData(PlatformKind.IPhone, "iPhone9,4", 8000, "any", true, QualityLevel.High)]
    [InlineData(PlatformKind.IPhone, "iPad5,1", 500, "any", true, QualityLevel.Ultra)]
    [InlineData(PlatformKind.IPhone, "iPad4,9", 500, "any", true, QualityLevel.High)]
    [InlineData(PlatformKind.Android, "", 2048, "Adreno (TM) 640", true, QualityLevel.High)]
    [InlineData(PlatformKind.Android, "", 1536, "Adreno (TM) 640", true, QualityLevel.Medium)]
    [InlineData(PlatformKind.Android, "", 3072, "Mali-T880", true, QualityLevel.Medium)]
    public void The_first_level_follows_the_device(
        PlatformKind platform, string model, int memory, string graphics, bool hasCard, QualityLevel expected)
    {
        // The platform is no part of DeviceTraits, so it has to be set before the call.
        Platform.Current = platform;
        Assert.Equal(expected, PerformanceTuningServiceUtils.GetDefaultQualityLevel(new DeviceTraits(model, memory, graphics, hasCard)));
    }

    [Fact]
    public void A_minutes_counts_stay_as_they_were_reported_while_the_next_is_counted()
    {
        var sampler = new FpsSampler(levelCount: 3);
        // The rates fall into three groups, up to 20, up to 25 and above, which gives 1, 2 and 3.
        // Level -1 lies outside the levels and is counted in none, so the level counts add up to
        // five for six seconds.
        foreach (var (fps, level) in new[] { (20, -1), (20.5, 2), (25, 2), (25.1, 0), (40.5, 2), (30, 2) })
            sampler.CountSecond(fps, level);
        var first = sampler.EndMinute(averageFps: 26.5);
        // Counted before the first minute is checked, to show that its result no longer changes.
        // The second minute starts from zero, with its own lowest and highest rate.
        sampler.CountSecond(60, level: 1);

        Assert.Equal("FpsMode [1,2,3] Min: 20 Max: 40 Avg: 26", first.ToString());
        Assert.Equal([1, 0, 4], first.PerformanceLevel);
        Assert.Equal("FpsMode [0,0,1] Min: 60 Max: 60 Avg: 30", sampler.EndMinute(30).ToString());
    }
}
