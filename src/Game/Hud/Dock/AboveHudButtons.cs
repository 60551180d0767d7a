namespace Pallmere.Game.Hud;

/// <summary>Raises its element over the buttons at the bottom, which have several rows in a narrow window.</summary>
public sealed class AboveHudButtons : Component, ILateUpdate
{
    [Install] public HudDock HudDock = null!;

    public void LateUpdate()
    {
        var place = (Rectangle)Transform;
        var canvas = SceneObject.GetInParents<UiCanvas>()!;
        var min = ToUnits(place.Rect.Min);
        var max = ToUnits(place.Rect.Max);
        place.Nudge = new Vector2(0, MathF.Max(0, HudDock.GetTopOfButtons(min.X, max.X) - min.Y + place.Nudge.Y));

        Vector2 ToUnits(Vector2 corner) => canvas.ToPixel(place.ToWorldPoint(new Vector3(corner, 0))) / canvas.ScaleFactor;
    }
}
