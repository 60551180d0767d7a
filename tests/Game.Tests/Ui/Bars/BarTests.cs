/*
 * Checks how the bar, ring, counter and gauge views reach a new value, what they show on the way
 * and which callbacks they raise. Most tests set a start value instantly, request a change, let
 * time pass and compare sizes or fill amounts with hand-computed figures. WidgetStage builds the
 * views from markup, except for the gauge, which is assembled directly from three markers.
 */
namespace Pallmere.Game.Tests;

public sealed class BarTests : WidgetStage
{
    /// <summary>
    /// The bar goes from 160 to 60 of 200. By default it first fills up, 180 halfway, restarts at 0
    /// and grows through 30 to 60. If it may shrink, it passes 110 halfway. At consistent speed,
    /// half the bar takes only half a second.
    /// </summary>
    [Theory]
    [InlineData("", new[] { 180f, 0, 30, 60 })]
    [InlineData("FillBeforeSettingLowerValue='false'", new[] { 110f, 60, 60, 60 })]
    [InlineData("FillBeforeSettingLowerValue='false' ConsistentFillSpeed='true'", new[] { 60f, 60, 60, 60 })]
    public void A_lower_value_is_a_new_round_unless_the_bar_may_shrink(string settings, float[] widths)
    {
        var bar = Make<ProgressBarSizeDeltaView>($"<Bar component='ProgressBarSizeDeltaView' width='200' FillAnimationEase='Linear' {settings} />");
        bar.SetPercentageInstantly(0.8f);
        bar.SetPercentage(0.3f);
        foreach (var width in widths)
        {
            Pass(0.5f);
            Assert.Equal(width, bar.Progressbar.Size.X, 0.1f);
        }
    }

    [Fact]
    public void Only_the_last_change_ends_and_one_that_is_switched_off_ends_unheard()
    {
        var bar = Make<ProgressBarSizeDeltaView>("<Use template='ProgressBar' width='200' />");
        var story = new List<string>();
        bar.OnComplete = _ => story.Add("complete");
        bar.OnProgressBarFullEvent += () => story.Add("full");
        // The next call replaces this change before it ends, so its continuation must stay silent.
        // Only the second change reports, with "complete" before "full".
        bar.SetPercentage(0.5f).Then(() => story.Add("first"));
        bar.SetPercentage(1.4f);
        Pass(2);
        Assert.Equal(["complete", "full"], story);

        bar.SetPercentage(0.25f);
        // Switching the object off finishes the running change at once: the width jumps to 50, a
        // quarter of 200, and the story keeps its two entries.
        bar.SceneObject.ActiveSelf = false;
        Assert.Equal((50, 2), (bar.Progressbar.Size.X, story.Count));
        // Shares are measured against the initial size, so the same 0.25 now gives 100 of 400.
        bar.SetInitialSize(new Vector2(400, 20));
        bar.SetPercentageInstantly(0.25f);
        Assert.Equal(new Vector2(100, 20), bar.Progressbar.Size);
    }

    [Fact]
    public void A_preview_shows_beside_the_value_and_a_ring_runs_full_before_it_falls()
    {
        var bar = Make<PreviewProgressBar>("<Use template='ProgressBar' kind='PreviewProgressBar' preview='true' width='200' />");
        Assert.False(bar.Previewbar.SceneObject.IsActive);
        bar.SetPercentageInstantly(0.25f);
        // A preview above 1 is capped at the full width of 200, and setting it is what makes the
        // preview bar active.
        bar.SetPreviewInstantly(3);
        Assert.Equal((50, 200, true), (bar.Progressbar.Size.X, bar.Previewbar.Size.X, bar.Previewbar.SceneObject.IsActive));

        var ring = Make<AnimatedProgressBarView>("<Use template='Ring' />");
        var ends = 0;
        ring.OnTargetValueReached = () => ends++;
        ring.SetPercentageInstantly(0.8f);
        ring.SetPercentage(0.3f);
        Pass(0.4f);
        // Falling straight from 0.8 to 0.3 would already be below 0.8 here. A value of at least
        // 0.9 proves that the ring fills up first.
        Assert.InRange(((Image)ring.Progressbar).FillAmount, 0.9f, 1);
        Pass(1);
        Assert.Equal((0.3f, 1), (((Image)ring.Progressbar).FillAmount, ends));
    }

    [Fact]
    public void Milestones_are_told_once_and_pieces_are_kept_for_the_next_season()
    {
        var bar = Make<MilestoneProgressBar>("<Use template='MilestoneBar' width='600' />");
        var reached = new List<int>();
        // Progress has no scale until SetMilestones has run, so this order of calls throws.
        Assert.Throws<InvalidOperationException>(() => bar.SetProgress(1, true));
        bar.MilestoneReachedEvent += reached.Add;
        // Seven milestones split 600 into six equal pieces of 100, whatever their values. Progress
        // 20 lies halfway between 10 and 30, hence 100 + 50 = 150, and 5 lies halfway to 10, hence
        // 50.
        bar.SetMilestones([0, 10, 30, 60, 70, 80, 90], 0);
        bar.SetProgress(20, instantly: true);
        Pass();
        Assert.Equal(150, bar.ProgressBarProgressImage.Size.X);
        bar.SetProgress(65, instantly: false);
        bar.SetProgress(5, instantly: false);
        Pass(2);
        // The numbers are indexes: 65 passes the milestones 30 and 60. The instant step to 20
        // tells nothing, and the request for 5 that follows at once must not swallow the two
        // reports.
        Assert.Equal([2, 3], reached);
        Assert.Equal(50, bar.ProgressBarProgressImage.Size.X);

        bar.SetMilestones([100, 200], 0);
        Pass();
        Assert.Equal(["100", "200"], bar.SceneObject.GetAllInChildren<Label>().Select(label => label.Text));
        // Two milestones need fewer pieces, yet all six stay in the container for reuse. Only the
        // labels in use are found above.
        Assert.Equal((0, 6), (bar.ProgressBarProgressImage.Size.X, bar.BackgroundContainer.SceneObject.Children.Count));
    }

    [Fact]
    public void A_counter_runs_to_its_cap_and_on_in_the_next_level_but_rests_on_a_cap_without_one()
    {
        var counter = Make<ProgressView>("""
            <Row component="ProgressView" BatchSize="30" BatchUpdateDuration="0.01" BatchWaitInterval="0.1">
              <Label id="CurrentLevelText" /><Label id="CurrentAmountText" /><Label id="MaxAmountText" />
            </Row>
            """);
        counter.UpdateView(40, 100, 1);
        counter.UpdateView(30, 150, 2);
        // Batches of 30 lead from 40 to 70 and then to the cap of 100, where the last step is cut
        // short. Only then does the next level start, with its own cap of 150.
        Assert.Equal(["1 70 100", "1 100 100", "2 30 150"], Watch());
        counter.UpdateView(150, 150, 2);
        Assert.Equal("2 150 150", Watch()[^1]);

        // Reads one text per frame for 60 frames and folds repeats, so the list shows the distinct
        // states in the order they first appeared.
        List<string> Watch() => [.. Enumerable.Range(0, 60).Select(_ => Read()).Distinct()];

        string Read()
        {
            Pass();
            return string.Join(' ', counter.SceneObject.GetAllInChildren<Label>().Select(label => label.Text));
        }
    }

    /// <summary>
    /// Halfway, a new round is between 0.8 and 1, at 0.9, while a shrinking one is between 0.8 and
    /// 0.3, at 0.55. The wide tolerance below leaves room for easing.
    /// </summary>
    [Theory]
    [InlineData(true, 0.9f)]
    [InlineData(false, 0.55f)]
    public void A_filled_picture_runs_full_before_a_lower_value_unless_it_may_shrink(bool isNewRound, float halfway)
    {
        var bar = Make<ProgressBarFillAmountView>("<Image icon='disc' radial='0' component='ProgressBarFillAmountView' />");
        var ends = 0;
        (bar.FillBeforeSettingLowerValue, bar.OnComplete) = (isNewRound, () => ends++);
        bar.SetPercentageInstantly(0.8f);
        bar.SetPercentage(0.3f);
        Pass(0.5f);
        Assert.Equal(halfway, bar.Image.FillAmount, 0.15f);
        Pass(2);
        Assert.Equal((0.3f, 1), (bar.Image.FillAmount, ends));
    }

    /// <summary>
    /// A quarter of the way from 0 to 200 is 50, and a quarter of 80 degrees is 20. A share of 7
    /// stops at the far marker. A rotating needle does not change its position.
    /// </summary>
    [Theory]
    [InlineData(GaugeView.GaugeType.Moving, 0.25f, 50, 0)]
    [InlineData(GaugeView.GaugeType.Moving, 7, 200, 0)]
    [InlineData(GaugeView.GaugeType.Rotating, 0.25f, 0, 20)]
    public void A_gauge_stays_between_its_markers(GaugeView.GaugeType type, float share, float x, float degrees)
    {
        var needle = Marker();
        var least = Marker();
        var most = Marker();
        most.Position = new Vector3(200, 0, 0);
        most.EulerAngles = new Vector3(0, 0, 80);

        new GaugeView { Type = type, IndicatorObjectTransform = needle, MinPositionMarker = least, MaxPositionMarker = most }
            .SetPercentage(share);

        Assert.Equal(x, needle.Position.X, 0.01f);
        Assert.Equal(degrees, needle.EulerAngles.Z, 0.01f);

        static Rectangle Marker() => (Rectangle)new SceneObject("Marker", transform: new Rectangle()).Transform;
    }
}
