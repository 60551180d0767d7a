namespace Pallmere.Game.Player;

/// <summary>Puts all the parts below it on one skeleton, and switches their own copies off.</summary>
public sealed class CombinedCharacterRig : Component
{
    private readonly Dictionary<SkinnedMeshRenderer, IReadOnlyList<Transform>> _originalBones = [];

    public required Transform RootBone { get; init; }

    public bool RestoreOriginalRootBoneWhenDisabled { get; init; }

    // The hooks run from the top down, so the parts aren't awake yet when the rig is.
    private IEnumerable<SkinnedMeshRenderer> Parts =>
        SceneObject.GetAllInChildren<SkinnedMeshRenderer>(includeInactive: true).Where(part => IsSwitchedOn(part.SceneObject));

    public IReadOnlyList<Transform> GetOrginalBones(SkinnedMeshRenderer renderer) =>
        _originalBones.GetValueOrDefault(renderer, renderer.Bones);

    /// <summary>For checking a model: bones of its parts that the shared skeleton lacks.</summary>
    public (Transform Mesh, Transform Bone)[] GetNonMatchingBones() =>
    [
        .. Parts.SelectMany(part =>
            SkinnedMeshRendererExtension.GetNonMatchingBones(GetOrginalBones(part), RootBone).Select(bone => (part.Transform, bone))),
    ];

    protected override void OnEnabled() => AssignSharedRootBone();

    protected override void OnDisabled() => RestoreOriginalRootBones();

    private void AssignSharedRootBone()
    {
        foreach (var part in Parts.ToList())
        {
            if (RestoreOriginalRootBoneWhenDisabled)
                _originalBones[part] = part.Bones;
            var copy = part.FindBaseRootBone();
            part.AssignBones(RootBone);
            if (copy != RootBone)
                copy?.SceneObject.ActiveSelf = false;
        }
    }

    private void RestoreOriginalRootBones()
    {
        foreach (var (part, bones) in _originalBones)
        {
            part.FindBaseRootBone()?.SceneObject.ActiveSelf = true;
            part.Bones = bones;
        }

        _originalBones.Clear();
    }

    private bool IsSwitchedOn(SceneObject subject) => subject == SceneObject || subject.ActiveSelf && IsSwitchedOn(subject.Parent!);
}
