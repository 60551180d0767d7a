/*
 * Checks which touches the controls screen passes on to the game world as PointerEvents. The
 * constructor opens the screen and writes each event down as pointer, type and x, and the tests
 * compare that story after touches, a newly opened screen or a lost focus.
 */
using Pallmere.Game.Ui.Hud;

namespace Pallmere.Game.Tests.Ui;

public sealed class PlayerControlsHudViewTests : ScreenStage
{
    private readonly List<string> _story = [];

    public PlayerControlsHudViewTests()
    {
        Open<PlayerControlsHudView>(Write("""<Screen view="PlayerControlsHudView" layer="PlayerControlLayer" touch="true" />"""));
        Hub.Subscribe<PointerEvent>(touch => _story.Add($"{touch.Data.PointerId} {touch.Type} {touch.Data.ScreenPosition.X}"));
    }

    /// <summary>
    /// Pointer 2 leaves no trace. Pointer 1 is released at 330 after a last move to 320, so a move
    /// to 330 is told before the release.
    /// </summary>
    [Fact]
    public void The_first_two_pointers_are_told_with_what_they_do()
    {
        Send(Touch(InputKind.PointerDown, 100, 100));
        Send(Touch(InputKind.PointerDown, 300, 100, 1), Touch(InputKind.PointerDown, 500, 100, 2));
        Send(Touch(InputKind.PointerMove, 320, 100, 1));
        Send(Touch(InputKind.PointerMove, 520, 100, 2));
        Send(Touch(InputKind.PointerUp, 330, 100, 1));
        Assert.Equal(["0 Down 100", "1 Down 300", "1 Move 320", "1 Move 330", "1 Up 330"], _story);
    }

    /// <summary>
    /// The release is told at the last known place, 100, and the later move to 150 is not told.
    /// </summary>
    [Fact]
    public void A_screen_that_opens_takes_the_fingers_off_the_world()
    {
        Send(Touch(InputKind.PointerDown, 100, 100));
        Open<EmptyPopup>(Write("""<Screen view="EmptyPopup" layer="Screen" />"""));
        Ticks.Tick(0.1f);
        Send(Touch(InputKind.PointerMove, 150, 100));
        Assert.Equal(["0 Down 100", "0 Up 100"], _story);
    }

    [Fact]
    public void The_world_lets_go_when_the_window_loses_its_focus()
    {
        Send(Touch(InputKind.PointerDown, 100, 100));
        Hub.Publish(new ApplicationFocusLostEvent());
        // The second event finds no pointer held, so it must not tell another release.
        Hub.Publish(new ApplicationFocusLostEvent());
        Assert.Equal(["0 Down 100", "0 Up 100"], _story);
    }
}
