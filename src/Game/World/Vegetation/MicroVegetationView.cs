namespace Pallmere.Game.World;

/// <summary>The grass and flowers of a stage.</summary>
public abstract class MicroVegetationView : Component
{
    public abstract void ApplySplatMapPatches(IReadOnlyList<SplatmapPatchService.PatchTask> tasks);
}
