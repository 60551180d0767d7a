namespace Pallmere.Game.Hud;

/// <summary>An element of a screen on which goods can land.</summary>
public sealed class BrellowResourceDropTarget : TargetItemBase
{
    /// <summary>The animation for goods that land. Without one, the element swells for a moment.</summary>
    [UiRef(Optional = true)] public SimpleUiAnimation? OnSourceArrivedAnimation;

    /// <summary>Whether the parent swells instead of the element, for one of several targets inside a button.</summary>
    public bool SwellsParent;

    public override Vector2 GetSourceOffset(UiCanvas canvas, Rect itemRect) =>
        ScreenSpaceUtil.RectTransformToVirtualCameraSpace((Rectangle)Transform, canvas, Vector2.Zero) - itemRect.Center;

    protected override void ShowArrival()
    {
        if (OnSourceArrivedAnimation != null)
            OnSourceArrivedAnimation.Play(backwards: false);
        else
            UiHelperUtils.PunchScaleFeedback(SwellsParent ? SceneObject.Parent!.Transform : Transform);
    }
}
