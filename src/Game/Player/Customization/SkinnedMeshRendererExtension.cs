namespace Pallmere.Game.Player;

/// <summary>
/// Moves the parts of a figure to a shared skeleton. Each part was modelled with its own copy, whose bones have the same names.
/// </summary>
public static class SkinnedMeshRendererExtension
{
    /// <summary>Connects a renderer to a skeleton. A bone whose name doesn't exist there is replaced with the root.</summary>
    public static void AssignBones(this SkinnedMeshRenderer? renderer, Transform? rootBone)
    {
        if (renderer == null || rootBone == null)
            return;
        var map = GetBoneMap(rootBone);
        renderer.Bones = [.. renderer.Bones.Select(bone => map.GetValueOrDefault(bone.SceneObject.Name, rootBone))];
    }

    /// <summary>
    /// Returns the bones by name. If two bones have the same name, the first one is used, and parents come before children.
    /// </summary>
    public static Dictionary<string, Transform> GetBoneMap(Transform rootBone)
    {
        var map = new Dictionary<string, Transform>();
        Add(rootBone.SceneObject);
        return map;

        void Add(SceneObject bone)
        {
            map.TryAdd(bone.Name, bone.Transform);
            foreach (var child in bone.Children)
                Add(child);
        }
    }

    public static Transform[] GetNonMatchingBones(this SkinnedMeshRenderer? renderer, Transform? rootBone) =>
        GetNonMatchingBones(renderer?.Bones, rootBone);

    public static Transform[] GetNonMatchingBones(IReadOnlyList<Transform>? assignedBones, Transform? rootBone)
    {
        if (assignedBones == null || rootBone == null)
            return [];
        var map = GetBoneMap(rootBone);
        return [.. assignedBones.Where(bone => !map.ContainsKey(bone.SceneObject.Name))];
    }

    /// <summary>Returns the root of the renderer's own skeleton, which has the same parent as the renderer.</summary>
    public static Transform? FindBaseRootBone(this SkinnedMeshRenderer meshRenderer)
    {
        var bone = meshRenderer.RootBone?.SceneObject;
        while (bone?.Parent is { } above && above != meshRenderer.SceneObject.Parent)
            bone = above;
        return bone?.Transform;
    }

    public static void SetBonesToBindPose(this SkinnedMeshRenderer renderer)
    {
        foreach (var (bone, bindPose) in renderer.Bones.Zip(renderer.BindPoses))
        {
            Matrix4x4.Invert(bindPose, out var fromBone);
            Matrix4x4.Decompose(fromBone * renderer.Transform.ToWorld, out var scale, out var rotation, out var position);
            bone.Set(position, rotation);
            bone.LocalScale = scale;
        }
    }
}
