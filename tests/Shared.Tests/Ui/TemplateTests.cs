/*
 * Checks the XML templates that build scene objects: what Check reports, and what Instantiate
 * creates. Add registers a text under a fresh name; Make also demands that it has no mistakes and
 * then builds it. The private components at the end receive elements through [UiRef] fields and
 * plain values through attributes. Fonts, styles and component types are static and are set up
 * once, before the first test.
 */
using Pallmere.Shared.Ui.Styles;
using Pallmere.Shared.Ui.Templates;

namespace Pallmere.Shared.Tests.Ui;

public sealed class TemplateTests
{
    /// <summary>
    /// Gives each registered template its own name, as the registry is shared by all the tests.
    /// </summary>
    private static int _count;

    static TemplateTests()
    {
        Fonts.Default = new Font("Nunito", File.ReadAllBytes("Nunito-Bold.ttf"));
        var styles = new StyleSheet();
        styles.Texts["body"] = styles.Texts["button"] = new TextStyle();
        styles.Panels["card"] = styles.Panels["scroll.thumb"] = new PanelStyle();
        styles.Controls["green"] = new ControlStyle { Face = new PanelStyle() };
        StyleSheet.Current = styles;
        // Lets templates name the private components below, such as component="Barn".
        ComponentTypes.Add(typeof(TemplateTests).Assembly);
    }

    /// <summary>
    /// Positions are line and column, counted from 1. A mistake in an element points at its name,
    /// just after the bracket, and one in an attribute at the attribute: in &lt;Column gapp="4"
    /// /&gt; that is column 9. Some expected texts end in a space, because a raw string cannot end
    /// in a quote right before its delimiter; the test trims it.
    /// </summary>
    public static TheoryData<string, string> Mistakes => new()
    {
        { """<Colum />""", """(1,2): there is no element "Colum"; did you mean "Column"?""" },
        { """<Column gapp="4" />""", """(1,9): a Column has no "gapp"; did you mean "gap"?""" },
        { """<Column gap="wide" />""", """(1,9): "wide" is not a number""" },
        { """<Column style="crad" />""", """(1,9): there is no panel style "crad"; did you mean "card"?""" },
        { """<Icon icon="cow" />""", """(1,7): there is no icon "cow" """ },
        { """<Label text="ui.nothing" />""", """(1,8): there is no text "ui.nothing" """ },
        { """<Label id="Name" />""", """(1,8): "Name" stands in no component""" },
        { """<Box component="Barnn" />""", """(1,6): there is no component "Barnn"; did you mean "Barn"?""" },
        { """<Box component="Barn" />""", """(1,2): Barn.Name needs an element: a Label with id="Name" """ },
        { """<Box component="Barn"><Icon id="Name" /></Box>""", """(1,29): Barn.Name wants a Label, which this element is not""" },
        { """<Box component="Barn"><Label id="Name" /><Label id="Name" /></Box>""", """(1,49): Barn.Name is bound twice""" },
        { """<Box component="Barn"><Label id="Name Nam" /></Box>""", """(1,30): Barn has no [UiRef] field "Nam"; did you mean "Name"?""" },
        { """<Box component="Barn"><Label id="Name" /><Label id="Rows" /></Box>""", """(1,49): Barn.Rows takes several: write "Rows[]" """ },
        { """<Box component="Shy"/>""", """(1,2): Shy waits for an animation event "Ready" that nothing here raises""" },
        { """<Use template="Nowhere" />""", """(1,2): there is no template "Nowhere" """ },
        { """<Box><Animator><State name="On" scale="big" /></Animator></Box>""", """(1,33): "big" is not a number""" },
        { """<Box><Animator><State><Part of="Hand" x="3" /></State></Animator></Box>""", """(1,2): there is no "Hand" to animate here""" },
        { """<Box component="Barn"><Label id="Name" /><Template id="Hen"><Labl /></Template></Box>""", """(1,62): there is no element "Labl"; did you mean "Label"?""" },
        { """<Box>""", """(1,6): Unexpected end of file has occurred. The following elements are not closed: Box. Line 1, position 6.""" },
    };

    /// <summary>
    /// Single also demands that one mistake causes no follow-up errors. The prefix is the path that
    /// Add registers.
    /// </summary>
    [Theory]
    [MemberData(nameof(Mistakes))]
    public void A_mistake_is_told_with_its_place_and_a_way_out(string template, string error) =>
        Assert.Equal("Test.xml" + error.TrimEnd(), Assert.Single(Add(template).Check()).ToString());

    [Fact]
    public void All_mistakes_of_a_template_are_told_together()
    {
        var errors = Add("""
            <Column gap="x">
              <Labell />
              <Box component="Barn">
                <Label id="Nam" />
              </Box>
            </Column>
            """).Check();
        Assert.Equal([1, 2, 4, 3], errors.Select(error => error.Line));
    }

    [Fact]
    public void Elements_fill_the_fields_of_the_nearest_component()
    {
        var barn = Make("""
            <Column component="Barn" Size="3" _isOpen="true">
              <Label id="Name Rows[]" />
              <Row component="Barn"><Label id="Name" /></Row>
              <Label id="Rows[]" />
              <Column id="Roof" />
              <Template id="Hen"><Label /></Template>
            </Column>
            """).Get<Barn>()!;

        // One label fills both Name and Rows through its two ids. The label in the inner Row
        // belongs to that Row's own Barn, so the outer Rows gets just the first and third child.
        Assert.Equal([barn.Name, barn.SceneObject.Children[2].Get<Label>()!], barn.Rows);
        Assert.Equal((3, true), (barn.Size, barn.IsOpen));
        Assert.Same(barn.SceneObject.Children[3], barn.Roof);
        // The Hen template fills a field but is no child, which leaves label, row, label and
        // column.
        Assert.Equal(4, barn.SceneObject.Children.Count);
        Assert.NotNull(barn.Hen.Instantiate().Get<Label>());
    }

    [Fact]
    public void A_used_template_takes_parameters_children_and_a_place_in_the_users_fields()
    {
        // The parameter space has the default 4, word has none, and Slot marks where the user's
        // children go.
        var frame = Add("""<Column params="space=4 word" gap="{space}"><Label text="{word}" /><Slot /></Column>""").Name;
        // Must be set before Make, whose check reports text keys that are not known.
        UiTemplates.HasText = static key => key is "ui.hay";
        var barn = Make($"""
            <Box component="Barn">
              <Use template="{frame}" id="Roof" space="12" word="ui.hay" width="300"><Label id="Name" /></Use>
            </Box>
            """).Get<Barn>()!;

        // The given 12 wins over the default 4. The id and width written on Use go to the root of
        // the used template.
        Assert.Equal(12, barn.Roof!.Get<LinearLayout>()!.Gap);
        Assert.Equal(300, ((Rectangle)barn.Roof!.Transform).Rect.Width);
        // The label passed into the slot follows the template's own one, yet its id still binds to
        // the Barn outside.
        Assert.Equal([barn.Roof.Children[0].Get<Label>()!, barn.Name], barn.Roof.Children.Select(child => child.Get<Label>()));
        Assert.Equal("ui.hay", barn.Roof.Children[0].Get<LocalizedMeshText>()!.Key);
    }

    [Fact]
    public void Ids_reach_the_user_through_parameters_and_past_components_that_do_not_know_them()
    {
        // An id left out binds nothing, and the Box exists only when nail is given.
        var sign = Add("""<Row params="nameId nail"><Label id="{nameId}" /><Box when="{nail}" /></Row>""").Name;
        var barn = Make($"""
            <Box component="Barn">
              <Use template="{sign}" nameId="Name" />
              <Use template="{sign}" nail="true" component="Wall" Planks="4" />
              <Box component="Wall" id="Roof"><Label id="Rows[]" /></Box>
            </Box>
            """).Get<Barn>()!;
        // Copied before the counts are checked, so the copy is the fourth child.
        var copy = barn.Roof!.Get<Wall>()!.Instantiate(barn.SceneObject);

        // The first sign has only its label, the second also the box for nail="true"; the Wall and
        // its copy have one label each.
        Assert.Equal([1, 2, 1, 1], barn.SceneObject.Children.Select(child => child.Children.Count));
        Assert.Same(barn.SceneObject.Children[0], barn.Name.SceneObject.Parent);
        Assert.Equal(4, barn.SceneObject.Children[1].Get<Wall>()!.Planks);
        // Wall has no field Rows, so the id passes on to the Barn around it. The copy adds nothing
        // to Rows.
        Assert.Same(barn.Roof, Assert.Single(barn.Rows).SceneObject.Parent);
        Assert.NotSame(barn.Roof, copy.SceneObject);
    }

    [Fact]
    public void An_animator_moves_its_element_through_the_states_of_the_template()
    {
        var box = Make("""
            <Box component="Shy" width="10" height="10">
              <Animator id="Moves">
                <State name="Shown" if="IsVisible" time="0.5" ease="Linear" event="Ready" />
                <State name="Hidden" y="-40" alpha="0"><Part of="Mark" turn="90" /></State>
                <State name="Shake" on="Shake" x="0:0 0.5:20 1:0" time="2" />
              </Animator>
              <Label id="Mark" />
            </Box>
            """);
        var animator = box.Get<Shy>()!.Moves;
        var place = (Rectangle)box.Transform;
        // IsVisible starts out false, so the Hidden state applies from the beginning, including
        // the turned Mark. The angle is rounded because it is read back from a rotation.
        Assert.Equal((-40, 0, 90), (place.Nudge.Y, box.Get<CanvasGroup>()!.Alpha, MathF.Round(box.Children[0].Transform.LocalEulerAngles.Z)));

        animator.SetBool("IsVisible", true);
        // Half of the 0.5 s linear move: y from -40 to -20, alpha from 0 to 0.5.
        animator.Advance(0.25f);
        Assert.Equal((-20, 0.5f), (place.Nudge.Y, box.Get<CanvasGroup>()!.Alpha));
        animator.SetTrigger("Shake");
        // Key times are fractions of the state's length: 1 s of 2 s is 0.5, where x is 20.
        animator.Advance(1);
        Assert.Equal(20, place.Nudge.X);
    }

    /// <summary>
    /// The automatic height follows the content, 300 and then 500, until the 800 of the room limits
    /// it. At 2000 the window stops at 800 while the list keeps its full height and scrolls.
    /// </summary>
    [Fact]
    public void A_window_is_as_tall_as_its_list_until_there_is_no_more_room()
    {
        var room = Make("""
            <Box width="500" height="800">
              <Row anchor="fill"><Column width="400"><Scroll height="auto" width="fill"><Box height="300" /></Scroll></Column></Row>
            </Box>
            """);
        var window = room.Children[0].Children[0];
        var list = window.Children[0].Get<ScrollView>()!.Content.SceneObject;
        Assert.Equal(300, ((Rectangle)window.Transform).Size.Y);

        list.Children[0].Get<LayoutItem>()!.Height = 500;
        // A changed height takes effect only when the next frame lays things out.
        Frame.Step();
        Assert.Equal(500, ((Rectangle)window.Transform).Size.Y);

        list.Children[0].Get<LayoutItem>()!.Height = 2000;
        Frame.Step();
        Assert.Equal((800, 2000), (((Rectangle)window.Transform).Size.Y, ((Rectangle)list.Transform).Size.Y));
    }

    /// <summary>
    /// Does not check the template, so tests can register faulty ones and inspect the errors
    /// themselves.
    /// </summary>
    private static UiTemplate Add(string template)
    {
        var name = $"Test{_count++}";
        UiTemplates.Add(name, "Test.xml", () => template);
        return UiTemplates.Find(name)!;
    }

    /// <summary>
    /// Fails the test on any reported mistake before building, so a typing error in a test template
    /// shows up as such.
    /// </summary>
    private static SceneObject Make(string template)
    {
        var added = Add(template);
        Assert.Empty(added.Check());
        return added.Template.Instantiate();
    }

#pragma warning disable CS0649 // Templates fill the fields.
    /// <summary>
    /// Name is required, so a Barn without it is a mistake; the other references may be missing.
    /// Size and the private _isOpen carry no [UiRef] and are set by attributes of the same name.
    /// </summary>
    private sealed class Barn : Component
    {
        [UiRef] public Label Name = null!;
        [UiRef(Optional = true)] public Label[] Rows = [];
        [UiRef(Optional = true)] public SceneObject? Roof;
        [UiRef(Optional = true)] public Template Hen = null!;
        public int Size;
        private bool _isOpen;

        public bool IsOpen => _isOpen;
    }

    /// <summary>
    /// Has no [UiRef] fields, so ids inside it are looked up in the component around it.
    /// </summary>
    private sealed class Wall : Component
    {
        public int Planks;
    }
#pragma warning restore CS0649

    /// <summary>
    /// A template using Shy must have an animator state with event="Ready". Both references are
    /// optional, so an empty Shy reports just the missing event.
    /// </summary>
    [NeedsAnimationEvent("Ready")]
    private sealed class Shy : Component
    {
        [UiRef(Optional = true)] public Animator Moves = null!;
        [UiRef(Optional = true)] public Label Mark = null!;
    }
}
