namespace Pallmere.Game.People;

/// <summary>Animates the bubbles. A bubble that is disappearing takes no space in its column.</summary>
public static class NpcGachaBubbleAnimationUtils
{
    public static void ShowBubble(SimpleUiAnimation animation)
    {
        animation.Get<LayoutItem>()?.IsIgnored = false;
        animation.SceneObject.ActiveSelf = true;
        animation.Show();
    }

    public static void HideBubble(SimpleUiAnimation animation)
    {
        (animation.Get<LayoutItem>() ?? animation.SceneObject.Add<LayoutItem>()).IsIgnored = true;
        animation.Hide();
    }
}
