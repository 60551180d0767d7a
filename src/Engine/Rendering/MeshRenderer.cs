namespace Pallmere.Engine.Rendering;

/// <summary>Draws a mesh where its object stands.</summary>
public class MeshRenderer : Component
{
    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    /// <summary>Multiplies the mesh's colours, for this renderer alone.</summary>
    public Color Tint { get; set; } = Color.White;

    public Bounds Bounds => Mesh == null ? new Bounds(Transform.Position, default) : Mesh.Bounds.Transform(Transform.ToWorld);

    protected override void OnEnabled() => WorldRenderer.Renderers.Add(this);

    protected override void OnDisabled() => WorldRenderer.Renderers.Remove(this);
}
