namespace Pallmere.Content.People;

/// <summary>
/// A part of a body, such as hair, an outfit or bare skin. It consists of shapes on the bones of the <see cref="Skeleton"/>, each relative
/// to the joint of its bone.
/// </summary>
public sealed class BodyPart(string name)
{
    private readonly List<(string Bone, Action<Sculptor> Shape)> _pieces = [];

    public Template Template => field ??= new Template(Build);

    /// <summary>Adds a shape to a bone, in addition to existing ones.</summary>
    public BodyPart On(string bone, Action<Sculptor> shape)
    {
        var index = _pieces.FindIndex(piece => piece.Bone == bone);
        if (index < 0)
            return Over(bone, shape);
        _pieces[index] = (bone, _pieces[index].Shape + shape);
        return this;
    }

    /// <summary>Adds a shape to the right side and its mirror image to the left side.</summary>
    public BodyPart OnBoth(Func<Side, string> bone, Action<Sculptor> shape) =>
        On(bone(Skeleton.Right), shape).On(bone(Skeleton.Left), s => s.Mirrored(shape));

    /// <summary>
    /// Adds a separate shape. It is used if the shape can be hidden by a transparent dye, because the faces below it must exist then.
    /// </summary>
    public BodyPart Over(string bone, Action<Sculptor> shape)
    {
        _pieces.Add((bone, shape));
        return this;
    }

    private SceneObject Build()
    {
        var part = new SceneObject(name);
        var root = Skeleton.AddTo(part);
        Transform[] bones = [.. _pieces.Select(piece => root.Find(piece.Bone)!.Transform)];
        new SceneObject("Model", part).Add(new SkinnedMeshRenderer
        {
            RootBone = root.Transform,
            Bones = bones,
            BindPoses = [.. bones.Select(static bone => bone.ToLocal)],
            Meshes = [.. _pieces.Select(
                (piece, i) => SharedMeshes.Get($"{name}, {i}", () => new Sculptor().At(default, piece.Shape), isOnGround: false))],
            Material = Materials.Dyed,
        });
        return part;
    }
}
