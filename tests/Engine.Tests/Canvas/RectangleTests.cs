/*
 * Checks how anchors, pivot, window size and canvas scale decide where an element lies. The tests
 * hang elements under the inherited Root and read back corners, positions or sizes. Those that
 * resize the Window pass a frame before they look, so that the layout can follow.
 */
namespace Pallmere.Engine.Tests.Canvas;

public class RectangleTests : CanvasStage
{
    /// <summary>
    /// Root measures 1000 by 500. In the second case the right edge is at 1000 - 30 = 970, so the
    /// left one is at 870. In the last, stretched anchors add the size to the parent's: 1000 - 100
    /// = 900 wide, centred, hence left 50.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, 30, 40, 100, 50, 30, 40)]
    [InlineData(1, 1, 1, 1, -30, -40, 100, 50, 870, 410)]
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 0, 0, 100, 50, 450, 225)]
    [InlineData(0, 0, 1, 1, 0, 0, -100, -50, 50, 25)]
    public void Anchors_place_an_element_in_its_parent(
        float minX, float minY, float maxX, float maxY, float x, float y, float width, float height, float left, float bottom)
    {
        var element = new Rectangle { AnchorMin = new Vector2(minX, minY), AnchorMax = new Vector2(maxX, maxY) };
        element.Pivot = minX == maxX ? element.AnchorMin : new Vector2(0.5f);
        _ = new SceneObject("Element", Root, element);
        element.SizeDelta = new Vector2(width, height);
        element.AnchoredPosition = new Vector2(x, y);

        Span<Vector3> corners = stackalloc Vector3[4];
        element.GetWorldCorners(corners);
        Assert.Equal(new Vector3(left, bottom, 0), corners[0]);
    }

    [Fact]
    public void Elements_follow_a_window_that_changes_its_shape()
    {
        var corner = new Rectangle { AnchorMin = Vector2.One, AnchorMax = Vector2.One };
        _ = new SceneObject("Corner", Root, corner);

        Window.Size = new Vector2(300, 900);
        PassFrame();

        Assert.Equal(new Vector3(300, 900, 0), corner.Position);
    }

    [Fact]
    public void A_new_parent_may_leave_an_element_where_it_is_seen()
    {
        var element = Add("Element", 100, 100, 50, 50);
        var parent = Add("Parent", 300, 50, 200, 200);

        element.SetParent(parent);
        Assert.Equal(new Vector3(100, 100, 0), element.Transform.Position);

        // Under the parent the local position was 100 - 300 = -200 and 100 - 50 = 50. Root now
        // takes these numbers over unchanged.
        element.SetParent(Root, keepWorldPlacement: false);
        Assert.Equal(new Vector3(-200, 50, 0), element.Transform.Position);
    }

    [Fact]
    public void Shares_of_a_screen_scale_with_the_smaller_ratio()
    {
        var scaler = Root.Add(new CanvasScaler
        {
            ScaleMode = ScaleMode.ScaleWithScreenSize, ScreenMatchMode = ScreenMatchMode.Expand, ReferenceResolution = new Vector2(1080, 1920),
        });
        Window.Size = new Vector2(1280, 720);
        PassFrame();

        // The ratios are 1280 / 1080, about 1.19, and 720 / 1920 = 0.375; the smaller one counts.
        Assert.Equal(0.375f, scaler.Get<UiCanvas>()!.ScaleFactor);
        Assert.Equal(new Vector2(1280, 720) / 0.375f, ((Rectangle)Root.Transform).Size);
    }
}
