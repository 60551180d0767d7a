/*
 * Plays a whole session of the program with a robot in place of the player. The test registers its
 * own card template, then Robot.Play starts Program.Main and runs `Script`, which yields whenever
 * the game needs frames to react. Screen events, touches that reach the game and the guests' words
 * all go into the one `_story` list, which is compared after the program has ended. Guests carry a
 * reference to that list, because the card itself knows nothing of the test.
 */
using Pallmere.Desktop;

namespace Pallmere.Game.Tests;

/// <summary>Cards over the farm of the real program, touched as a player touches them.</summary>
public sealed class ScreensInWindowTests
{
    private const string Card = """
        <Screen view="GreetingCard" layer="PopUp" open="Queued">
          <Column style="card" width="900" pad="48" gap="32">
            <Input id="Field" limit="20" />
            <Button id="Done" style="green" sample="Done" />
          </Column>
        </Screen>
        """;

    private readonly List<string> _story = [];
    private UiServiceWrapper _ui = null!;

    [Fact]
    public void Cards_queue_stack_take_typed_words_and_keep_the_farm_from_being_touched()
    {
        // The template names its view class as text, so this assembly and the template must be
        // registered before the program starts.
        ComponentTypes.Add(typeof(GreetingCard).Assembly);
        UiTemplates.Add(nameof(GreetingCard), "GreetingCard.xml", () => Card);
        Assert.Equal(0, Robot.Play(Program.Main, Script));
        Assert.Equal(
            [
                "GreetingCard opens", "Anna says Grüße!", "GreetingCard opens", "GreetingCard closes", "GreetingCard closes",
                "Gazebo opens", "Gazebo closes", "touched Down", "touched Up",
            ],
            _story);
    }

    private IEnumerator Script(Robot robot)
    {
        Frame.IsDrawing = false;
        var game = LoadedScenes.FindAll<CompositionRoot>().Single().MainInstaller;
        _ui = game.UiServiceWrapper;
        // Listening starts once the controls are there, which keeps earlier screens out of the
        // story.
        yield return robot.Until(() => LoadedScenes.FindAll<PlayerControlsHudView>().Count > 0);
        _ui.UiOpened += view => _story.Add($"{view} opens");
        _ui.UiClosed += view => _story.Add($"{view} closes");
        game.MessageHub.Subscribe<PointerEvent>(touch => _story.Add($"touched {touch.Type}"));

        yield return AnswerTwoGreetings(robot);
        yield return CloseMissingScreen(robot);
        // With no screen left, this click has to reach the game. It proves that touches are heard
        // at all, so their absence during the cards means something.
        robot.Click(5, 5);
        yield return robot.Frames(2);
    }

    private IEnumerator AnswerTwoGreetings(Robot robot)
    {
        var type = UiViewTypes.Get(nameof(GreetingCard));
        _ui.OpenUi(type, new Guest("Anna", _story));
        _ui.OpenUi(type, new Guest("Ben", _story));
        yield return robot.Until(() => _ui.IsUiCurrentlyOpen(type));
        var card = LoadedScenes.FindAll<GreetingCard>().Single();
        Assert.Equal("Anna", card.Guest.Name);

        Click(robot, card.Field);
        yield return null;
        robot.Type("Grüße!");
        yield return null;
        robot.Resize(720, 1280);
        yield return robot.Frames(2);
        // Half of 720 by 1280 is (360, 640): after the resize the card must be centred again, to
        // within one pixel.
        Assert.True(Vector2.Distance(new Vector2(360, 640), Middle((Rectangle)card.Field.SceneObject.Parent!.Transform)) < 1);

        Click(robot, card.Done);
        // The same card object is filled again for Ben, so the wait watches its guest rather than
        // looking for a new card.
        yield return robot.Until(() => card.Guest.Name == "Ben");
        Assert.Equal("", card.Field.Text);
        Click(robot, card.Done);
        yield return robot.Until(() => !card.SceneObject.IsActive);
    }

    private IEnumerator CloseMissingScreen(Robot robot)
    {
        // No template is registered here under this name. Opening it is expected to bring up a
        // MissingScreen with a button that closes it.
        var type = UiViewTypes.Get("Gazebo");
        _ui.OpenUi(type);
        yield return robot.Until(() => _ui.IsUiCurrentlyOpen(type));
        Click(robot, LoadedScenes.FindAll<MissingScreen>().Single().SceneObject.GetInChildren<Button>()!);
        yield return robot.Until(() => !_ui.IsUiCurrentlyOpen(type));
    }

    private static void Click(Robot robot, Control control)
    {
        var place = Middle(control.Rectangle);
        robot.Click(place.X, place.Y);
    }

    /// <summary>
    /// Goes from the rectangle's own centre to world space and then through its canvas to window
    /// pixels, which is what the robot clicks in.
    /// </summary>
    private static Vector2 Middle(Rectangle place) =>
        place.SceneObject.GetInParents<UiCanvas>()!.ToPixel(place.ToWorldPoint(new Vector3(place.Rect.Center, 0)));

    private sealed record Guest(string Name, List<string> Story) : IUiData;

    private sealed class GreetingCard : GameUiView
    {
        [UiRef] public InputField Field = null!;
        [UiRef] public Button Done = null!;

        public Guest Guest { get; private set; } = null!;

        /// <summary>
        /// Added on loading and not per guest: the card is reused, and a handler added for each
        /// guest would answer twice for Ben.
        /// </summary>
        protected override void OnLoaded() => Done.Clicked.Add(Answer);

        /// <summary>
        /// Runs again for each guest that the reused card receives, so it must clear the words of
        /// the one before.
        /// </summary>
        public override void SetInitialData(IUiData? data)
        {
            Guest = (Guest)data!;
            Field.Text = "";
        }

        private void Answer()
        {
            if (Field.Text != "")
                Guest.Story.Add($"{Guest.Name} says {Field.Text}");
            CloseView();
        }
    }
}
