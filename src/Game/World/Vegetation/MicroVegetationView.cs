namespace Pallmere.Game.World;

/// <summary>
/// The grass and flowers of a stage. Objects change a copy of the map, so that they leave no trace when they are removed.
/// </summary>
public sealed class MicroVegetationView : Component
{
    private readonly List<TexelArea> _patchAreas = [];
    private MicroVegetationSplatMap? _patchedSplatmap;

    public required MicroVegetationRenderer Renderer { get; init; }

    public MicroVegetationSplatMap? OriginalSplatMap { get; private set; }

    /// <summary>Whether the map without the changes by objects is shown.</summary>
    public bool ShowOriginalSplatmap
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Renderer.SplatMap = value ? OriginalSplatMap : _patchedSplatmap;
            Renderer.RequestUpdateOfAllPatches();
        }
    }

    /// <summary>Copies the renderer's map as the original. Only the first call has an effect.</summary>
    public void Initialize()
    {
        if (OriginalSplatMap != null)
            return;

        OriginalSplatMap = Renderer.SplatMap
            ?? throw new InvalidOperationException("Splat map of MicroVegetationRenderer is not assigned.");
        Renderer.RenderOnlyOnUnveiledAreas = true;
        CopyOriginalSplatMap();
    }

    /// <summary>Starts again from the original map after it was changed. The changes by objects are lost.</summary>
    public void CopyOriginalSplatMap()
    {
        _patchedSplatmap = OriginalSplatMap!.WorkingCopy();
        Renderer.SplatMap = ShowOriginalSplatmap ? OriginalSplatMap : _patchedSplatmap;
    }

    public void SetMicroVegetationRendererCollider(Collider collider) => Renderer.Collider = collider;

    public void RequestUpdatePatchesInArea(Rect area) => Renderer.RequestUpdateOfPatchesInArea(area);

    public void ApplySplatMapPatches(IReadOnlyList<SplatmapPatchService.PatchTask> tasks)
    {
        if (_patchedSplatmap is not { } map)
            return;
        var ground = Renderer.BoundsRect;
        var changed = SplatMapPatchUtils.GetUpdateAreas(tasks, ground, map.Width, map.Height, _patchAreas);
        for (var i = 0; i < tasks.Count; i++)
            ApplySplatMapPatch(tasks[i].Patch, tasks[i].RotationStep, remove: !tasks[i].Apply, _patchAreas[i]);

        // Plants aren't exactly on their points and keep a margin, so plants of the neighbouring patches may be affected too.
        var pixel = ground.Size / new Vector2(map.Width, map.Height);
        var area = new Rect(ground.Min + new Vector2(changed.X, changed.Y) * pixel, new Vector2(changed.Width, changed.Height) * pixel);
        RequestUpdatePatchesInArea(area.Grow(Renderer.VegetationDistance));
    }

    protected override void OnEnabled()
    {
        Initialize();
        Renderer.Enabled = true;
    }

    protected override void OnDisabled() => Renderer.Enabled = false;

    private void ApplySplatMapPatch(SplatMapPatch patch, int rotationStep, bool remove, TexelArea patchArea)
    {
        for (var i = 0; i < patchArea.Width * patchArea.Height; i++)
        {
            var x = patchArea.X + i % patchArea.Width;
            var y = patchArea.Y + i / patchArea.Width;
            var (patchX, patchY) = SplatMapPatchUtils.SplatToPatchPosition(x, y, patchArea, rotationStep);
            if (!patch.IsEmptySpot(patchX, patchY))
                _patchedSplatmap!.Set(x, y, remove ? OriginalSplatMap!.Get(x, y) : patch.GetVegetation(patchX, patchY));
        }
    }
}
