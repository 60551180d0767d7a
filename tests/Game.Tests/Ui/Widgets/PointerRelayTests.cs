/*
 * Tests small components that pass pointer events on to callbacks, a scale, an animator or a
 * button's job. Some are built from XML with Make, others are put together by hand and laid over
 * the whole window with Cover. Click and Do already pass a frame after each input, so extra calls
 * of Pass are needed just where an animation takes longer or the test acts without input.
 */
namespace Pallmere.Game.Tests;

public sealed class PointerRelayTests : WidgetStage
{
    [Fact]
    public void A_plain_box_hears_clicks_and_a_release_even_where_the_pointer_has_left_it()
    {
        var relay = Make<CustomPointerClickHandler>("<Box size='200' component='CustomPointerClickHandler ClickDetector' />");
        var story = new List<string>();
        relay.Clicked.Add(() => story.Add("clicked"));
        relay.Released.Add(() => story.Add("released"));
        relay.Get<ClickDetector>()!.OnClickAction = () => story.Add("detected");

        Click(500, 250);
        Do(InputKind.PointerDown, 500, 250);
        // The box is 200 wide and contains x 500, so 900 is outside. That adds a release but
        // neither a click nor a detection.
        Do(InputKind.PointerUp, 900, 250);

        Assert.Equal(["released", "clicked", "detected", "released"], story);
    }

    [Fact]
    public void A_wiggle_ends_at_the_natural_size_even_when_it_is_cut_short()
    {
        var wiggle = Cover(new WiggleGameObject());
        Do(InputKind.PointerDown, 500, 250);
        // The press shrinks the object to 0.9 and holds it there.
        Pass(0.2f);
        Assert.Equal(0.9f, wiggle.Transform.LocalScale.X, 0.001f);

        Do(InputKind.PointerUp, 500, 250);
        Pass();
        Assert.True(wiggle.Transform.LocalScale.X > 1);
        // Switched off in the middle of the wobble, while the scale is still above 1, the object
        // must return to exactly 1.
        wiggle.ActiveSelf = false;
        Pass();
        Assert.Equal(Vector3.One, wiggle.Transform.LocalScale);
    }

    [Fact]
    public void A_press_opens_what_its_view_closes_again()
    {
        var animator = new SceneObject().Add(new Animator
        {
            States = [new AnimatorState { Name = "Open", Conditions = [new("IsOpen", 1)] }, new AnimatorState { Name = "Shut" }],
        });
        var view = new FadeInOutAnimatorView { Animator = animator, AnimatorParameterName = "IsOpen" };
        Cover(view, new SetAnimatorParameterOnButtonPressed { Animator = animator, Parameter = "IsOpen", ValueToSet = true });

        Click(500, 250);
        Assert.Equal("Open", animator.Current?.Name);
        // Press and view share the animator and the parameter, so Close undoes what the press has
        // set. The animator changes its state in the next frame.
        view.Close();
        Pass();
        Assert.Equal("Shut", animator.Current?.Name);
    }

    [Fact]
    public void A_button_does_only_its_last_job_and_none_while_it_looks_inactive()
    {
        var button = Make<Button>("<Button width='200' />");
        var story = new List<string>();
        var picture = new Image();
        var bright = Make<Image>("<Image icon='disc' anchor='top-left' />").Sprite;
        var look = button.SceneObject.Add(
            new InactiveButtonSwitchBackground { Button = button, ButtonBackground = picture, ActiveBackground = bright });
        var view = new LocalizedButtonView { Button = button };
        view.Init(() => story.Add("old"));
        // The second Init replaces the first job; the story would otherwise hold both entries.
        view.Init(() => story.Add("new"));
        Click(500, 250);
        Assert.Same(bright, picture.Sprite);

        look.SetInteractive(false);
        Click(500, 250);

        Assert.Equal(["new"], story);
        // Just an active background was given, so the inactive look leaves the picture empty.
        Assert.Null(picture.Sprite);
    }
}
