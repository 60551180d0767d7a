namespace Pallmere.Game.World;

/// <summary>Its collider is ground to walk on while the component runs.</summary>
public sealed class AddNavMesh : Component
{
    [Install] public INavMeshBuilderService NavMeshBuilderService = null!;

    public required MeshCollider NavMesh { get; init; }

    public void UpdateNavMeshSource() => NavMeshBuilderService.UpdateNavMeshSource(NavMesh);

    protected override void OnEnabled() => NavMeshBuilderService.AddNavMeshSource(NavMesh, AreaType.Walkable);

    protected override void OnDisabled() => NavMeshBuilderService.RemoveNavMeshSource(NavMesh);
}
