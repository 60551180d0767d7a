namespace Pallmere.Engine.Canvas;

/// <summary>A component that is told when its rectangle's size changes.</summary>
public interface IResizeObserver
{
    void OnResized();
}
