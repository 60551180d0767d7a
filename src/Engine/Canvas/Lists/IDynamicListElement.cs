namespace Pallmere.Engine.Canvas.Lists;

/// <summary>An entry of a long list. It has a view only while it is visible.</summary>
public interface IDynamicListElement
{
    /// <summary>Returns a view that shows this entry, usually from a pool.</summary>
    Rectangle AcquireElement();

    void ReleaseElement(Rectangle instance);

    /// <summary>The size that the list assumes until the entry has had a view.</summary>
    Vector2 GetSizeEstimate();
}
