namespace Pallmere.Engine.Canvas;

/// <summary>
/// The eye that canvases stand in front of. It draws nothing itself: it says where on the screen a point of a canvas is. Its
/// world units are window pixels from the middle of the screen. Its listeners hear of each model that a canvas draws.
/// </summary>
public sealed class CanvasCamera : Camera
{
    protected override void OnEnabled() { }

    protected override void OnDisabled() { }
}
