namespace Pallmere.Shared.Selection;

/// <summary>Something whose materials can be replaced.</summary>
public interface ISelectionMaterialRenderer
{
    Material?[] GetMaterials();
    void SetMaterials(Material?[] materials);
    Bounds GetBounds();

    /// <summary>The component whose destruction means that the renderer is gone.</summary>
    Component GetBaseComponent();
}
