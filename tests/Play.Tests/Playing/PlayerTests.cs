/*
 * Drives a running game through the Player harness to prove that the harness itself works, both
 * when a play succeeds and when it must fail. A script is an iterator: each step that it yields
 * runs to its end before the next line of the script, so assertions between steps see the result
 * of the step above. The failing scripts are kept in a table, and a theory runs each one and looks
 * for a telling piece of text in the PlayFailedException. The helpers at the end build steps from
 * smaller steps, or compare the pictures that a script has taken.
 */
using System.Globalization;
using SkiaSharp;

namespace Pallmere.Play.Tests;

public sealed class PlayerTests
{
    /// <summary>
    /// Attributes can only hold constants, so the theory passes a key and finds its script here. A
    /// key without an entry ends in a KeyNotFoundException instead of the expected failure, so keys
    /// and rows must change together.
    /// </summary>
    private static readonly Dictionary<string, Func<Player, IEnumerator>> Mistakes = new()
    {
        ["a component throws"] = static player => Do(() => new SceneObject().Add<Faulty>()),
        ["an error is logged"] = static player => Do(() => PallmereCoreLogger.Error("The barn is on fire")),
        ["a text is missing"] = static player => Do(() => Loca.GetText("ui.gazebo.title")),
        ["a screen is missing"] = static player => Open(player, "Gazebo"),
        ["an expected complaint stays away"] = static player => Do(() => player.Expect("thunder")),
        ["a wait has no end"] = static player => player.Until(() => Time.Frame < 0),
        ["a button is covered"] = static player => ClickAfter(player, static button => Cover(button.SceneObject.Parent!)),
        ["a button is inactive"] = static player => ClickAfter(player, static button => button.Interactable = false),
    };

    [Fact]
    public void A_player_drags_the_farm_closes_a_card_skips_an_hour_and_sees_shadows()
    {
        // The setup is kept in a variable because the script needs its date again to work out the
        // expected clock.
        var setup = new PlaySetup { IsInAlbum = false };
        Player.Play(Script, setup);

        IEnumerator Script(Player player)
        {
            var camera = player.Services.GameWorldReferenceService.GameCamera!;
            var start = camera.BuildModeCursor;
            yield return player.Drag(new Vector2(700, 300), new Vector2(600, 300));
            Assert.True(Vector3.Distance(start, camera.BuildModeCursor) > 1);

            // The complaint must be announced before the screen is opened. Without this line the
            // play fails, as the case "a screen is missing" shows.
            player.Expect("Gazebo");
            yield return Open(player, "Gazebo");
            Assert.Null(camera.Camera.Shadows);
            yield return player.Picture("card");
            yield return player.Click<MissingScreen>("_closeButton");
            yield return player.UntilClosed<MissingScreen>();

            yield return player.Skip(TimeSpan.FromHours(1));
            // Skipping moves SinceStart and UtcNow but not Time.Now. If Time.Now is 12 after the
            // skip, SinceStart has to be 3612, and UtcNow the date of the setup plus 3612 seconds.
            Assert.Equal(3600 + Time.Now, Time.SinceStart, 0.001);
            Assert.Equal(setup.Date.AddSeconds(3600 + Time.Now), Time.UtcNow, TimeSpan.FromMilliseconds(1));

            yield return player.Picture("farm");
            // Nothing else changes between the two pictures, so a difference in brightness can be
            // put down to the shadows.
            camera.Camera.ShowsShadows = false;
            yield return player.Picture("farm-without-shadows");
            // At least 0.5 % of the pixels must be darker, or no shadows were drawn. More than 30
            // % would mean that the picture as a whole got darker.
            Assert.InRange(ShareOfDarkerPixels("farm", than: "farm-without-shadows"), 0.005, 0.3);
        }
    }

    /// <summary>
    /// Each message is only a part of the whole text. The row for the endless wait repeats the
    /// source text of the condition in the table, so whoever rewrites that lambda has to change
    /// this row too.
    /// </summary>
    [Theory]
    [InlineData("a component throws", "The wheel came off")]
    [InlineData("an error is logged", "The barn is on fire")]
    [InlineData("a text is missing", "no text \"ui.gazebo.title\"")]
    [InlineData("a screen is missing", "no screen \"Gazebo\"")]
    [InlineData("an expected complaint stays away", "\"thunder\" never came")]
    [InlineData("a wait has no end", "Time.Frame < 0. Open screens: ")]
    [InlineData("a button is covered", "/Blanket")]
    [InlineData("a button is inactive", "it is inactive")]
    public void A_play_fails_when(string mistake, string message) =>
        Assert.Contains(message, Assert.Throws<PlayFailedException>(() => Player.Play(Mistakes[mistake])).Message);

    [Fact]
    public void Values_files_and_the_date_survive_a_restart()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var before = player.Services;
            var left = Time.UtcNow;
            before.LocalPersistenceService.Initialize("");
            before.LocalPersistenceService.SetInt("visits", 7);
            before.FilePersistenceService.Save("diary.txt", "sunny");
            // This culture writes its minus as U+2212. The check after the restart expects the
            // plain hyphen in -17, so it fails if this culture still shapes the text of an id.
            CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NegativeSign = "−" } };

            yield return player.Restart(away: TimeSpan.FromDays(2));
            Assert.Equal("EntityId: -17", $"{new EntityId(-17)}");
            Assert.NotSame(before, player.Services);
            player.Services.LocalPersistenceService.Initialize("");
            Assert.Equal(7, player.Services.LocalPersistenceService.GetInt("visits", 0));
            Assert.Equal("sunny", player.Services.FilePersistenceService.Read("diary.txt"));
            // The game's clock also runs during the steps of the script, so the two days are only
            // met within 30 seconds.
            Assert.Equal(left.AddDays(2), Time.UtcNow, TimeSpan.FromSeconds(30));
        }
    }

    [Fact]
    public void Game_time_stands_still_while_another_thread_works()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // The work takes 200 ms of real time, far longer than one frame. It can only be
            // complete after a single yield if the game waits for the other thread before it goes
            // on.
            var work = BackgroundWork.Run(static () => Task.Delay(200).Wait(Timeout.Infinite));
            yield return null;
            Assert.True(work.IsCompleted);
        }
    }

    /// <summary>
    /// The action runs when the play takes the first step, not when Do is called, so its exception
    /// arises inside the play. The yield afterwards gives the game a frame, which a component needs
    /// before its Update can throw.
    /// </summary>
    private static IEnumerator Do(Action action)
    {
        action();
        yield return null;
    }

    private static IEnumerator Open(Player player, string screen)
    {
        var view = UiViewTypes.Get(screen);
        player.Services.UiServiceWrapper.OpenUi(view);
        yield return player.Until(() => player.Services.UiServiceWrapper.IsUiCurrentlyOpen(view));
    }

    /// <summary>
    /// Announces the missing screen first, so that the play gets as far as the click. The change is
    /// made once the card is open, and the click that follows is what has to fail.
    /// </summary>
    private static IEnumerator ClickAfter(Player player, Action<Button> change)
    {
        player.Expect("Gazebo");
        yield return Open(player, "Gazebo");
        var button = player.Screen<MissingScreen>().SceneObject.GetInChildren<Button>()!;
        change(button);
        yield return player.Click(button);
    }

    /// <summary>
    /// The blanket becomes a sibling of the card and is stretched over their common parent, so that
    /// it lies over the button without being part of the card.
    /// </summary>
    private static void Cover(SceneObject card)
    {
        var place = new Rectangle();
        new SceneObject("Blanket", card.Parent, place).Add<TouchArea>();
        place.Stretch();
    }

    /// <summary>
    /// Compares pixels at the same position and counts those that are darker by more than 0.15.
    /// With 0.40 against 0.60 a pixel counts as 1, with 0.50 against 0.60 as 0, and the average of
    /// these is the share.
    /// </summary>
    private static double ShareOfDarkerPixels(string picture, string than) =>
        Brightness(picture).Zip(Brightness(than)).Average(static pair => pair.Second - pair.First > 0.15 ? 1 : 0);

    /// <summary>
    /// The weights add up to 1, so the result lies between 0 and 1. A pixel of 200, 100, 50 gives
    /// (40 + 70 + 5) / 255, about 0.45. The script must have taken the picture before, because it
    /// is read from its file.
    /// </summary>
    private static double[] Brightness(string picture)
    {
        using var bitmap = SKBitmap.Decode(Player.PathOfPicture(picture));
        return [.. bitmap.Pixels.Select(static pixel => (0.2 * pixel.Red + 0.7 * pixel.Green + 0.1 * pixel.Blue) / 255)];
    }

    private sealed class Faulty : Component, IUpdate
    {
        public void Update() => throw new InvalidOperationException("The wheel came off");
    }
}
