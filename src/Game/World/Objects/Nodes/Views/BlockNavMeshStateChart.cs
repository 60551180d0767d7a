namespace Pallmere.Game.World;

/// <summary>Makes characters walk around the object, or over it, while its child runs.</summary>
public sealed class BlockNavMeshStateChart : BaseStateChart
{
    public const string ColliderObjectName = "NavMeshCollider";

    // The mesh keeps a distance from every obstacle. This inset still leaves room to walk through a gap of one cell.
    private const float Inset = 0.2f;
    private const float LeastWidth = 0.2f;

    [Install] public INavMeshBuilderService NavMeshBuilderService = null!;

    public required BaseStateChart AfterNavMeshBlockedStateChart { get; init; }

    /// <summary>The shape of the obstacle. Without it, the footprint is used.</summary>
    public ColliderDefinitionConfig? ColliderDefinitionConfig { get; init; }

    public bool IsWalkable { get; init; }

    /// <summary>The colliders that describe the obstacle. They are never enabled, since only their shapes are needed.</summary>
    public Collider[] NavMeshColliders { get; private set; } = [];

    public override void OnSerializedObjectChanged()
    {
        var parent = new SceneObject(ColliderObjectName, SceneObject) { ActiveSelf = false };
        NavMeshColliders = [.. (ColliderDefinitionConfig?.ColliderDefinitions ?? [Footprint()]).Select(Add)];

        Collider Add(ColliderDefinition definition)
        {
            Collider? collider = null;
            definition.ApplyConfigOnCollider(ref collider, parent);
            return collider!;
        }
    }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var blocked = editor.State("NavMeshBlockedState");
        init.Transition().Target(blocked);
        blocked.EventEffect<ZoneMoveObjectOnGridAction>(OnMoved);
        blocked.NestWithResult(AfterNavMeshBlockedStateChart, success, fail);
    }

    protected override void OnInitializeNestingLevel()
    {
        foreach (var collider in NavMeshColliders)
            NavMeshBuilderService.AddNavMeshSource(collider, IsWalkable ? AreaType.Walkable : AreaType.NotWalkable);
    }

    protected override void OnCleanupNestingLevel(bool isTerminating) =>
        Array.ForEach(NavMeshColliders, NavMeshBuilderService.RemoveNavMeshSource);

    private ColliderDefinition Footprint()
    {
        var size = Vector2.Max(WorldObject.FootprintSize - new Vector2(2 * Inset), new Vector2(LeastWidth));
        return new ColliderDefinition(ColliderType.Box, new Vector3(size.X, 1, size.Y), new Vector3(0, 0.5f, 0));
    }

    private void OnMoved(ZoneMoveObjectOnGridAction move)
    {
        if (move.Id == EntityId)
            Array.ForEach(NavMeshColliders, NavMeshBuilderService.UpdateNavMeshSource);
    }
}
