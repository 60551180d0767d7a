namespace Pallmere.Engine.Canvas;

/// <summary>Hides what its children show outside its rectangle. Pointers don't reach them there either.</summary>
public sealed class ClipArea : Component
{
    /// <summary>Of the corners.</summary>
    public float Radius { get; set; }
}
