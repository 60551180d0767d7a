/*
 * Collects colliders and fogged areas as build sources and rebuilds one navigation mesh from them
 * in a coroutine. Added colliders wait in NewObjectList until Rebuild turns them into sources.
 * Changes set dirty flags and go through UpdateNavMesh, which starts no second run while one is
 * going; a change during a run leaves a flag that leads to the next. Fog rectangles are computed
 * again only when the fog is dirty. Starting the service makes its mesh data active, and stopping
 * it clears that, which also ends a waiting run.
 */
namespace Pallmere.Game.World;

/// <inheritdoc cref="INavMeshBuilderService"/>
public sealed class NavMeshBuilderService : BaseService<NavMeshBuilderService.NavMeshBuilderServiceState>, INavMeshBuilderService
{
    public const int NavMeshSettingsId = 0;

    private const float FogHeight = 1.5f;

    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>The settings of the mesh. Since it isn't divided into tiles, only the voxel size is used.</summary>
    public NavMeshBuildSettingsConfig BuildSettings { get; init; } = new();

    public readonly record struct NavMeshObjectData(Collider Collider, AreaType AreaType);

    public sealed class NavMeshBuilderServiceState : IServiceData
    {
        public bool NavMeshUpdatingEnabled;
        public bool IsUpdating;
        public bool IsNavMeshDirty;
        public bool IsFogDirty;
        public readonly NavMeshData NavMeshData = new();
        public int[] MaskCache = [];
        public readonly List<NavMeshObjectData> NewObjectList = [];

        /// <summary>The initialised objects, in the same order as <see cref="BuildSourceList"/>.</summary>
        public readonly List<NavMeshObjectData> InitializedList = [];
        public readonly List<NavMeshBuildSource> BuildSourceList = [];
        public readonly List<NavMeshBuildSource> FogBuildSourceList = [];

        public bool IsDirty => IsNavMeshDirty || IsFogDirty;
    }

    /// <summary>
    /// The voxel size counts only if the override is on and SettingsId is 0; otherwise the default
    /// settings apply.
    /// </summary>
    private NavMeshBuildSettings Settings => BuildSettings is { SettingsId: NavMeshSettingsId, OverrideVoxelSize: true }
        ? new NavMeshBuildSettings { VoxelSize = BuildSettings.VoxelSize }
        : new NavMeshBuildSettings();

    public void SetNavMeshUpdatingEnabled(bool enable)
    {
        State.NavMeshUpdatingEnabled = enable;
        UpdateNavMesh();
    }

    public void AddNavMeshSource(Collider collider, AreaType areaType)
    {
        // Adding a registered collider again changes nothing, not even its area type; for that it
        // must be removed first.
        if (IndexOf(collider, State.InitializedList) >= 0 || IndexOf(collider, State.NewObjectList) >= 0)
            return;
        State.NewObjectList.Add(new NavMeshObjectData(collider, areaType));
        MarkDirty();
    }

    public void RemoveNavMeshSource(Collider collider)
    {
        if (!IsActive)
            return;
        if (IndexOf(collider, State.InitializedList) is >= 0 and var known)
        {
            // Both lists must lose the same index, or a collider would be paired with another's
            // source.
            SwapOut(State.InitializedList, known);
            SwapOut(State.BuildSourceList, known);
            MarkDirty();
        }
        else if (IndexOf(collider, State.NewObjectList) is >= 0 and var waiting)
        {
            SwapOut(State.NewObjectList, waiting);
            MarkDirty();
        }
    }

    public void UpdateNavMeshSource(Collider collider)
    {
        // A source holds the matrix and size from when it was made, so a known collider needs a
        // new one. A waiting collider gets its source in the next rebuild anyway.
        var known = IndexOf(collider, State.InitializedList);
        if (known >= 0 && CreateNavMeshBuildSource(State.InitializedList[known]) is { } source)
            State.BuildSourceList[known] = source;
        if (known >= 0 || IndexOf(collider, State.NewObjectList) >= 0)
            MarkDirty();
    }

    /// <summary>
    /// A run clears IsNavMeshDirty at its start, so IsUpdating must be checked as well.
    /// </summary>
    public bool IsNavMeshReady() => !State.IsDirty && !State.IsUpdating;

    protected override void StartService()
    {
        NavMesh.Active = State.NavMeshData;
        MessageHub.Subscribe<UnveilGroupDiscoveredEvent>(_ => UpdateFogBuildSourcesAndNavMesh(), this);
        MessageHub.Subscribe<ZoneStageSwitchedEvent>(_ => UpdateFogBuildSourcesAndNavMesh(), this);
        MessageHub.Subscribe<ZoneLoadedEvent>(_ => UpdateFogBuildSourcesAndNavMesh(), this);
    }

    protected override void StopService()
    {
        NavMesh.Active = null;
        MessageHub.UnsubscribeAll(this);
    }

    private static int IndexOf(Collider collider, List<NavMeshObjectData> list) => list.FindIndex(data => data.Collider == collider);

    /// <summary>
    /// Fills the gap with the last item instead of shifting the rest, so the order changes:
    /// removing index 0 from A, B, C leaves C, B.
    /// </summary>
    private static void SwapOut<T>(List<T> list, int index)
    {
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    private static NavMeshBuildSource? CreateNavMeshBuildSource(NavMeshObjectData data)
    {
        switch (data.Collider)
        {
            case CapsuleCollider capsule:
                return Source(NavMeshShape.Capsule, new Vector3(capsule.Radius, capsule.Height, capsule.Radius), capsule.Center);
            case SphereCollider sphere:
                return Source(NavMeshShape.Sphere, new Vector3(sphere.Radius), sphere.Center);
            case BoxCollider box:
                return Source(NavMeshShape.Box, box.Size, box.Center);
            case MeshCollider mesh:
                return Source(NavMeshShape.Mesh, default, default) with { Mesh = mesh.Mesh };
            default:
                PallmereCoreLogger.Error($"Illegal collider type: {data.Collider.GetType().Name}");
                return null;
        }

        // The offset comes first in the product, so the collider's centre is in local space and
        // turns, scales and moves with its object.
        NavMeshBuildSource Source(NavMeshShape shape, Vector3 size, Vector3 offset) =>
            new(shape, size, Matrix4x4.CreateTranslation(offset) * data.Collider.Transform.ToWorld, data.AreaType);
    }

    private void UpdateFogBuildSourcesAndNavMesh()
    {
        State.IsFogDirty = true;
        MarkDirty();
    }

    private void MarkDirty()
    {
        State.IsNavMeshDirty = true;
        UpdateNavMesh();
    }

    private void UpdateNavMesh()
    {
        // During a run the flags stay set, and the run checks them at its end. The coroutine
        // service blocks a start only if it is an IBaseService that isn't active.
        if (State is { IsDirty: true, NavMeshUpdatingEnabled: true, IsUpdating: false }
            && CoroutineService is not IBaseService { IsActive: false })
        {
            StartRebuild();
        }
    }

    private void StartRebuild()
    {
        State.IsUpdating = true;
        CoroutineService.StartCoroutineWithPromise(UpdateNavMeshAsync(State));
    }

    /// <summary>
    /// Rebuilds the mesh. It waits for one frame so that all changes of a frame cause a single rebuild, and ends if the service stops.
    /// </summary>
    private IEnumerator UpdateNavMeshAsync(NavMeshBuilderServiceState state)
    {
        state.IsNavMeshDirty = false;
        yield return null;
        // StopService sets the active mesh to null, and another state has other mesh data, so a
        // mismatch means that this run no longer belongs to the active service.
        if (NavMesh.Active != state.NavMeshData)
            yield break;
        Rebuild();
        yield return null;
        if (NavMesh.Active != state.NavMeshData)
            yield break;

        state.IsUpdating = false;
        if (state.IsDirty)
            StartRebuild();
        MessageHub.Publish(new NavMeshReadyEvent());
    }

    private void Rebuild()
    {
        var stage = InfoService.GameDesign.StageConfigs.Get(InfoService.Player.Stage.CurrentStage);
        if (State.IsFogDirty)
            UpdateFogBuildSourceList(stage);
        State.IsFogDirty = false;
        foreach (var data in State.NewObjectList)
        {
            // An unsupported collider is logged and, since the list is cleared below, forgotten.
            // Adding it to neither list keeps their indexes matched.
            if (CreateNavMeshBuildSource(data) is not { } source)
                continue;
            State.InitializedList.Add(data);
            State.BuildSourceList.Add(source);
        }

        State.NewObjectList.Clear();
        // A cell is half a unit wide, so this box around the corner of the grid contains the whole stage.
        var bounds = new Bounds(
            new Vector3(stage.OffsetX, stage.OffsetY, stage.OffsetZ), new Vector3(stage.Width, Math.Max(stage.OffsetY, 1), stage.Height));
        State.NavMeshData.Rebuild(Settings, [.. State.BuildSourceList, .. State.FogBuildSourceList], bounds);
    }

    private void UpdateFogBuildSourceList(in ZoneStageMetaConfig stage)
    {
        if (State.MaskCache.Length != stage.Width * stage.Height)
            State.MaskCache = new int[stage.Width * stage.Height];
        // 1 stands for fog and 0 for unveiled ground. FindMaskAreas leaves the mask zeroed, so it
        // must be filled anew each time.
        Array.Fill(State.MaskCache, 1);
        AddUnveiledGroupsToMask(stage, State.MaskCache);

        State.FogBuildSourceList.Clear();
        var corner = new Vector2((int)stage.OffsetX, (int)stage.OffsetZ);
        // Cells are half a unit wide. With the corner at (10, 20), an area from cell (2, 0) that
        // is 4 cells wide and 2 high starts at (11, 20), measures 2 by 1 and gives a box centred
        // on x 12, z 20.5.
        foreach (var area in GreedyAreaRectangleDivisor.FindMaskAreas(State.MaskCache, stage.Width, stage.Height, corner))
        {
            State.FogBuildSourceList.Add(NavMeshBuildSource.Box(
                new Vector3(area.Center.X, stage.OffsetY, area.Center.Y), new Vector3(area.Width, FogHeight, area.Height),
                AreaType.NotWalkable));
        }
    }

    private void AddUnveiledGroupsToMask(in ZoneStageMetaConfig stage, int[] mask)
    {
        foreach (var id in InfoService.Stage.UnveilInfo.GetUnveiledGroups(stage.StageId))
        {
            var group = InfoService.GameDesign.StageUnveilGroups.Get(id);
            // In a procedural stage, groups with this flag stay fogged, and so not walkable, even
            // once unveiled. Cells are mask indexes, x + y * width: at width 10, cell 23 is x 3, y
            // 2.
            if (stage.StageType != ZoneStageType.ProceduralStage || !group.Flags.HasFlag(ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain))
                group.Cells.ForEach(cell => mask[cell] = 0);
        }
    }
}
