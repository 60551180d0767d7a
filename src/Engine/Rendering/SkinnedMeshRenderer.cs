namespace Pallmere.Engine.Rendering;

/// <summary>Draws a body of rigid pieces, one for each bone. The bones can be replaced with those of another skeleton.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    public IReadOnlyList<Transform> Bones { get; set; } = [];

    /// <summary>The piece of each bone, in that bone's space.</summary>
    public IReadOnlyList<Mesh> Meshes { get; init; } = [];

    /// <summary>For each bone, the matrix from the renderer's space to the bone's, as the body was modelled.</summary>
    public IReadOnlyList<Matrix4x4> BindPoses { get; init; } = [];

    public Transform? RootBone { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var bounds = Meshes.Count == 0 ? new Bounds(Transform.Position, default) : BoundsOf(0);
            for (var i = 1; i < Meshes.Count; i++)
                bounds = bounds.Include(BoundsOf(i));
            return bounds;
        }
    }

    public override IEnumerable<(Mesh Mesh, Transform Place)> Pieces => Meshes.Zip(Bones);

    internal override void AddTo(DrawList list)
    {
        for (var i = 0; i < Meshes.Count; i++)
            list.Add(this, Meshes[i], BoundsOf(i), Bones[i]);
    }

    private Bounds BoundsOf(int piece) => Meshes[piece].Bounds.Transform(Bones[piece].ToWorld);
}
