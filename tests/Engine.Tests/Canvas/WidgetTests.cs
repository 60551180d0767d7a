/*
 * Drives buttons, toggles, sliders and drop-downs with simulated pointers and checks their state,
 * style and change events. Each test builds its widgets from scene objects at known window
 * positions, so the coordinates of a click decide which widget is hit. Styles are compared after
 * PassFrame, while values and events are checked straight after the pointer calls. AddToggle and
 * AddDropdown assemble the larger widgets.
 */
namespace Pallmere.Engine.Tests.Canvas;

public class WidgetTests : CanvasStage
{
    [Fact]
    public void A_button_that_comes_where_the_right_mouse_button_was_used_does_not_light_up()
    {
        Click(50, 50, PointerId.RightMouse);
        Move(500, 400);
        var face = new PanelStyle();
        var lit = new PanelStyle();
        var place = Add("Button", 0, 0, 100, 100);
        var panel = place.Add(new Panel());
        place.Add(new Button { Style = new ControlStyle { Face = face, HoveredFace = lit } });
        // The mouse moves, but still far from the button. The right button's last place, (50, 50),
        // lies inside it and must not count as hovering.
        Move(500, 410);
        PassFrame();
        Assert.Same(face, panel.Style);

        Move(50, 50);
        PassFrame();
        Assert.Same(lit, panel.Style);
    }

    [Fact]
    public void Of_a_group_one_toggle_is_on()
    {
        var group = Root.Add<ToggleGroup>();
        // ToArray fixes the three toggles; a lazy query would build new ones each time it is
        // enumerated.
        var toggles = Enumerable.Range(0, 3).Select(i => AddToggle(i * 100, group)).ToArray();
        var changes = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            // A for loop has one variable for all its rounds, so without this copy each handler
            // would report 3.
            var name = i;
            toggles[i].Changed.Add(isOn => changes.Add($"{name} {isOn}"));
        }

        Click(50, 50);
        Click(250, 50);
        // The toggle at 200 to 300 is already on. A second click neither turns it off nor reports
        // a change.
        Click(250, 50);

        Assert.Equal([false, false, true], toggles.Select(toggle => toggle.IsOn));
        // The toggle that loses its place reports before the one that takes it.
        Assert.Equal(["0 True", "0 False", "2 True"], changes);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_button_turns_grey_with_a_part_of_its_screen_but_not_with_the_whole(bool isWhole)
    {
        var part = Add("Part", 0, 0, 200, 100);
        // Both groups disable the button, but one on Root leaves it its normal face, so that a
        // whole blocked screen does not turn grey.
        var group = (isWhole ? Root : part).Add(new CanvasGroup());
        var style = new ControlStyle { Face = new PanelStyle { Radius = 1 }, DisabledFace = new PanelStyle { Radius = 2 } };
        var subject = Add("Button", 0, 0, 200, 100, part);
        var panel = subject.Add(new Panel());
        var button = subject.Add(new Button { Style = style });

        group.Interactable = false;
        PassFrame();

        Assert.False(button.IsInteractable);
        Assert.Equal(isWhole ? style.Face : style.DisabledFace, panel.Style);
    }

    [Fact]
    public void A_slider_follows_the_pointer_in_whole_steps()
    {
        var subject = Add("Slider", 100, 0, 200, 50);
        subject.Add<TouchArea>();
        var slider = subject.Add(new Slider { Minimum = 1, Maximum = 5, WholeNumbers = true });
        var values = new List<float>();
        slider.Changed.Add(values.Add);

        // The slider spans x from 100 to 300. At 205 the value is 1 + 105 / 200 * 4 = 3.1, rounded
        // to 3; at 260 it is 4.2, rounded to 4; 900 lies beyond the end and gives the maximum.
        Press(205, 20);
        Move(260, 20);
        Move(900, 20);

        Assert.Equal([3, 4, 5], values);
    }

    [Fact]
    public void A_drop_down_opens_over_everything_and_closes_on_a_choice_or_a_click_beside_it()
    {
        var dropdown = AddDropdown();
        var chosen = new List<int>();
        dropdown.Changed.Add(chosen.Add);

        Click(50, 480);
        Assert.True(dropdown.IsOpen);
        Click(900, 20);
        Assert.False(dropdown.IsOpen);

        Click(50, 480);
        // The list hangs below the button, from y = 460 down to 260, with options 80 high. The
        // second one covers 300 to 380, so this click chooses index 1. The earlier click beside
        // the list closed it without a choice.
        Click(50, 340);
        Assert.False(dropdown.IsOpen);
        Assert.Equal([1], chosen);
        Assert.Equal("Deutsch", dropdown.Caption.Text);
    }

    private Dropdown AddDropdown()
    {
        var subject = Add("Language", 0, 460, 200, 40);
        subject.Add<TouchArea>();
        var caption = Stretch(subject, new Label());
        var list = Add("Languages", 0, -200, 200, 200, subject);
        list.Add(new LinearLayout { Direction = Axis.Vertical, Across = Alignment.Stretch });
        list.ActiveSelf = false;
        // The template is a recipe: each call builds a fresh option with its own label and toggle.
        var item = new Template(() =>
        {
            var option = new SceneObject("Option", transform: new Rectangle());
            option.Add<TouchArea>();
            option.Add(new LayoutItem { Height = 80 });
            option.Add<Toggle>();
            Stretch(option, new Label());
            return option;
        });
        var dropdown = subject.Add(new Dropdown { Caption = caption, List = list, Content = list, Item = item });
        dropdown.SetOptions(["English", "Deutsch"]);
        return dropdown;
    }

    private Toggle AddToggle(float x, ToggleGroup group)
    {
        var subject = Add("Toggle", x, 0, 100, 100);
        subject.Add<TouchArea>();
        return subject.Add(new Toggle { Group = group });
    }
}
