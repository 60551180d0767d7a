namespace Pallmere.Engine.Canvas;

/// <summary>Hides the parts of its children that lie outside its rectangle. Pointers can't hit them there either.</summary>
public sealed class ClipArea : Component
{
    /// <summary>The radius of the rounded corners.</summary>
    public float Radius { get; set; }
}
