/*
 * Presents a renderer as having one material: SetMaterials uses the first entry and needs at least
 * one.
 */
namespace Pallmere.Shared.Selection;

public sealed class SelectionMaterialRendererWrapper(Renderer renderer) : ISelectionMaterialRenderer
{
    public Material?[] GetMaterials() => [renderer.Material];

    public void SetMaterials(Material?[] materials) => renderer.Material = materials[0];

    public Bounds GetBounds() => renderer.Bounds;

    public Component GetBaseComponent() => renderer;
}
