/*
 * Checks the texts, colours and bars of timers, and that they stop when they should. Each timer
 * comes from a template and gets its time directly, from a process provider or from a function,
 * while `Pass` moves the clock.
 */
namespace Pallmere.Game.Tests;

public sealed class TimerTests : WidgetStage
{
    /// <summary>
    /// Seconds are rounded up, so 59.4 shows a full minute and 0.2 still shows 1s. A negative time
    /// changes nothing and leaves the 5s set before.
    /// </summary>
    [Theory]
    [InlineData(59.4, "1m")]
    [InlineData(0.2, "1s")]
    [InlineData(0, "0s")]
    [InlineData(-1, "5s")]
    public void A_begun_second_counts_and_a_time_that_is_over_keeps_the_last_text(double seconds, string text)
    {
        var timer = Make<TimerView>("<Use template='Timer' kind='TimerView' />");
        timer.UpdateTimer(TimeSpan.FromSeconds(5));
        timer.UpdateTimer(TimeSpan.FromSeconds(seconds));
        Assert.Equal(text, Plain(timer.TimeLeftText));
    }

    [Fact]
    public void A_process_is_followed_with_its_boost_until_it_is_gone()
    {
        var exists = true;
        var processes = Answers.Of<IZoneProcessDataProvider>(
            ("HasProcessData", _ => exists), ("GetProcessDuration", _ => TimeSpan.FromSeconds(360)), ("GetRawDuration", _ => TimeSpan.FromSeconds(400)),
            ("GetTimeUntilProcessFinished", _ => TimeSpan.FromSeconds(90)));
        Services.Add(new InfoService { Stage = Answers.Of<IZoneStageDataProvider>(("Process", _ => processes)) });
        var timer = Make<CooldownView>("<Use template='TimerBar' width='400' />");
        var usual = timer.TimeLeftText.Color;
        var fill = (Rectangle)timer.SceneObject.Find("Fill")!.Transform;
        timer.StartUpdate(new ProcessId(4));
        // The bar is measured by the boosted duration: 90 of 360 seconds are left, so three
        // quarters of 400 are filled, 300. The raw 400 seconds differ from it, which brings the
        // boosted colour.
        Assert.Equal(("1m 30s", timer.BoostedTextColor, 300), (Plain(timer.TimeLeftText), timer.TimeLeftText.Color, fill.Size.X));

        exists = false;
        Pass(1.5f);
        // The process returns after the timer has seen it gone. The timer must stay at "Ready" and
        // not take it up again.
        exists = true;
        Pass(1.5f);
        Assert.Equal(("Ready", usual, 400), (Plain(timer.TimeLeftText), timer.TimeLeftText.Color, fill.Size.X));
    }

    [Fact]
    public void An_end_timer_warns_below_its_threshold_and_a_restart_leaves_nothing_running()
    {
        var timer = Make<TimerWithColor>("<Use template='EndTimer' ThresholdInSeconds='60' HideTextAfterExpired='true' />");
        // 59.5 counts as 60, which is not below the threshold; 59 is. At zero the text is hidden.
        foreach (var (seconds, color, isShown) in new[] { (59.5, timer.DefaultColor, true), (59, timer.ThresholdColor, true), (0, timer.ThresholdColor, false) })
        {
            timer.SetTime(TimeSpan.FromSeconds(seconds));
            Assert.Equal((color, isShown), (timer.NumberText.Color, timer.NumberText.SceneObject.ActiveSelf));
        }

        var asked = 0;
        timer.StartTimerUpdate(() => TimeSpan.FromSeconds(++asked), TriggerType.OncePerFrameGameTime);
        timer.StartTimerUpdate(() => TimeSpan.FromSeconds(++asked), TriggerType.OncePerSecondRealTime);
        timer.StopTimerUpdate();
        Pass(2);
        // Each start asks once at once, which makes two. A timer left over from the first start
        // would go on asking during the two seconds.
        Assert.Equal(2, asked);
    }
}
