namespace Pallmere.Game.World;

/// <summary>Adds a patch to the view of a world object. The component marks the middle of the patch.</summary>
public sealed class SplatMapPatchCreator : Component
{
    public required SplatMapPatch Patch { get; init; }

    public bool IsPainted { get; set; }
}
