namespace Pallmere.Engine.Rendering;

/// <summary>Fills what nothing else covers. Its material's shader paints the sky by direction, see "Sky".</summary>
public sealed class SkyRenderer : Renderer
{
    // One triangle whose middle covers the picture; its corners are already where the screen wants them.
    private static readonly Mesh Screen = new(
        [new(new(-1, -1, 0), default, 0), new(new(-1, 3, 0), default, 0), new(new(3, -1, 0), default, 0)],
        [0, 1, 2]);

    public SkyRenderer() => CastsShadows = false;

    public override Bounds Bounds => new(Transform.Position, new Vector3(1e6f));

    internal override void AddTo(DrawList list) => list.Add(this, Screen, Bounds);
}
