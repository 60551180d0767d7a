/*
 * Checks that a close button publishes its command once, at the end of its closing animation, and
 * drops it when the screen is closed in the meantime.
 */
namespace Pallmere.Game.Tests;

public sealed class CommandButtonTests : ScreenStage
{
    [Fact]
    public void A_close_button_waits_for_its_animation_and_forgets_the_tap_when_the_screen_closes_before()
    {
        var type = Write("""<Screen view="EmptyPopup" motion="None"><Button component="CloseUiCommandButton" /></Screen>""");
        var told = 0;
        Hub.Subscribe<UiHudStateEvents.CloseUiCommand>(_ => told++);
        var view = Open<EmptyPopup>(type);
        var button = view.SceneObject.GetInChildren<CloseUiCommandButton>()!;
        button.View = type;
        button.CloseAnimation = view.SceneObject.Add(new Fold { TickProvider = Ticks, Duration = 1, AutoStart = true });
        // Lets the animation that started by itself run out, so that the next ticks measure the
        // closing.
        Ticks.Tick(1);

        button.CloseView();
        Ticks.Tick(0.5f);
        // A second tap halfway neither restarts the second nor adds another command.
        button.CloseView();
        Assert.Equal(0, told);
        Ticks.Tick(0.5f);
        Assert.Equal(1, told);

        button.CloseView();
        Screens.CloseUi(type);
        Open<EmptyPopup>(type);
        // A full second would be enough for the forgotten tap to publish its command.
        Ticks.Tick(1);
        Assert.Equal(1, told);
    }

    private sealed class Fold : SimpleUiAnimationBase;
}
