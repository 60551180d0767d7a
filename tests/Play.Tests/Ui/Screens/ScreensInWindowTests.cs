/*
 * Runs one scripted session with a greeting card for two guests, then a Gazebo view that comes up
 * as MissingScreen, and last a click near a corner of the window. The card's answers, the open and
 * close events and the farm's pointer events go into one shared list, so a single comparison
 * proves both what happened and in which order. The guests carry that list into the card as their
 * data. The card type and its template must be registered before the player starts.
 */
namespace Pallmere.Play.Tests;

/// <summary>Tests cards in front of the farm in the real program, with the mouse.</summary>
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
        ComponentTypes.Add(typeof(GreetingCard).Assembly);
        UiTemplates.Add(nameof(GreetingCard), "GreetingCard.xml", () => Card);
        Player.Play(Script);
        // A touch of the farm during the cards would land earlier in the list and break the match.
        // Ben has no line of his own because his field stays empty when he answers.
        Assert.Equal(
            [
                "GreetingCard opens", "Anna says Grüße!", "GreetingCard opens", "GreetingCard closes", "GreetingCard closes",
                "Gazebo opens", "Gazebo closes", "touched Down", "touched Up",
            ],
            _story.Take(9));
    }

    private IEnumerator Script(Player player)
    {
        var game = player.Services;
        _ui = game.UiServiceWrapper;
        _ui.UiOpened += view => _story.Add($"{view} opens");
        _ui.UiClosed += view => _story.Add($"{view} closes");
        game.MessageHub.Subscribe<PointerEvent>(touch => _story.Add($"touched {touch.Type}"));

        yield return AnswerTwoGreetings(player);
        yield return CloseMissingScreen(player);
        yield return player.Click(new Vector2(5, 5));
    }

    private IEnumerator AnswerTwoGreetings(Player player)
    {
        var type = UiViewTypes.Get(nameof(GreetingCard));
        _ui.OpenUi(type, new Guest("Anna", _story));
        _ui.OpenUi(type, new Guest("Ben", _story));
        yield return player.Until(() => _ui.IsUiCurrentlyOpen(type));
        var card = player.Screen<GreetingCard>();
        Assert.Equal("Anna", card.Guest.Name);

        yield return player.Click(card.Field);
        player.Robot.Type("Grüße!");
        yield return null;
        // The new size arrives between typing and answering, so Anna's line in the story also
        // shows that the typed words survive it. The centre of a 720 by 1280 window is (360, 640),
        // and the card has to sit within one pixel of it.
        player.Robot.Resize(720, 1280);
        yield return player.Robot.Frames(2);
        Assert.True(Vector2.Distance(new Vector2(360, 640), Player.PlaceOf(card.Field.SceneObject.Parent!)) < 1);

        yield return player.Click(card.Done);
        yield return player.Until(() => card.Guest.Name == "Ben");
        Assert.Equal("", card.Field.Text);
        yield return player.Click(card.Done);
        yield return player.Until(() => !card.SceneObject.IsActive);
    }

    private IEnumerator CloseMissingScreen(Player player)
    {
        player.Expect("Gazebo");
        var type = UiViewTypes.Get("Gazebo");
        _ui.OpenUi(type);
        yield return player.Until(() => _ui.IsUiCurrentlyOpen(type));
        yield return player.Click<MissingScreen>("_closeButton");
        yield return player.Until(() => !_ui.IsUiCurrentlyOpen(type));
    }

    private sealed record Guest(string Name, List<string> Story) : IUiData;

    private sealed class GreetingCard : GameUiView
    {
        [UiRef] public InputField Field = null!;
        [UiRef] public Button Done = null!;

        public Guest Guest { get; private set; } = null!;

        protected override void OnLoaded() => Done.Clicked.Add(Answer);

        public override void SetInitialData(IUiData? data)
        {
            Guest = (Guest)data!;
            // The same card object serves Anna and then Ben, so without this reset Ben would be
            // credited with Anna's words.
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
