namespace Pallmere.Game.Tests;

public sealed class OverlapTests
{
    [Theory]
    [InlineData(50, false, false, -10, 60)]
    [InlineData(50, true, false, 0, 70)]
    [InlineData(50, true, true, 0, 50)]
    [InlineData(80, false, false, 0, 80)]
    [InlineData(0, false, false, 0, 0)]
    public void Bubbles_that_overlap_are_pushed_apart(
        float distance, bool isLeftPinned, bool isRightPinned, float leftAfter, float rightAfter)
    {
        var (left, right) = (Bubble(0, 40, isLeftPinned), Bubble(distance, 30, isRightPinned));
        GameWorldOverlayView.FixOverlayOverlapping([left, right]);
        Assert.Equal((leftAfter, rightAfter), (left.Content!.LocalPosition.X, right.Content!.LocalPosition.X));
    }

    private static GenericOverlayView Bubble(float x, int radius, bool isPinned)
    {
        var content = new Rectangle();
        new SceneObject("Bubble", null, content).Transform.LocalPosition = new Vector3(x, 0, 0);
        return new GenericOverlayView { Content = content, PreventOverlapping = true, OverlayRadius = radius, IsPinned = isPinned };
    }
}
