namespace Pallmere.Engine.Canvas;

/// <summary>How a canvas gets onto the screen.</summary>
public enum RenderMode
{
    /// <summary>On top of everything. World units are window pixels from the lower left corner.</summary>
    ScreenOverlay,
    /// <summary>In front of a camera that sees it from edge to edge.</summary>
    ScreenCamera,
    /// <summary>Somewhere in the world, as the main camera sees it.</summary>
    WorldSpace,
}
