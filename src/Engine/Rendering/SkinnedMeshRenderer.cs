namespace Pallmere.Engine.Rendering;

/// <summary>A body of stiff pieces, one on each bone. The bones can be swapped for those of another skeleton.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    public IReadOnlyList<Transform> Bones { get; set; } = [];

    /// <summary>One for each bone, in that bone's space.</summary>
    public IReadOnlyList<Mesh> Meshes { get; init; } = [];

    /// <summary>For each bone, from the renderer's space into the bone's, as the body was modelled.</summary>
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
