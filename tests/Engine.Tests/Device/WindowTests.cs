/*
 * Checks the size and place of windows, the OpenGL version test, the wrapping of messages and what
 * happens while a window is out of sight. All but the last call plain functions with numbers or
 * texts. The last runs a real game loop, in which a Robot changes the window between frames.
 */
using SDL;

namespace Pallmere.Engine.Tests.Device;

public sealed class WindowTests
{
    /// <summary>
    /// The wanted size grows with the scale, and 64 units times the scale stay free in height. At
    /// scale 3 that leaves 2016 - 192 = 1824 of 2160, and the width shrinks alike to 3242. On an
    /// upright screen, width and height are exchanged.
    /// </summary>
    [Theory]
    [InlineData(1, 1920, 1080, 1280, 720)]
    [InlineData(1.25f, 1920, 1030, 1600, 900)]
    [InlineData(2, 3840, 2080, 2560, 1440)]
    [InlineData(3, 3840, 2016, 3242, 1824)]
    [InlineData(1, 1366, 728, 1180, 664)]
    [InlineData(1, 1080, 1890, 720, 1280)]
    [InlineData(1, 720, 1250, 667, 1186)]
    public void A_new_window_looks_as_large_on_every_screen_and_leaves_room_for_its_title(
        float scale, int roomX, int roomY, int width, int height)
    {
        var size = WindowPlace.Fit(new Vector2(1280, 720), scale, new Vector2(roomX, roomY));
        Assert.Equal((width, height), ((int)size.X, (int)size.Y));
    }

    /// <summary>
    /// Too large a window shrinks in proportion: 2154 by 1000 becomes 1920 by 891. Then it is moved
    /// inside: 1500 becomes 1920 - 900 = 1020. The largest integers must not overflow; they end as
    /// a square of 1080 - 64 = 1016.
    /// </summary>
    [Theory]
    [InlineData(100, 50, 900, 800, 100, 50, 900, 800)]
    [InlineData(-1800, 40, 900, 800, 0, 40, 900, 800)]
    [InlineData(1500, -300, 900, 800, 1020, 32, 900, 800)]
    [InlineData(0, 32, 3840, 2000, 0, 32, 1920, 1000)]
    [InlineData(0, 32, 2154, 1000, 0, 32, 1920, 891)]
    [InlineData(int.MaxValue, int.MaxValue, int.MaxValue, int.MaxValue, 904, 64, 1016, 1016)]
    public void A_window_opens_where_it_was_but_never_outside_the_screen(
        int x, int y, int width, int height, int newX, int newY, int newWidth, int newHeight)
    {
        var place = new WindowPlace(x, y, width, height, false).MoveInto(new Rect(0, 0, 1920, 1080));
        Assert.Equal(new WindowPlace(newX, newY, newWidth, newHeight, false), place);
    }

    /// <summary>
    /// Only the leading number counts; the 22.3 of the Mesa version must not make 3.1 pass.
    /// </summary>
    [Theory]
    [InlineData("1.1.0", false)]
    [InlineData("3.1 Mesa 22.3.6", false)]
    [InlineData("3.3 (Core Profile) Mesa 22.3.6", true)]
    [InlineData("4.1 Metal - 88", true)]
    [InlineData("4.6.0 NVIDIA 535.54", true)]
    public void A_driver_older_than_OpenGL_3_3_is_found_out(string version, bool isNewEnough) =>
        Assert.Equal(isNewEnough, Window.IsNewEnough(version));

    /// <summary>
    /// A line breaks at a space, which the break replaces. Ten characters still fit, existing
    /// breaks start a new count, and a word longer than the width stays whole.
    /// </summary>
    [Theory]
    [InlineData("short", "short")]
    [InlineData("one two three\nfour five", "one two\nthree\nfour five")]
    [InlineData("/a/very/long/path stays", "/a/very/long/path\nstays")]
    [InlineData("abcdefghij k", "abcdefghij\nk")]
    public void A_message_is_not_wider_than_the_screen(string text, string expected) =>
        Assert.Equal(expected, Window.Wrap(text, width: 10));

    [Fact]
    public void A_window_that_cannot_be_seen_is_in_the_background_without_pictures_and_the_screen_may_sleep()
    {
        var pictures = 0;
        Robot.Play(() => GameHost.Run("Sleep", Start, 64, 64), Script);

        void Start() => new SceneObject("Eye").Add<Camera>().Listen(CameraMoment.AfterDrawing, _ => pictures++);

        IEnumerator Script(Robot robot)
        {
            // SDL keeps the screen saver off by default, so this holds only if it was turned on
            // again.
            Assert.True(SDL3.SDL_ScreenSaverEnabled());
            foreach (var (change, isInBackground) in new (Action, bool)[]
                { (robot.Minimize, true), (robot.Restore, false), (robot.Cover, true), (robot.Uncover, false) })
            {
                // Reset before each change, so that only pictures drawn after it count. Two frames
                // are enough for at least one to appear when the window is visible.
                pictures = 0;
                change();
                yield return robot.Frames(2);
                Assert.Equal(isInBackground, GameHost.IsInBackground);
                Assert.Equal(isInBackground, pictures == 0);
            }
        }
    }
}
