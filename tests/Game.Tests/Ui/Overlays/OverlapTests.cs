/*
 * Checks how far overlapping bubbles on the world overlay are pushed apart. It calls the static
 * method on two hand-made bubbles and reads the shift of their contents.
 */
namespace Pallmere.Game.Tests;

public sealed class OverlapTests
{
    /// <summary>
    /// The radii add up to 70, so at a distance of 50 the overlap is 20 and each side gives way by
    /// 10. A pinned bubble leaves the whole 20 to the other. At distance 0 there is no direction to
    /// push in, and both stay.
    /// </summary>
    [Theory]
    [InlineData(50, false, false, -10, 10)]
    [InlineData(50, true, false, 0, 20)]
    [InlineData(50, true, true, 0, 0)]
    [InlineData(80, false, false, 0, 0)]
    [InlineData(0, false, false, 0, 0)]
    public void Bubbles_that_overlap_are_pushed_apart(
        float distance, bool isLeftPinned, bool isRightPinned, float leftPush, float rightPush)
    {
        var left = Bubble(0, 40, isLeftPinned);
        var right = Bubble(distance, 30, isRightPinned);
        GameWorldOverlayView.FixOverlayOverlapping([left, right]);
        Assert.Equal((leftPush, rightPush), (left.Content!.LocalPosition.X, right.Content!.LocalPosition.X));
    }

    /// <summary>
    /// The bubble keeps its place and the push lands on its content, hence the separate child.
    /// </summary>
    private static GenericOverlayView Bubble(float x, int radius, bool isPinned)
    {
        var bubble = new SceneObject("Bubble", null, new Rectangle()) { ActiveSelf = false };
        bubble.Transform.LocalPosition = new Vector3(x, 0, 0);
        var content = (Rectangle)new SceneObject("Content", bubble, new Rectangle()).Transform;
        return bubble.Add(
            new GenericOverlayView { Content = content, PreventOverlapping = true, OverlayRadius = radius, IsPinned = isPinned });
    }
}
