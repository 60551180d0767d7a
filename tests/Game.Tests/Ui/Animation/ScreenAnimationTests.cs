/*
 * Checks that screen animations finish properly under awkward conditions: closings with nothing to
 * play, a panel closed while it still waits to open, and a looping state that is asked to change.
 * Widgets are made from markup, then time is moved by hand with Pass or Advance and the result
 * read between the steps. The comparisons therefore depend on the durations written in the markup.
 */
namespace Pallmere.Game.Tests;

public sealed class ScreenAnimationTests : WidgetStage
{
    private const string Fade = "component='SimpleUiAnimation' alpha='1' Duration='0.5'";
    private const string Restart = "DefaultStateName='Open' CloseStateName='Close'";
    private const string States =
        "<Animator><State name='Open' /><State name='Close' if='Never' alpha='0' time='0.5' event='Done' /></Animator>";

    /// <summary>
    /// Without Support='Alpha' there is nothing to fade, so the closing ends at once. A
    /// BackwardsAnimation child decides in place of its parent, as the fourth row shows. The
    /// animator closing takes time only with an AnimationEventHandler beside it.
    /// </summary>
    [Theory]
    [InlineData($"<Box {Fade} SupportCoreViews='true' Support='Alpha' />", false)]
    [InlineData($"<Box {Fade} SupportCoreViews='true' />", true)]
    [InlineData($"<Box {Fade} SupportCoreViews='true' Support='Alpha'><Box id='BackwardsAnimation' {Fade} Support='Alpha' /></Box>", false)]
    [InlineData($"<Box {Fade} SupportCoreViews='true' Support='Alpha'><Box id='BackwardsAnimation' {Fade} /></Box>", true)]
    [InlineData($"<Box component='AnimatorRestartUIPresenter AnimationEventHandler' {Restart}>{States}</Box>", false)]
    [InlineData($"<Box component='AnimatorRestartUIPresenter' {Restart}>{States}</Box>", true)]
    public void A_closing_always_ends_and_only_once(string screen, bool isAtOnce)
    {
        var ends = 0;
        Make<IUiPresenterAnimation>(screen).PlayCloseAnimation(() => ends++);
        // Read before any time passes, this separates the immediate endings from the delayed ones.
        // After a second, longer than the half-second animations, each row must have ended exactly
        // once.
        Assert.Equal(isAtOnce, ends == 1);
        Pass(1);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_panel_opens_only_if_it_is_still_wanted_after_its_wait()
    {
        var clock = new TimeService();
        var tasks = new TimedTaskService { TimeService = clock, TickProvider = Ticks };
        clock.Start();
        tasks.Start();
        // Registered before the panel is made, because its opening is delayed.
        Services.Add(tasks);
        var panel = Make<OpenCloseSimpleUiAnimation>("<Box component='SimpleUiAnimation OpenCloseSimpleUiAnimation' alpha='1' Support='Alpha' Duration='0.2' />");
        var beside = Make<Image>("<Icon anchor='left' size='100' />").Rectangle;
        panel.Open(beside);
        Pass(0.3f);
        // The panel is closed while its opening still waits. The second that follows would let a
        // forgotten task open it after all.
        panel.Close();
        Pass(1);
        Assert.False(panel.SceneObject.ActiveSelf);

        panel.Open(beside);
        Pass(1.2f);
        Assert.Equal((true, 1, -450), (panel.SceneObject.ActiveSelf, panel.Get<CanvasGroup>()!.Alpha, panel.Transform.LocalPosition.X));
        panel.Close();
        Pass(0.5f);
        Assert.False(panel.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData("", new[] { 20f, 20, 200, 200 })]
    [InlineData("<State from='Idle' to='Gone' x='0:50 1:70' time='1' />", new[] { 20f, 20, 50, 70 })]
    [InlineData("<State from='Idle' to='Gone' x='0:50 1:70' time='1' immediate='true' reversed='true' />", new[] { 70f, 50, 200, 200 })]
    public void A_loop_ends_its_round_before_the_next_state_unless_the_way_there_is_immediate(string transition, float[] places)
    {
        var states = Make<AnimatorLight>($"""
            <Box>
              <States first="Idle">
                <State name="Idle" x="0:20 0.99:20 1:0" time="2" loop="true" /><State name="Gone" x="0:200 1:200" time="1" />{transition}
              </States>
            </Box>
            """);
        states.Advance(4.5f);
        states.AnimationState = "Gone";
        // After 4.5 seconds the two-second loop is a quarter into its third round. Steps of 0 and
        // 0.99 stay in that round at 20. Another 0.52 reaches 6.01, just past its end, so the next
        // state begins: 200, or 50 on a transition, which 0.98 later nears 70. The immediate one
        // starts at once and reversed, from 70 down to 50, and is over by the third step.
        foreach (var (seconds, place) in new[] { 0, 0.99f, 0.52f, 0.98f }.Zip(places))
        {
            states.Advance(seconds);
            Assert.Equal(place, ((Rectangle)states.Transform).Nudge.X, 0.5f);
        }
    }
}
