/*
 * Checks the text of the frame-time metric and the stored on/off choice of a profiler metric.
 */
using System.Text;

namespace Pallmere.Game.Tests;

public sealed class ProfilerMetricTests : ServiceStage
{
    [Theory]
    [InlineData(0, "808080")]
    [InlineData(20, "FFFFFF")]
    [InlineData(15, "CCB21A")]
    [InlineData(14, "E6661A")]
    [InlineData(10, "CC331A")]
    public void The_frame_rate_turns_red_as_it_falls_and_is_a_grey_zero_before_the_first_frame(int rate, string color)
    {
        var metric = new FrameTimeMetric();
        // Runs two seconds of frames at the given rate; with a rate of 0 the loop is skipped, so
        // the division below isn't reached.
        for (var frame = 0; frame < 2 * rate; frame++)
        {
            Time.FixedDelta = 1f / rate;
            Frame.Step();
            metric.Sample();
        }

        var text = new StringBuilder();
        metric.AppendToStringBuilder(text);
        Assert.StartsWith($"<color=#{color}>FPS: {rate} (CPU ", text.ToString());
    }

    [Fact]
    public void The_choice_of_metrics_is_remembered()
    {
        Metric().SetEnabled(false);
        // The fallback of 1 shows that the 0 was really stored, under a key with underscores for
        // spaces.
        Assert.Equal((false, 0), (Metric().IsEnabled, Preferences.GetInt("ProfilerMetric_Total_Used_Mem", 1)));

        static ProfilerMetric Metric() => new ProfilerRecorderMetric("Total Used Mem", static () => 0, 0, 0, enabledByDefault: true);
    }
}
