namespace Pallmere.Engine.Tests.Canvas;

public class PointerTests : CanvasStage
{
    private readonly List<string> _story = [];

    [Fact]
    public void A_click_reaches_the_topmost_element_only()
    {
        AddButton("Behind", 0, 0, 200, 200);
        AddButton("Front", 100, 0, 200, 200);

        Click(150, 50);
        Click(50, 50);
        Click(400, 50);

        Assert.Equal(["Front", "Behind"], _story);
    }

    [Fact]
    public void A_press_that_leaves_the_button_is_no_click()
    {
        AddButton("Button", 0, 0, 100, 100);

        Press(50, 50);
        Release(400, 50);

        Assert.Empty(_story);
    }

    [Theory]
    [InlineData(false, true, "Behind")]
    [InlineData(true, false, "")]
    public void A_group_lets_pointers_through_or_stops_them(bool blocks, bool isInteractable, string clicked)
    {
        AddButton("Behind", 0, 0, 200, 200);
        AddButton("Front", 0, 0, 200, 200).SceneObject.Add(new CanvasGroup { BlocksRaycasts = blocks, Interactable = isInteractable });

        Click(50, 50);

        Assert.Equal(clicked, string.Join(",", _story));
    }

    [Fact]
    public void A_button_in_a_scroll_view_is_clickable_until_the_view_is_dragged()
    {
        var view = AddScrollView();
        var button = AddButton("Button", 0, 0, 200, 900, view.Content.SceneObject);

        Press(50, 50);
        Assert.True(button.IsPressed);
        Move(50, 55);
        Release(50, 55);
        Assert.Equal(["Button"], _story);

        Press(50, 50);
        Move(50, 150);
        Assert.False(button.IsPressed);
        Assert.Equal(100, view.Offset.Y, 0.01f);
        Release(50, 150);
        Assert.Equal(["Button"], _story);
    }

    [Fact]
    public void A_view_that_is_dragged_beyond_its_end_springs_back()
    {
        var view = AddScrollView();

        Press(50, 150);
        Move(50, 50);
        Assert.InRange(view.Offset.Y, -80, -20);
        Release(50, 50);
        for (var i = 0; i < 60; i++)
            PassFrame();

        Assert.Equal(0, view.Offset.Y, 0.6f);
    }

    [Fact]
    public void What_scrolls_out_of_the_view_can_not_be_clicked()
    {
        var view = AddScrollView();
        AddButton("Button", 0, 0, 200, 100, view.Content.SceneObject);

        Click(50, -600);
        Assert.Empty(_story);
        view.NormalizedPosition = Vector2.Zero;
        Click(50, 50);
        Assert.Equal(["Button"], _story);
    }

    [Fact]
    public void A_held_button_tells_so_once_and_is_not_clicked()
    {
        var button = AddButton("Clicked", 0, 0, 200, 200);
        button.HoldSeconds = 0.5f;
        button.Held.Add(() => _story.Add("Held"));
        Time.FixedDelta = 0.1f;

        Press(50, 50);
        for (var i = 0; i < 10; i++)
            PassFrame();
        Release(50, 50);

        Assert.Equal(["Held"], _story);
    }

    [Fact]
    public void A_double_click_does_not_ask_why_its_own_first_half_has_turned_the_button_off()
    {
        var button = AddButton("Give", 0, 0, 200, 200);
        button.Clicked.Add(() => button.Interactable = false);
        button.Refused.Add(() => _story.Add("Nothing to give"));
        Time.FixedDelta = 0.05f;

        Click(50, 50);
        Click(50, 50);
        Assert.Equal(["Give"], _story);

        for (var i = 0; i < 10; i++)
            PassFrame();
        Click(50, 50);
        Assert.Equal(["Give", "Nothing to give"], _story);
    }

    [Fact]
    public void A_drop_tells_the_element_under_the_pointer_what_was_dragged()
    {
        var dragged = Add("Seed", 0, 0, 50, 50);
        dragged.Add<TouchArea>();
        dragged.Add(new DragWitness { Story = _story });
        var target = Add("Field", 300, 0, 100, 100);
        target.Add<TouchArea>();
        target.Add(new DragWitness { Story = _story });

        Press(20, 20);
        Move(150, 20);
        Move(350, 20);
        Release(350, 20);

        Assert.Equal(["Seed begins", "Seed moves", "Seed moves", "Field receives Seed", "Seed ends"], _story);
    }

    private Button AddButton(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var subject = Add(name, x, y, width, height, parent);
        subject.Add<TouchArea>();
        var button = subject.Add<Button>();
        button.Clicked.Add(() => _story.Add(name));
        return button;
    }

    /// <summary>Adds a view of 200 x 200 pixels with content of 900 pixels.</summary>
    private ScrollView AddScrollView()
    {
        var subject = Add("View", 0, 0, 200, 200);
        subject.Add<TouchArea>();
        subject.Add<ClipArea>();
        var content = (Rectangle)Add("Content", 0, -700, 200, 900, subject).Transform;
        Time.FixedDelta = 1f / 30;
        return subject.Add(new ScrollView { Content = content });
    }

    private sealed class DragWitness : Component, IDragHandler, IDropHandler
    {
        public required List<string> Story { get; init; }

        public void OnBeginDrag(PointerData pointer) => Story.Add($"{SceneObject.Name} begins");

        public void OnDrag(PointerData pointer) => Story.Add($"{SceneObject.Name} moves");

        public void OnEndDrag(PointerData pointer) => Story.Add($"{SceneObject.Name} ends");

        public void OnDrop(PointerData pointer) => Story.Add($"{SceneObject.Name} receives {pointer.Dragged!.Name}");
    }
}
