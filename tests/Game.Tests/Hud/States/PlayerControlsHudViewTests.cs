/*
 * Checks what the player controls pass on from raw input to the world: touches of two pointers at
 * most, and the wheel while nothing covers the world. The constructor opens the view and writes
 * each PointerEvent into _story as pointer, type and x. The tests send input or publish events and
 * compare the whole story, so an event too many fails as well as a missing one.
 */
namespace Pallmere.Game.Tests;

public sealed class PlayerControlsHudViewTests : ScreenStage
{
    private readonly List<string> _story = [];

    public PlayerControlsHudViewTests()
    {
        Open<PlayerControlsHudView>(Write("""<Screen view="PlayerControlsHudView" layer="PlayerControlLayer" touch="true" />"""));
        Hub.Subscribe<PointerEvent>(touch => _story.Add($"{touch.Data.PointerId} {touch.Type} {touch.Data.ScreenPosition.X}"));
    }

    [Fact]
    public void The_first_two_pointers_are_told_with_what_they_do()
    {
        Send(Touch(InputKind.PointerDown, 100, 100));
        // Pointers 1 and 2 go down in the same batch while 0 is held. Pointer 2 is the third, so
        // neither its press nor its later move appears in the story.
        Send(Touch(InputKind.PointerDown, 300, 100, 1), Touch(InputKind.PointerDown, 500, 100, 2));
        Send(Touch(InputKind.PointerMove, 320, 100, 1));
        Send(Touch(InputKind.PointerMove, 520, 100, 2));
        // The finger lifts at 330 but was last seen at 320, so a move to 330 is told before the
        // release.
        Send(Touch(InputKind.PointerUp, 330, 100, 1));
        Assert.Equal(["0 Down 100", "1 Down 300", "1 Move 320", "1 Move 330", "1 Up 330"], _story);
    }

    [Fact]
    public void A_screen_that_opens_takes_the_fingers_off_the_world()
    {
        Send(Touch(InputKind.PointerDown, 100, 100));
        Open<EmptyPopup>(Write("""<Screen view="EmptyPopup" layer="Screen" />"""));
        // The release carries the last known x of 100. The move to 150 comes afterwards and must
        // go unheard, because the finger no longer belongs to the world.
        Ticks.Tick(0.1f);
        Send(Touch(InputKind.PointerMove, 150, 100));
        Assert.Equal(["0 Down 100", "0 Up 100"], _story);
    }

    /// <summary>
    /// The second turn is ignored because x = -5 lies outside the window, and the third because a
    /// card is in front. Unloading the card gives the wheel back to the world.
    /// </summary>
    [Fact]
    public void The_wheel_turns_for_the_world_unless_a_card_is_in_front()
    {
        Hub.Subscribe<MouseScrollEvent>(scroll => _story.Add($"wheel {scroll.DeltaScroll}"));
        Turn(100, 1);
        Turn(-5, 2);
        var card = Write("""<Screen view="EmptyPopup" layer="PopUp" touch="true" />""");
        Open<EmptyPopup>(card);
        Turn(100, 3);
        Screens.UnloadUi(card);
        Turn(100, 4);
        Assert.Equal(["wheel 1", "wheel 4"], _story);

        static void Turn(float x, float steps)
        {
            // Only this one wheel event may be in the queue when Update reads it, or an earlier
            // turn could be counted again.
            InputQueue.Clear();
            InputQueue.Add(new InputEvent { Kind = InputKind.Wheel, Position = new Vector2(x, 100), Wheel = new Vector2(0, steps) });
            LoadedScenes.FindAll<PlayerControlsHudView>().Single().Update();
        }
    }

    [Fact]
    public void The_world_lets_go_when_the_window_loses_its_focus()
    {
        Send(Touch(InputKind.PointerDown, 100, 100));
        Hub.Publish(new ApplicationFocusLostEvent());
        // The second loss of focus finds no pointer held and must not add another release.
        Hub.Publish(new ApplicationFocusLostEvent());
        Assert.Equal(["0 Down 100", "0 Up 100"], _story);
    }
}
