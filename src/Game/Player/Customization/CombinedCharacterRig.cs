namespace Pallmere.Game.Player;

/// <summary>Connects all parts of a character to one skeleton, and disables the parts' own skeletons.</summary>
public sealed class CombinedCharacterRig : Component
{
    private readonly Dictionary<SkinnedMeshRenderer, IReadOnlyList<Transform>> _originalBones = [];

    public required Transform RootBone { get; init; }

    public bool RestoreOriginalRootBoneWhenDisabled { get; init; }

    // The parts aren't initialised yet when the rig is enabled, so this checks whether they are switched on and not whether they are
    // running.
    private IEnumerable<SkinnedMeshRenderer> Parts =>
        SceneObject.GetAllInChildren<SkinnedMeshRenderer>(includeInactive: true).Where(part => IsSwitchedOn(part.SceneObject));

    public IReadOnlyList<Transform> GetOrginalBones(SkinnedMeshRenderer renderer) =>
        _originalBones.GetValueOrDefault(renderer, renderer.Bones);

    /// <summary>Returns the bones that the parts have and the shared skeleton lacks. This is used to check a model.</summary>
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
