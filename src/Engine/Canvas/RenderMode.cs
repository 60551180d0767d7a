namespace Pallmere.Engine.Canvas;

/// <summary>How a canvas is shown on the screen.</summary>
public enum RenderMode
{
    /// <summary>On top of everything. World units are window pixels from the lower left corner.</summary>
    ScreenOverlay,
    /// <summary>In front of a camera, which sees the canvas from edge to edge.</summary>
    ScreenCamera,
    /// <summary>At a place in the world, seen by the main camera.</summary>
    WorldSpace,
}
