/*
 * Hands its mesh to the draw list with bounds that are computed from the object's current
 * transform at each read; without a mesh it adds nothing.
 */
namespace Pallmere.Engine.Rendering;

/// <summary>Draws a mesh where its object stands.</summary>
public class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    public override Bounds Bounds => Mesh == null ? new Bounds(Transform.Position, default) : Mesh.Bounds.Transform(Transform.ToWorld);

    public override IEnumerable<(Mesh Mesh, Transform Place)> Pieces => Mesh == null ? [] : [(Mesh, Transform)];

    internal override void AddTo(DrawList list)
    {
        if (Mesh != null)
            list.Add(this, Mesh, Bounds);
    }
}
