/*
 * Fits each listed model to the rectangle when enabled or resized. Only the height sets the scale,
 * so a wide model may extend beyond the sides.
 */
namespace Pallmere.Game.Ui;

/// <summary>Makes models as tall as its rectangle and places them in its middle.</summary>
[ForElement("Box", "Model")]
[Spare]
public sealed class Fit3dObject : Component, IResizeObserver
{
    public List<SceneObject> ObjectsToFit { get; } = [];

    public static void ScaleObjectToRectTransform(SceneObject model, Rectangle rectTransform)
    {
        // The bounds must be measured at scale 1, or an earlier fit would distort the new scale.
        model.Transform.LocalScale = Vector3.One;
        Bounds? whole = null;
        foreach (var renderer in model.GetAllInChildren<Renderer>().Where(static renderer => renderer is not ParticleRenderer))
            whole = whole?.Include(renderer.Bounds) ?? renderer.Bounds;
        // Without a renderer or any height there is nothing to divide by, so the model stays at
        // scale 1.
        if (whole is not { Size.Y: > 0 } bounds)
            return;
        var room = ScreenSpaceUtil.GetRectTransformBounds(rectTransform);
        var scale = room.Size.Y / bounds.Size.Y;
        // The distance from the model's origin to its middle grows with the scale: 1 unit at scale
        // 150 needs a shift of 150.
        model.Transform.Position = room.Center - scale * (bounds.Center - model.Transform.Position);
        model.Transform.LocalScale = new Vector3(scale);
    }

    public void FitObjects() => ObjectsToFit.ForEach(model => ScaleObjectToRectTransform(model, (Rectangle)Transform));

    public void OnResized() => FitObjects();

    protected override void OnEnabled() => FitObjects();
}
