/*
 * Checks dragging, dropping and double clicks on two draggable views beside one drop area. The
 * constructor builds the table and links the callbacks to _story, where the number before each
 * word is the view's index. Tests send pointer input by coordinates and compare the story, so
 * order matters as well as content. Carry plays a whole drag from press to release over the drop
 * area.
 */
namespace Pallmere.Game.Tests;

public sealed class DraggingTests : WidgetStage
{
    private readonly List<string> _story = [];
    private readonly List<DraggableView> _things;

    public DraggingTests()
    {
        // The icon covers the first view completely, so a press there lands on a child and must
        // still move the view around it.
        var table = Make<DraggableGroup>("""
            <Box component="DraggableGroup">
              <Box component="DropArea" anchor="right" size="200" />
              <Box component="DraggableView" anchor="bottom-left" size="100"><Icon component="TooltipSource" anchor="fill" /></Box>
              <Box component="DraggableView" anchor="top-left" size="100" MinDragDistance="2" />
            </Box>
            """);
        _things = table.SceneObject.GetAllInChildren<DraggableView>();
        foreach (var (index, thing) in _things.Index())
        {
            thing.OptionalParent = Root;
            thing.OnDragStartCallback += _ => _story.Add($"{index} starts");
            thing.OnDragStopCallback += _ => _story.Add($"{index} stops");
            thing.OnPointerDoubleClickCallback += _ => _story.Add($"{index} twice");
        }

        var area = table.SceneObject.GetInChildren<DropArea>()!;
        area.SetDraggableType<DraggableView>();
        area.OnItemDropped += thing => _story.Add($"{_things.IndexOf((DraggableView)thing)} dropped");
    }

    [Fact]
    public void A_second_finger_lifts_nothing_until_the_first_has_let_go()
    {
        Do(InputKind.PointerDown, 50, 50, 0);
        Do(InputKind.PointerMove, 300, 50, 0);
        // While finger 0 holds the first view, a whole drag by finger 1 must leave no entry. The
        // same drag succeeds below, once finger 0 is up.
        Carry(50, 450, finger: 1);
        Do(InputKind.PointerMove, 900, 250, 0);
        Do(InputKind.PointerUp, 900, 250, 0);
        Carry(50, 450, finger: 1);
        Assert.Equal(["0 starts", "0 stops", "0 dropped", "1 starts", "1 stops", "1 dropped"], _story);
        // After the drop both views are back in the corners where they began.
        Assert.Equal([new Vector3(0, 0, 0), new Vector3(0, 500, 0)], _things.Select(thing => thing.Transform.Position));
    }

    [Fact]
    public void A_drag_starts_only_after_its_least_way_and_ends_when_its_release_is_lost()
    {
        Do(InputKind.PointerDown, 50, 450);
        Do(InputKind.PointerMove, 100, 450);
        Do(InputKind.PointerMove, 200, 450);
        // The pointer has moved 150 units, far more than 2, and the start is still unreported, so
        // MinDragDistance is not measured in input coordinates. The drag already counts as active,
        // though.
        Assert.True(_things[1].IsDragActive && _story.Count == 0);
        InputQueue.Add(Touch(InputKind.PointerUp, 200, 450, PointerId.LeftMouse));
        Pass();
        // The stop arrives without a start before it, so a stop handler must not rely on one.
        Assert.Equal(["1 stops"], _story);
    }

    [Fact]
    public void Three_quick_clicks_are_one_double_click_even_on_a_disabled_thing_and_the_right_button_counts_for_nothing()
    {
        // Disabling blocks the drag that Carry attempts below, but not the double click. The third
        // click must not form a second pair with the one before it.
        _things[0].Disable(true);
        for (var i = 0; i < 3; i++)
            Click(50, 50);
        for (var i = 0; i < 2; i++)
            Click(50, 450, PointerId.RightMouse);
        Carry(50, 50, finger: 0);
        Assert.Equal(["0 twice"], _story);
    }

    private void Carry(float x, float y, int finger)
    {
        Do(InputKind.PointerDown, x, y, finger);
        Do(InputKind.PointerMove, 400, 250, finger);
        Do(InputKind.PointerMove, 900, 250, finger);
        Do(InputKind.PointerUp, 900, 250, finger);
    }
}
