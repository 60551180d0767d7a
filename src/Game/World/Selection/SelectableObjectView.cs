namespace Pallmere.Game.World;

/// <summary>Marks the renderers of its children as selected or dimmed, as long as it is enabled.</summary>
public sealed class SelectableObjectView : Component
{
    private ISelectionMaterialService? _selectionMaterialService;
    private List<ISelectionMaterialRenderer>? _renderers;

    public SelectionStyle SelectionStyle
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            UpdateMaterial(SelectionStyle);
        }
    }

    /// <summary>What happens to the mark where something nearer covers the object.</summary>
    public StencilOperation ZFailCompareFunction
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            UpdateMaterial(SelectionStyle);
        }
    } = StencilOperation.Replace;

    /// <summary>Sets the service, without which the view does nothing. Only the first call has an effect.</summary>
    public void SetSelectionMaterialService(ISelectionMaterialService service)
    {
        _selectionMaterialService ??= service;
        UpdateMaterial(SelectionStyle);
    }

    public void RestoreOriginalMaterials() => UpdateMaterial(SelectionStyle.None);

    protected override void OnEnabled() => UpdateMaterial(SelectionStyle);

    protected override void OnDisabled() => RestoreOriginalMaterials();

    private void UpdateMaterial(SelectionStyle style)
    {
        if (_selectionMaterialService is not { IsActive: true })
            return;
        _renderers ??=
        [
            .. SceneObject.GetAllInChildren<Renderer>(includeInactive: true)
                .Where(static renderer => renderer is MeshRenderer or SkinnedMeshRenderer)
                .Select(static renderer => new SelectionMaterialRendererWrapper(renderer)),
            .. SceneObject.GetAllInChildren<ISelectionMaterialRenderer>(includeInactive: true),
        ];
        foreach (var renderer in _renderers)
            _selectionMaterialService.UpdateMaterials(renderer, style, ZFailCompareFunction);
    }
}
