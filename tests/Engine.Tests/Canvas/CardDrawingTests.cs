/*
 * Runs a real game window and reads back pixels to check drawing on the graphics card. Robot.Play
 * starts GameHost with Open, which builds the scene, and steps a Script coroutine beside it. The
 * script waits some frames, then stores pixels in a local variable of the test, which judges them
 * once the window has closed. One test covers the drawing order of a whole scene, the other the
 * atlas that gathers pictures.
 */
using SkiaSharp;

namespace Pallmere.Engine.Tests.Canvas;

/// <summary>In a window, the graphics card draws many elements at once. These tests check that the result looks the same.</summary>
public sealed class CardDrawingTests : IDisposable
{
    private const int Width = 300;
    private const int Height = 100;

    private SceneObject _root = null!;

    /// <summary>
    /// Open raises this static value to 1; it is put back so that later tests do not draw with it.
    /// </summary>
    public void Dispose() => Horizon.Strength = 0;

    [Fact]
    public void Pictures_texts_and_models_cover_each_other_in_the_order_of_the_tree()
    {
        SKBitmap? picture = null;
        Assert.Equal(0, Robot.Play(() => GameHost.Run("Cards", Open, Width, Height), Script));
        // The four points lie in the dash over the first panel, in the blue panel (110 to 150), in
        // the green one (160 to 200) and in the model (210 to 290).
        using (picture)
            Assert.Equal(["black", "blue", "green", "red"], new[] { 50, 130, 180, 250 }.Select(x => Name(picture!.GetPixel(x, 50))));

        IEnumerator Script(Robot robot)
        {
            // A panel that looks the same for four frames is drawn from a stored picture.
            yield return robot.Frames(8);
            picture = Screenshot.Take();
        }
    }

    [Fact]
    public void A_picture_has_clear_edges_where_another_lay_before()
    {
        SKColor[] edges = [];
        Assert.Equal(0, Robot.Play(() => GameHost.Run("Cards", Open, Width, Height), Script));
        Assert.All(edges, edge => Assert.Equal(0, edge.Alpha));

        IEnumerator Script(Robot robot)
        {
            yield return robot.Frames(2);
            // The atlas needs the graphics context of the running window, which is why this work
            // is done inside the script.
            using var atlas = new PictureAtlas(CanvasSurface.Context);
            var isFull = false;
            // Called when the atlas is full and starts over. The loop therefore ends just after a
            // red picture has been placed in the new filling.
            atlas.BeforeNewFilling = () => isFull = true;
            SKRect area = default;
            while (!isFull)
            {
                using var picture = Plain(400, SKColors.Red);
                area = atlas.Place(picture)!.Value;
            }

            // The small picture has to land where red ones lay before. Red remains around it would
            // then show up at its edges.
            using var small = Plain(20, SKColors.Lime);
            area = atlas.Place(small)!.Value;
            using var pixels = SKBitmap.FromImage(atlas.Image);
            var x = (int)area.Left;
            var y = (int)area.Top;
            Assert.Equal(SKColors.Lime, pixels.GetPixel(x, y));
            // These are the pixels just outside the picture on its left, top, right and bottom. As
            // it is 20 wide, x + 20 is the first column beyond it.
            edges = [pixels.GetPixel(x - 1, y), pixels.GetPixel(x, y - 1), pixels.GetPixel(x + 20, y), pixels.GetPixel(x, y + 20)];
        }
    }

    private static Picture Plain(int size, SKColor color)
    {
        using var bitmap = new SKBitmap(size, size);
        bitmap.Erase(color);
        return new Picture(SKImage.FromBitmap(bitmap));
    }

    /// <summary>
    /// A channel must lead by more than 40, so a shaded tone keeps its name: (150, 20, 20) is still
    /// "red". Without a leading channel a dark pixel is "black", and the rest counts as "white".
    /// </summary>
    private static string Name(SKColor color) =>
        color.Red > color.Green + 40 ? "red" : color.Green > color.Blue + 40 ? "green" : color.Blue > color.Red + 40 ? "blue" : color.Red < 40 ? "black" : "white";

    private void Open()
    {
        Fonts.Default = new Font("Nunito", File.ReadAllBytes("Nunito-Bold.ttf"));
        Horizon.Strength = 1;
        // The root must exist before any call of Add, which hangs its elements below it.
        _root = new SceneObject("Root", transform: new Rectangle());
        _root.Add<UiCanvas>();

        // A thick dash is drawn over the first panel and below the second.
        Add(0, 100).Add(new Panel { Style = new PanelStyle { Fill = Color.White } });
        // The label reaches to x 200, under the blue and green panels. If texts were drawn after
        // all panels, its black outline would cover them.
        Add(0, 200).Add(new Label { Text = "\u2014\u2014", Style = new TextStyle { Size = 100, Outline = 60, OutlineColor = Color.Black } });
        Add(110, 40).Add(new Panel { Style = new PanelStyle { Fill = Color.FromRgb(0x0000ff) } });
        Add(160, 40).Add(new Panel { Style = new PanelStyle { Fill = Color.FromRgb(0x00ff00) } });
        AddModel();
    }

    private void AddModel()
    {
        // The white panel lies directly behind the model, so a model drawn too early would leave
        // white at x 250.
        Add(210, 80).Add(new Panel { Style = new PanelStyle { Fill = Color.White } });
        var box = new SceneObject("Box", Add(210, 80).Add(new ModelView()).SceneObject).Add(new MeshRenderer { Material = new Material() });
        // The point (40, 50) is the middle of the 80 x 100 element, which puts the box around x
        // 250 in the window.
        box.Mesh = box.Own(new MeshBuilder().Box(new Vector3(40, 50, 0), new Vector3(40), new Color(1, 0, 0)).Build());
    }

    private SceneObject Add(float x, float width)
    {
        var place = new Rectangle { AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, Pivot = Vector2.Zero };
        var subject = new SceneObject("Element", _root, place);
        place.SetOffsets(new Vector2(x, 0), new Vector2(x + width, Height));
        return subject;
    }
}
