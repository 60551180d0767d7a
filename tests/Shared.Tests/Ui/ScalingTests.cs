/*
 * Checks two ways of fitting the interface to a screen: anchors that keep a container inside the
 * safe area, and the canvas scale for a window size. Both build a small scene object, read the
 * result at once and destroy the object. ModTop and the window size are static, so a test leaves
 * its value behind unless it is reset.
 */
namespace Pallmere.Shared.Tests.Ui;

public class ScalingTests
{
    /// <summary>
    /// Anchors are fractions of a 1080 x 2400 screen. 2280 / 2400 = 0.95; reaching 20 higher gives
    /// 2300 / 2400 = 0.958333. In the last row 108 / 1080 and 240 / 2400 both give 0.1.
    /// </summary>
    public static TheoryData<Rect, int, Vector2, Vector2> SafeAreas => new()
    {
        { new Rect(0, 0, 1080, 2280), 0, Vector2.Zero, new Vector2(1, 0.95f) },
        { new Rect(0, 0, 1080, 2280), 20, Vector2.Zero, new Vector2(1, 0.958333f) },
        { new Rect(108, 240, 972, 2160), 0, new Vector2(0.1f, 0.1f), Vector2.One },
    };

    [Theory]
    [MemberData(nameof(SafeAreas))]
    public void A_container_keeps_clear_of_notches(Rect safeArea, int reachAbove, Vector2 min, Vector2 max)
    {
        var place = new Rectangle();
        var container = new SceneObject("Safe", transform: place).Add<SafeAreaContainer>();
        SafeAreaContainer.ModTop = reachAbove;
        try
        {
            container.ApplySafeArea(safeArea, 1080, 2400);
        }
        finally
        {
            SafeAreaContainer.ModTop = 0;
            container.SceneObject.DestroyNow();
        }

        Assert.True(Vector2.Distance(min, place.AnchorMin) < 1e-5f);
        Assert.True(Vector2.Distance(max, place.AnchorMax) < 1e-5f);
    }

    /// <summary>
    /// Against 1080 x 1920, a 1080 x 2400 window has ratios 1 and 1.25: Expand takes the smaller,
    /// Shrink the larger. Matching halfway between 1 and 4 gives their geometric mean 2, not the
    /// average 2.5.
    /// </summary>
    [Theory]
    [InlineData(ScreenMatchMode.Expand, 1440, 2560, 1.333333f)]
    [InlineData(ScreenMatchMode.Expand, 1080, 2400, 1)]
    [InlineData(ScreenMatchMode.Shrink, 1080, 2400, 1.25f)]
    [InlineData(ScreenMatchMode.MatchWidthOrHeight, 1080, 7680, 2)]
    public void Screens_are_scaled_to_the_shape_of_the_window(ScreenMatchMode mode, int width, int height, float scale)
    {
        CanvasPicture.Resize(width, height);
        var screen = new SceneObject("Screen", transform: new Rectangle());
        screen.Add(new ExtendedCanvasScaler
        {
            ScaleMode = ScaleMode.ScaleWithScreenSize, ScreenMatchMode = mode, MatchWidthOrHeight = 0.5f, ReferenceResolution = new Vector2(1080, 1920),
        });
        var canvas = screen.Add<UiCanvas>();
        Assert.Equal(scale, canvas.ScaleFactor, 1e-5f);
        screen.DestroyNow();
    }
}
