namespace Pallmere.Game.World;

/// <summary>
/// Divides the ground into patches of plants. A request only marks patches, and each is rebuilt when the camera next sees it.
/// </summary>
public sealed class MicroVegetationRenderer : Component, IAfterCameraUpdate
{
    /// <summary>The side of a patch in world units.</summary>
    public const int PatchSize = 32;

    private const float LeastTurn = 0.01f;

    private MicroVegetationPatch[,] _patchMap = new MicroVegetationPatch[0, 0];
    private Bounds _ground;
    private bool _castsShadows;

    [Install] public IPerformanceTuningService PerformanceTuningService = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;
    [Install] public IInfoService InfoService = null!;

    /// <summary>The map of the plants. It covers the bounds of the <see cref="Collider"/>.</summary>
    public MicroVegetationSplatMap? SplatMap { get; set; }

    public MicroVegetationSet? VegetationSet { get; set; }

    /// <summary>The collider of the ground.</summary>
    public Collider? Collider { get; set; }

    public uint WaterLayerMask { get; init; }

    /// <summary>The distance between two points of the lattice, in world units.</summary>
    public float VegetationDistance { get; init; } = 1;

    /// <summary>The distance in pixels of the map that a plant with a scale of 1 keeps from bare ground.</summary>
    public float SafetyMargin { get; init; } = 0.5f;

    /// <summary>Whether patches are rebuilt even if no camera sees them.</summary>
    public bool DisableCulling { get; init; }

    public bool RenderOnlyOnUnveiledAreas { get; set; }

    /// <summary>The angle in degrees by which the weather turns every plant.</summary>
    public float GlobalRotationOffset { get; private set; }

    /// <summary>The share of the plants that the quality level shows.</summary>
    public float Share { get; private set; } = 1;

    /// <summary>The area of the ground along x and z in the world.</summary>
    public Rect BoundsRect => Collider?.Bounds is { } bounds ? new Rect(bounds.Min.X, bounds.Min.Z, bounds.Size.X, bounds.Size.Z) : default;

    public IEnumerable<MicroVegetationPatch> Patches => _patchMap.Cast<MicroVegetationPatch>();

    public int PatchCount => _patchMap.Length;

    public int MeshInstanceCount => Patches.Sum(static patch => patch.MeshInstanceCount);

    /// <summary>The parent of all beds.</summary>
    internal SceneObject Beds => field ??= new SceneObject("Beds", SceneObject) { Layer = SceneObject.Layer };

    public Rect GetPatchRect(int column, int row)
    {
        var corner = new Vector2(column, row) * PatchSize;
        return new Rect(corner, Vector2.Min(new Vector2(PatchSize), BoundsRect.Size - corner));
    }

    public bool IsShadowCastingEnabled() => PerformanceTuningService.IsActive && PerformanceTuningService.IsMicroVegetationShadowEnabled();

    public void RequestUpdateOfAllPatches()
    {
        var size = SplatMap is { Width: > 0, Height: > 0 } ? BoundsRect.Size / PatchSize : default;
        var columns = (int)MathF.Ceiling(size.X);
        var rows = (int)MathF.Ceiling(size.Y);
        if ((rows, columns) != (_patchMap.GetLength(0), _patchMap.GetLength(1)))
        {
            foreach (var patch in _patchMap)
                patch.Clear();
            _patchMap = new MicroVegetationPatch[rows, columns];
        }

        _ground = Collider?.Bounds ?? default;
        for (var i = 0; i < _patchMap.Length; i++)
        {
            var patch = _patchMap[i / columns, i % columns] ??= new MicroVegetationPatch(this);
            patch.SetRect(GetPatchRect(i % columns, i / columns));
            patch.NeedsUpdate = true;
        }
    }

    /// <param name="area">The area along x and z in the world.</param>
    public void RequestUpdateOfPatchesInArea(Rect area)
    {
        if (PatchCount == 0)
            return;
        var last = new Vector2(_patchMap.GetLength(1), _patchMap.GetLength(0)) - Vector2.One;
        var from = Vector2.Clamp((area.Min - BoundsRect.Min) / PatchSize, Vector2.Zero, last);
        var to = Vector2.Clamp((area.Max - BoundsRect.Min) / PatchSize, Vector2.Zero, last);
        for (var row = (int)from.Y; row <= (int)to.Y; row++)
        {
            for (var column = (int)from.X; column <= (int)to.X; column++)
                _patchMap[row, column].NeedsUpdate = true;
        }
    }

    public void AfterCameraUpdate()
    {
        if (!Collider.IsAlive())
            return;
        FollowSurroundings(Collider.Bounds);
        var seen = Camera.Main is { } camera && Layers.Contains(camera.CullingMask, SceneObject.Layer)
            ? new Frustum(camera.ViewProjection)
            : (Frustum?)null;
        foreach (var patch in _patchMap)
        {
            if (patch.NeedsUpdate && (DisableCulling || seen?.Sees(patch.Bounds) == true))
                patch.UpdatePatch();
        }
    }

    /// <summary>Returns whether plants can grow at the place. Places outside the stage's grid are never covered by fog.</summary>
    internal bool MayGrowAt(Vector3 place)
    {
        if (!RenderOnlyOnUnveiledAreas)
            return true;
        var stage = InfoService.Player.Stage.CurrentStage;
        var cell = InfoService.Stage.Location.GetCellFromWorldPosition(stage, place.X, place.Z, clamp: false);
        return cell == Cell.Invalid || InfoService.Stage.UnveilInfo.IsCellUnveiled(stage, cell);
    }

    protected override void OnEnabled()
    {
        Beds.ActiveSelf = true;
        if (PatchCount == 0)
            RequestUpdateOfAllPatches();
    }

    protected override void OnDisabled() => Beds.ActiveSelf = false;

    private void FollowSurroundings(in Bounds ground)
    {
        var turn = WeatherEffectsService.IsActive
            ? WeatherEffectsService.GetActiveWeatherSetting()?.MicroVegetationGlobalRotationOffset ?? 0
            : GlobalRotationOffset;
        var share = PerformanceTuningService.IsActive ? PerformanceTuningService.MicroVegetationShare : Share;
        if (MathF.Abs(turn - GlobalRotationOffset) <= LeastTurn && share == Share && IsShadowCastingEnabled() == _castsShadows
            && (ground.Center, ground.Extents) == (_ground.Center, _ground.Extents))
        {
            return;
        }

        GlobalRotationOffset = turn;
        Share = share;
        _castsShadows = IsShadowCastingEnabled();
        RequestUpdateOfAllPatches();
    }
}
