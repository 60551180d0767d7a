/*
 * Draws the canvas into a bitmap surface in memory and checks single pixels, besides the limit for
 * picture files and the memory used per frame. Tests build elements with the helpers of
 * CanvasStage, call DrawFrame and read colours with PixelAt, which counts from the lower left like
 * the layout does. An empty colour means that nothing was drawn there in the last frame, because
 * DrawFrame clears the surface first.
 */
using SkiaSharp;

namespace Pallmere.Engine.Tests.Canvas;

public sealed class DrawingTests : CanvasStage
{
    private static readonly PanelStyle Red = new() { Fill = Color.FromRgb(0xff0000) };

    /// <summary>
    /// As large as the window of CanvasStage, so one unit of layout is one pixel here.
    /// </summary>
    private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(1000, 500));

    /// <summary>
    /// The two sides lie just within and just beyond the limit of 4096 pixels.
    /// </summary>
    [Theory, InlineData(4096, true), InlineData(4097, false)]
    public void A_picture_file_that_would_fill_the_memory_is_refused(int side, bool isTaken)
    {
        // One byte per pixel keeps the test's own bitmap at about 16 MB.
        using var bitmap = new SKBitmap(side, side, SKColorType.Gray8, SKAlphaType.Opaque);
        var file = bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        // Record.Exception returns null when nothing is thrown, and null is not an
        // InvalidDataException, so a loaded picture counts as taken.
        Assert.Equal(isTaken, Record.Exception(() => Sprite.FromImageFile("Picture", file).Dispose()) is not InvalidDataException);
    }

    [Fact]
    public void An_unchanged_screen_allocates_nothing()
    {
        for (var i = 0; i < 20; i++)
        {
            var card = Add("Card", i * 50, 0, 45, 100);
            card.Add(new Panel { Style = Red });
            card.Add<Button>();
            Stretch(card, new Label { Text = "1h 24m" });
        }

        // Puts the pointer on the first card, which spans 0 to 45, so that the measured frames
        // include a hovered button.
        Send(new InputEvent { Kind = InputKind.PointerMove, Position = new Vector2(20, 20) });
        // These frames let caches fill and code compile before the count starts. Without them the
        // first-time allocations would be measured too.
        for (var i = 0; i < 100; i++)
            DrawFrame();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            DrawFrame();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void The_text_after_an_icon_is_drawn()
    {
        var label = Add("Label", 0, 0, 600, 200).Add(new Label { HasTags = true, Text = "<icon=none>MM", Style = new TextStyle { Size = 100 } });
        DrawFrame();

        // Turns the left edge of letter 1 into a distance from the label's own edge. The label
        // starts at x 0, so this is also the column on the surface.
        var start = (int)(label.LetterRect(1).X - label.Rectangle.Rect.X);
        Assert.Contains(Enumerable.Range(start, 100), x => PixelAt(x, 100) != SKColors.Empty);
    }

    [Fact]
    public void Elements_lie_where_they_belong_in_the_order_of_the_tree()
    {
        Add("Back", 100, 100, 200, 100).Add(new Panel { Style = Red });
        var front = Add("Front", 200, 100, 200, 100);
        front.Add(new Panel { Style = new PanelStyle { Fill = Color.FromRgb(0x0000ff) } });
        front.Add(new CanvasGroup { Alpha = 0.5f });
        DrawFrame();

        Assert.Equal(new SKColor(255, 0, 0), PixelAt(150, 150));
        // Blue at half opacity over red leaves about half of each, 127 and 128 after rounding.
        Assert.Equal(new SKColor(127, 0, 128), PixelAt(250, 150));
        // The panels reach from y 100 to 200, so 90 and 210 lie just below and just above them.
        Assert.Equal(SKColors.Empty, PixelAt(150, 90));
        Assert.Equal(SKColors.Empty, PixelAt(150, 210));
    }

    [Fact]
    public void A_clip_area_hides_what_its_children_show_outside()
    {
        var window = Add("Window", 100, 100, 100, 100);
        window.Add<ClipArea>();
        // Relative to the window this starts at -50, so it covers 50 to 550 on the canvas, and
        // only 100 to 200 may show.
        Add("Large", -50, -50, 500, 500, window).Add(new Panel { Style = Red });
        // A sibling of the window, drawn after it, shows that clipping ends with the window's
        // children.
        Add("Beside", 300, 100, 100, 100).Add(new Panel { Style = Red });
        DrawFrame();

        Assert.Equal([SKColors.Red, SKColors.Empty, SKColors.Red], new[] { PixelAt(110, 110), PixelAt(210, 110), PixelAt(310, 110) });
    }

    /// <summary>
    /// The sign shows only when the root canvas is a backdrop and the sign stands in front of the
    /// camera; the other cases break one condition each and leave the black cover.
    /// </summary>
    [Theory]
    [InlineData(true, 10, true)]
    [InlineData(false, 10, false)]
    [InlineData(true, -10, false)]
    public void A_canvas_in_the_world_shows_over_a_backdrop_alone_and_only_before_the_camera(bool isBackdrop, float depth, bool isSeen)
    {
        Add("Cover", 0, 0, 1000, 500).Add(new Panel { Style = new PanelStyle { Fill = Color.Black } });
        Root.Get<UiCanvas>()!.IsBackdrop = isBackdrop;
        var sign = new SceneObject("Sign", transform: new Rectangle());
        sign.Add(new UiCanvas { RenderMode = RenderMode.WorldSpace, Camera = new SceneObject("Eye").Add<Camera>() });
        sign.Transform.LocalPosition = new(0, 0, depth);
        // Shrinks the 200 x 100 sign to 2 x 1 units in the world, seen from a distance of 10.
        sign.Transform.LocalScale = new(0.01f);
        ((Rectangle)sign.Transform).SetSize(new Vector2(200, 100));
        sign.Add(new Panel { Style = Red });
        DrawFrame();

        Assert.Equal(isSeen ? SKColors.Red : SKColors.Black, PixelAt(500, 250));
    }

    [Fact]
    public void A_nested_canvas_can_lift_its_branch_above_everything()
    {
        var lifted = Add("Lifted", 100, 100, 100, 100);
        lifted.Add(new Panel { Style = Red });
        // Comes later in the tree and would hide the lifted panel without the nested canvas.
        Add("Cover", 0, 0, 500, 500).Add(new Panel { Style = new PanelStyle { Fill = Color.Black } });
        lifted.Add(new UiCanvas { OverridesSorting = true, SortingOrder = 1 });
        DrawFrame();

        Assert.Equal(SKColors.Red, PixelAt(150, 150));
        // Hit testing must follow the same order as drawing, or a click would reach the cover
        // instead of what is seen.
        Assert.Equal("Lifted", HitTest.Find(new Vector2(150, 150))!.Name);
    }

    private void DrawFrame()
    {
        // Input and the frame come before drawing, so the picture shows their results.
        PointerModule.Run();
        PassFrame();
        _surface.Canvas.Clear();
        CanvasFrame.Draw(_surface.Canvas, 500);
    }

    /// <summary>Returns the colour of a pixel, counted from the lower left corner.</summary>
    private SKColor PixelAt(int x, int y) => _surface.PeekPixels().GetPixelColor(x, 499 - y);
}
