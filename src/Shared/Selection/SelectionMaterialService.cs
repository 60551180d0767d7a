/*
 * Replaces the materials of selected renderers with generated variants and puts the originals back
 * when the style becomes None. UpdateMaterials is the entry point. Variants are cached under a
 * number made from base material, style and stencil operation, and counted by use. When the count
 * reaches zero, the material waits in a list, and the first UpdateMaterials call of a later frame
 * returns it to the pool. The pool exists only after the shader has loaded, so callers should
 * check IsReady before they set a style.
 */
using Game.Services.Asset;
using Game.Utils;
using Shared.Utils;

namespace Pallmere.Shared.Selection;

public interface ISelectionMaterialService : IBaseService
{
    void UpdateMaterials(ISelectionMaterialRenderer renderer, SelectionStyle selectionStyle, StencilOperation zFailCompareFunction);
}

/// <summary>
/// Gives selected and dimmed objects materials that mark them in the stencil buffer. Equal materials are shared, and unused ones are only
/// reused a frame later, because they may still be drawn.
/// </summary>
public sealed class SelectionMaterialService : BaseService<SelectionMaterialServiceState>, ISelectionMaterialService
{
    [Install] public IAssetService AssetService = null!;

    public required ShaderAssetReference DefaultPoolShader { get; init; }

    public IReadOnlyDictionary<ISelectionMaterialRenderer, ManagedRendererData> ManagedRenderers => State.ManagedRenderers;

    public IReadOnlyDictionary<int, MaterialInstanceData> InstancedDataCache => State.InstancedDataCache;

    /// <summary>Whether the shader is loaded, without which no object can get another look.</summary>
    public bool IsReady => State.MaterialPool != null;

    public int MaterialPoolSize => State.MaterialPool?.Size ?? 0;

    public void UpdateMaterials(ISelectionMaterialRenderer? renderer, SelectionStyle selectionStyle, StencilOperation zFailCompareFunction)
    {
        if (!IsActive)
            return;
        // This comes before the renderer is checked, so even a call for a missing renderer returns
        // old materials to the pool.
        RecycleReleasedMaterialsAtNextFrame();
        if (renderer == null || !renderer.GetBaseComponent().IsAlive())
            return;
        if (selectionStyle == SelectionStyle.None)
            RestoreOriginalMaterials(renderer, releaseMaterialVariations: true);
        else
            SetSelectionStyle(renderer, selectionStyle, zFailCompareFunction);
    }

    /// <summary>The box around all renderers with this style, or an empty box.</summary>
    public Bounds GetSelectionBounds(SelectionStyle selectionStyle)
    {
        Bounds? all = null;
        foreach (var (renderer, data) in State.ManagedRenderers)
        {
            // Styles are compared as bits, so one shared bit is enough. The first box starts the
            // union; starting from an empty box could pull in the origin.
            if ((data.SelectionStyle & selectionStyle) != 0 && renderer.GetBaseComponent().IsAlive())
                all = all?.Include(renderer.GetBounds()) ?? renderer.GetBounds();
        }

        return all ?? default;
    }

    protected override void StartService() => AssetService.LoadAssetReference<Shader>(DefaultPoolShader, shader =>
    {
        // The shader may arrive after the service has stopped, and must not create a pool then.
        if (IsActive && shader != null)
            State.MaterialPool = new SimplePool<Material>(() => new Material(shader.Name));
    });

    protected override void StopService()
    {
        // Works on a copy of the keys, because restoring removes the renderer from the dictionary.
        foreach (var renderer in State.ManagedRenderers.Keys.ToArray())
        {
            // The variants aren't released one by one, since the loop below destroys them whatever
            // their count is.
            if (renderer.GetBaseComponent().IsAlive())
                RestoreOriginalMaterials(renderer, releaseMaterialVariations: false);
        }

        State.ManagedRenderers.Clear();
        foreach (var variation in State.InstancedDataCache.Values)
            variation.InstancedMaterial?.Destroy();
        // Materials released earlier are no longer in the cache. They have to be back in the pool
        // before it is cleared, or they would not be destroyed.
        RecycleReleasedMaterials();
        State.InstancedDataCache.Clear();
        State.MaterialPool?.Clear(static material => material.Destroy());
    }

    /// <summary>
    /// Null always gives 0, so empty slots share one entry. With instance id 100, style 1 and
    /// operation 2: 391 + 100 = 491, times 23 plus 1 = 11294, times 23 plus 2 = 259764. Large ids
    /// may wrap around.
    /// </summary>
    private static int GetMaterialVariationHashCode(Material? baseMaterial, SelectionStyle style, StencilOperation operation) =>
        baseMaterial == null ? 0 : unchecked(((17 * 23 + baseMaterial.InstanceId) * 23 + (int)style) * 23 + (int)operation);

    private void SetSelectionStyle(ISelectionMaterialRenderer renderer, SelectionStyle style, StencilOperation operation)
    {
        if (State.ManagedRenderers.TryGetValue(renderer, out var data))
        {
            // The look is unchanged, so the materials and counts stay as they are.
            if (data.SelectionStyle == style && data.ZFailCompareFunction == operation)
                return;
            foreach (var variation in data.MaterialVariations)
                ReleaseMaterialVariation(variation);
        }
        else
        {
            // The originals are read only on the first change. Later the renderer would return
            // generated materials, and the real ones would be lost.
            data.OriginalMaterials = renderer.GetMaterials();
        }

        data.SelectionStyle = style;
        data.ZFailCompareFunction = operation;
        // Keeps the order of the slots. A material used in two slots is counted twice, and is
        // later released twice.
        data.MaterialVariations = [.. data.OriginalMaterials.Select(material => GetMaterialVariation(material, style, operation))];
        renderer.SetMaterials([.. data.MaterialVariations.Select(static variation => variation.InstancedMaterial)]);
        // The data is a value type, so the changes above were made to a copy and must be stored.
        State.ManagedRenderers[renderer] = data;
    }

    private MaterialInstanceData GetMaterialVariation(Material? baseMaterial, SelectionStyle style, StencilOperation operation)
    {
        var key = GetMaterialVariationHashCode(baseMaterial, style, operation);
        if (State.InstancedDataCache.TryGetValue(key, out var variation))
        {
            variation.ReferenceCount++;
            return variation;
        }

        // For an empty slot the entry has no material, so the renderer gets null there again and
        // no pool is needed.
        variation = new MaterialInstanceData(key) { OriginalMaterial = baseMaterial, ReferenceCount = 1 };
        if (baseMaterial != null)
            variation.InstancedMaterial = CreateMaterial(baseMaterial, key, style, operation);
        return State.InstancedDataCache[key] = variation;
    }

    private Material CreateMaterial(Material baseMaterial, int key, SelectionStyle style, StencilOperation operation)
    {
        var pool = State.MaterialPool
            ?? throw new InvalidOperationException("Trying to get material variation before the material pool is initialized.");
        var material = pool.Spawn();
        // Copying comes first, so that the name, stencil values and queue set below replace those
        // of the base material.
        material.CopyFrom(baseMaterial);
        material.Name = $"GENERATED_{baseMaterial.Name}_{key}";
        material.Values.Set(GlobalShaderUtils.StencilMaskPropId, (int)style).Set(GlobalShaderUtils.StencilZFailPropId, (int)operation);
        // Raises the queue to at least 2490, but doesn't lower a higher one.
        if (operation == StencilOperation.Replace)
            material.Queue = Math.Max(baseMaterial.Queue, GlobalShaderUtils.SelectionRenderQueue);
        return material;
    }

    private void ReleaseMaterialVariation(MaterialInstanceData variation)
    {
        // With a count of 2, another slot still uses the material and only the count falls. At 1
        // it is released.
        if (--variation.ReferenceCount > 0)
            return;
        // It isn't returned to the pool here, because Spawn could hand it out again while it may
        // still be drawn.
        if (variation.InstancedMaterial != null)
            State.MaterialsReleasedThisFrame.Add(variation.InstancedMaterial);
        variation.InstancedMaterial = null;
        // Removes the entry under the key it was created with, so the next request builds a new
        // variant instead of finding one without a material.
        State.InstancedDataCache.Remove(variation.GetHashCode());
    }

    private void RestoreOriginalMaterials(ISelectionMaterialRenderer renderer, bool releaseMaterialVariations)
    {
        // A renderer that was never changed, or is already restored, keeps its materials.
        if (!State.ManagedRenderers.Remove(renderer, out var data))
            return;
        renderer.SetMaterials(data.OriginalMaterials);
        if (!releaseMaterialVariations)
            return;
        foreach (var variation in data.MaterialVariations)
            ReleaseMaterialVariation(variation);
    }

    private void RecycleReleasedMaterialsAtNextFrame()
    {
        // Runs once in a frame. A material released in frame 50 stays in the list for further
        // calls in 50, and goes back with the first call in 51 or later.
        if (State.LastFrame >= Time.Frame)
            return;
        RecycleReleasedMaterials();
        State.LastFrame = Time.Frame;
    }

    private void RecycleReleasedMaterials()
    {
        // Only materials from the pool get into this list, so the pool exists whenever the loop
        // has something to do.
        foreach (var material in State.MaterialsReleasedThisFrame)
            State.MaterialPool!.Despawn(material);
        State.MaterialsReleasedThisFrame.Clear();
    }
}
