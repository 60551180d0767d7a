namespace Pallmere.Game.World;

/// <summary>Makes its collider part of the walkable ground while the component is enabled.</summary>
public sealed class AddNavMesh : Component
{
    [Install] public INavMeshBuilderService NavMeshBuilderService = null!;

    public required MeshCollider NavMesh { get; init; }

    public void UpdateNavMeshSource() => NavMeshBuilderService.UpdateNavMeshSource(NavMesh);

    protected override void OnEnabled() => NavMeshBuilderService.AddNavMeshSource(NavMesh, AreaType.Walkable);

    protected override void OnDisabled() => NavMeshBuilderService.RemoveNavMeshSource(NavMesh);
}
