using Game.Utils;

namespace Pallmere.Shared.Selection;

public sealed class SelectionMaterialServiceState : IServiceData
{
    public Dictionary<ISelectionMaterialRenderer, ManagedRendererData> ManagedRenderers { get; } = [];

    public Dictionary<int, MaterialInstanceData> InstancedDataCache { get; } = [];

    public HashSet<Material> MaterialsReleasedThisFrame { get; } = [];

    /// <summary>None until its shader has loaded.</summary>
    public SimplePool<Material>? MaterialPool { get; set; }

    public int LastFrame { get; set; }
}

/// <summary>What a renderer looked like before, and what it was given instead, in the same order.</summary>
public struct ManagedRendererData
{
    public SelectionStyle SelectionStyle;
    public StencilOperation ZFailCompareFunction;
    public Material?[] OriginalMaterials;
    public MaterialInstanceData[] MaterialVariations;
}

/// <summary>One generated material and how many renderers use it.</summary>
public sealed class MaterialInstanceData(int hashCode)
{
    public Material? OriginalMaterial { get; init; }

    public Material? InstancedMaterial { get; set; }

    public int ReferenceCount { get; set; }

    public override int GetHashCode() => hashCode;
}
