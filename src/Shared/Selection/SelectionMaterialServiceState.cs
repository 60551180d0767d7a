using Game.Utils;

namespace Pallmere.Shared.Selection;

public sealed class SelectionMaterialServiceState : IServiceData
{
    public Dictionary<ISelectionMaterialRenderer, ManagedRendererData> ManagedRenderers { get; } = [];

    public Dictionary<int, MaterialInstanceData> InstancedDataCache { get; } = [];

    public HashSet<Material> MaterialsReleasedThisFrame { get; } = [];

    /// <summary>The pool, or null until its shader is loaded.</summary>
    public SimplePool<Material>? MaterialPool { get; set; }

    public int LastFrame { get; set; }
}

/// <summary>The materials that a renderer had, and those that it was given instead, in the same order.</summary>
public struct ManagedRendererData
{
    public SelectionStyle SelectionStyle;
    public StencilOperation ZFailCompareFunction;
    public Material?[] OriginalMaterials;
    public MaterialInstanceData[] MaterialVariations;
}
