/*
 * Gives the object under the mouse the materials of a selection and takes them away when the mouse
 * leaves it. Update asks FindPointedAt for the object and compares it with the one remembered from
 * the last call, so materials change only when the target does. Between calls, _marked holds
 * wrappers for the renderers of _pointedAt and is empty when that is null.
 */
using Pallmere.Shared.Selection;

namespace Pallmere.Game.World;

/// <summary>Outlines what the mouse points at.</summary>
public sealed class PointerHighlight : Component, IUpdate
{
    private readonly List<ISelectionMaterialRenderer> _marked = [];
    private SceneObject? _pointedAt;

    [Install] public IRayCastService RayCastService = null!;
    [Install] public ISelectionMaterialService SelectionMaterialService = null!;

    public void Update()
    {
        var found = FindPointedAt();
        if (found == _pointedAt)
            return;
        // Works on the old list, so it must come before Clear, or the previous object would stay
        // outlined.
        Mark(SelectionStyle.None);
        _marked.Clear();
        _pointedAt = found;
        foreach (var renderer in found?.GetAllInChildren<Renderer>() ?? [])
            _marked.Add(new SelectionMaterialRendererWrapper(renderer));
        Mark(SelectionStyle.Selected);
    }

    private SceneObject? FindPointedAt()
    {
        // Behind a screen nothing can be pressed.
        if (HitTest.Find(InputQueue.PointerPosition)?.GetInParents<PlayerControlsHudView>() == null)
            return null;
        // The ground hides what stands behind a hill.
        var mask = RayCastService.ClickableLayerMask | RayCastService.TerrainLayerMask;
        return RayCastService.RayCastNearestHit(InputQueue.PointerPosition, mask, out var hit)
            && Layers.Contains(RayCastService.ClickableLayerMask, hit.Collider!.SceneObject.Layer) ? hit.Collider.SceneObject : null;
    }

    private void Mark(SelectionStyle style)
    {
        foreach (var renderer in _marked)
            SelectionMaterialService.UpdateMaterials(renderer, style, StencilOperation.Keep);
    }
}
