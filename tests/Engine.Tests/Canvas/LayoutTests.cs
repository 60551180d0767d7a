namespace Pallmere.Engine.Tests.Canvas;

public class LayoutTests : CanvasStage
{
    [Fact]
    public void What_a_row_has_left_goes_to_those_that_grow()
    {
        var row = Add("Row", 0, 0, 500, 100);
        row.Add(new LinearLayout { Gap = 10, Padding = new Insets(20, 0, 20, 0), Across = Alignment.Stretch });
        var picture = Item(row, new LayoutItem { Width = 100 });
        var first = Item(row, new LayoutItem { Width = 40, GrowWidth = 1 });
        var second = Item(row, new LayoutItem { Width = 40, GrowWidth = 3 });

        LayoutQueue.RebuildNow((Rectangle)row.Transform);

        Assert.Equal([100, 85, 255], Widths(picture, first, second));
        Assert.Equal([20, 130, 225], new[] { picture, first, second }.Select(item => item.OffsetMin.X));
        Assert.Equal(100, picture.Size.Y);
    }

    [Fact]
    public void A_card_is_as_high_as_its_wrapped_text_and_its_button()
    {
        var card = Add("Card", 0, 0, 400, 0);
        card.Add(new LinearLayout { Direction = Axis.Vertical, Gap = 10, Padding = new Insets(20), Across = Alignment.Stretch });
        card.Add(new FitToContent { Height = true });
        var text = new SceneObject("Text", card, new Rectangle()).Add(new Label
        {
            Wraps = true, Style = new TextStyle { Size = 40, LineHeight = 1 }, Text = "This text needs more than one line",
        });
        Item(card, new LayoutItem { Height = 100 });
        PassFrame();
        var lines = text.Rectangle.Size.Y / 40;
        Assert.InRange(lines, 2, 3);
        Assert.Equal(lines * 40 + 150, ((Rectangle)card.Transform).Size.Y);

        text.Text = "Short";
        PassFrame();
        Assert.Equal(190, ((Rectangle)card.Transform).Size.Y);
    }

    [Fact]
    public void Children_that_are_switched_off_leave_no_gap()
    {
        var row = Add("Row", 0, 0, 500, 100);
        row.Add(new LinearLayout { Gap = 10 });
        var first = Item(row, new LayoutItem { Width = 100 });
        var second = Item(row, new LayoutItem { Width = 100 });
        PassFrame();
        Assert.Equal(110, second.OffsetMin.X);

        first.SceneObject.ActiveSelf = false;
        PassFrame();
        Assert.Equal(0, second.OffsetMin.X);
    }

    [Fact]
    public void A_grid_breaks_into_rows_as_its_width_allows()
    {
        var grid = Add("Grid", 0, 0, 330, 0);
        grid.Add(new GridLayout { Cell = new Vector2(100, 50), Gap = new Vector2(10) });
        grid.Add(new FitToContent { Height = true });
        for (var i = 0; i < 7; i++)
            Item(grid, new LayoutItem());
        PassFrame();

        Assert.Equal(170, ((Rectangle)grid.Transform).Size.Y);
        Assert.Equal(new Vector2(0, 0), ((Rectangle)grid.Children[6].Transform).OffsetMin + new Vector2(0, 170));
    }

    [Theory]
    [InlineData(320, 7, 100)]
    [InlineData(540, 7, 127.5f)]
    [InlineData(540, 2, 173.3f)]
    public void Columns_that_share_the_width_become_more_before_they_grow_too_wide(float width, int items, float each)
    {
        var grid = Add("Grid", 0, 0, width, 0);
        grid.Add(new GridLayout { Columns = 3, Widest = 150, Cell = new Vector2(0, 50), Gap = new Vector2(10) });
        var first = Item(grid, new LayoutItem());
        for (var i = 1; i < items; i++)
            Item(grid, new LayoutItem());
        PassFrame();
        Assert.Equal(each, first.Size.X, 0.1f);
    }

    [Theory]
    [InlineData(1000, 0.75f, 85)]
    [InlineData(3000, 1, 170)]
    public void A_grid_shrinks_its_cells_where_a_canvas_that_isnt_wide_has_no_room_for_enough_of_them(
        float canvas, float scale, float height)
    {
        Window.Size = new Vector2(canvas, 500);
        PassFrame();
        var grid = Add("Grid", 0, 0, 330, 0);
        grid.Add(new GridLayout { Cell = new Vector2(100, 50), Gap = new Vector2(10), UprightColumns = 4 });
        grid.Add(new FitToContent { Height = true });
        var items = Enumerable.Range(0, 7).Select(_ => Item(grid, new LayoutItem())).ToList();
        PassFrame();

        Assert.Equal(height, ((Rectangle)grid.Transform).Size.Y);
        Assert.All(items, item => Assert.Equal((100, scale), (item.Size.X, item.LocalScale.X)));
        Assert.Equal(50 * scale, items[0].LocalPosition.X, 0.1f);
    }

    [Theory]
    [InlineData(900, 1100, Axis.Horizontal)]
    [InlineData(0, 1000, Axis.Vertical)]
    [InlineData(1001, 2000, Axis.Vertical)]
    public void A_split_is_a_row_between_two_widths_of_the_canvas(float from, float to, Axis direction)
    {
        var split = Add("Split", 0, 0, 500, 100);
        split.Add(new Split { From = from, To = to });
        var layout = split.Add(new LinearLayout());
        PassFrame();
        Assert.Equal(direction, layout.Direction);
    }

    private static Rectangle Item(SceneObject parent, LayoutItem item) =>
        (Rectangle)new SceneObject("Item", parent, new Rectangle()).Add(item).Transform;

    private static IEnumerable<float> Widths(params Rectangle[] items) => items.Select(item => item.Size.X);
}
