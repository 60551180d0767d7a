namespace Pallmere.Engine.Canvas;

/// <summary>
/// The camera that canvases stand in front of. It draws nothing itself, but tells where on the screen a point of a canvas is. Its world
/// units are window pixels, counted from the middle of the screen. It tells its listeners of each model that a canvas draws.
/// </summary>
public sealed class CanvasCamera : Camera
{
    protected override void OnEnabled() { }

    protected override void OnDisabled() { }
}
