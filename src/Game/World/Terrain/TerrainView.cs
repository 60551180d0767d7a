namespace Pallmere.Game.World;

/// <summary>
/// The ground of a stage. Patches are always blended with the original ground, so they never accumulate and leave no trace when they are
/// removed.
/// </summary>
public sealed class TerrainView : Component, ITerrainView
{
    private readonly List<TexelArea> _patchAreas = [];
    private float[,,] _originalAlphaMaps = null!;
    private TexelArea _painted;

    public required TerrainSurface Terrain { get; init; }

    public TerrainColorProjector? ColorProjector { get; init; }

    public TerrainSurface GetTerrain() => Terrain;

    public TerrainColorProjector? GetColorProjector() => ColorProjector;

    public void ApplySplatMapPatches(IReadOnlyList<SplatmapPatchService.PatchTask> tasks)
    {
        var data = Terrain.Data;
        var corner = Terrain.Transform.Position;
        var area = SplatMapPatchUtils.GetUpdateAreas(
            tasks, new Rect(corner.X, corner.Z, data.Size.X, data.Size.Z), data.WeightResolution, data.WeightResolution, _patchAreas);
        if (area.IsEmpty)
            return;
        // The original is only read now, because the patches of a previous view stay on the ground until the end of the frame in which a
        // stage is loaded again.
        if (_painted.IsEmpty)
            _originalAlphaMaps = data.GetWeights(0, 0, data.WeightResolution, data.WeightResolution);
        var alphaMaps = data.GetWeights(area.X, area.Y, area.Width, area.Height);
        for (var i = 0; i < tasks.Count; i++)
            ApplySplatMapPatch(alphaMaps, tasks[i].Patch, tasks[i].RotationStep, !tasks[i].Apply, _patchAreas[i], area);
        data.SetWeights(area.X, area.Y, alphaMaps);
        _painted = _painted.Union(area);
    }

    /// <param name="alphaMaps">The weights of the update area.</param>
    public void ApplySplatMapPatch(
        float[,,] alphaMaps, SplatMapPatch patch, int rotationStep, bool remove, TexelArea patchArea, TexelArea updateArea)
    {
        var area = patch.AffectsTerrain ? patchArea.Intersect(updateArea) : default;
        for (var i = 0; i < area.Width * area.Height; i++)
        {
            var x = area.X + i % area.Width;
            var y = area.Y + i / area.Width;
            var (patchX, patchY) = SplatMapPatchUtils.SplatToPatchPosition(x, y, patchArea, rotationStep);
            if (patch.IsEmptySpot(patchX, patchY))
                continue;
            var opacity = remove ? 0 : patch.GetOpacityMask(patchX, patchY);
            for (var layer = 0; layer < alphaMaps.GetLength(2); layer++)
            {
                alphaMaps[y - updateArea.Y, x - updateArea.X, layer] =
                    float.Lerp(_originalAlphaMaps[y, x, layer], patch.GetTerrain(patchX, patchY, layer), opacity);
            }
        }
    }

    /// <summary>The ground's data are kept after the view is destroyed, and the next visit uses them again.</summary>
    protected override void OnDestroyed()
    {
        if (_painted.IsEmpty)
            return;
        var untouched = new float[_painted.Height, _painted.Width, _originalAlphaMaps.GetLength(2)];
        var layers = untouched.GetLength(2);
        var across = _originalAlphaMaps.GetLength(1);
        for (var row = 0; row < _painted.Height; row++)
        {
            Array.Copy(
                _originalAlphaMaps, ((_painted.Y + row) * across + _painted.X) * layers, untouched, row * _painted.Width * layers,
                _painted.Width * layers);
        }

        Terrain.Data.SetWeights(_painted.X, _painted.Y, untouched);
        if (!Terrain.IsAlive())
            Terrain.Painter.Paint(_painted.X, _painted.Y, _painted.Width, _painted.Height);
    }
}
