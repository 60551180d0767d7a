namespace Pallmere.Game.World;

/// <summary>Shows developers the click colliders that come from a definition, each in the colour of its definition.</summary>
[Spare]
public sealed class ClickColliderPreview : Component, IUpdate
{
    private readonly Dictionary<ColliderDefinitionConfig, Material> _materials = [];

    /// <summary>The material of all shapes. Its opacity applies to all of them.</summary>
    public required Material Material { get; init; }

    /// <summary>A mesh that is one unit wide and centred on its origin.</summary>
    public required Mesh CubeMesh { get; init; }

    /// <inheritdoc cref="CubeMesh"/>
    public required Mesh SphereMesh { get; init; }

    /// <summary>A mesh that is one unit wide and two units high.</summary>
    public required Mesh CapsuleMesh { get; init; }

    public bool ShowDisabledColliders { get; set; }

    public void Update()
    {
        foreach (var (mesh, material, placement) in FindShapes())
            WorldRenderer.DrawOnce(mesh, material, placement);
    }

    internal IEnumerable<(Mesh Mesh, Material Material, Matrix4x4 Placement)> FindShapes()
    {
        foreach (var node in LoadedScenes.FindAll<BaseInteractableStateChart>())
        {
            if (node.ColliderConfig is not { } config)
                continue;
            var material = _materials.TryGetValue(config, out var known) ? known : _materials[config] = Material.Copy();
            material.Color = config.Color.WithAlpha(Material.Color.A);
            foreach (var collider in node.InteractionColliders.Where(collider => collider.Enabled || ShowDisabledColliders))
            {
                if (ShapeOf(collider) is var (mesh, center, scale))
                {
                    yield return (
                        mesh, material, Matrix4x4.CreateScale(scale) * Matrix4x4.CreateTranslation(center) * collider.Transform.ToWorld);
                }
            }
        }
    }

    private (Mesh Mesh, Vector3 Center, Vector3 Scale)? ShapeOf(Collider collider) => collider switch
    {
        BoxCollider box => (CubeMesh, box.Center, box.Size),
        SphereCollider sphere => (SphereMesh, sphere.Center, new Vector3(2 * sphere.Radius)),
        CapsuleCollider { Radius: var radius } capsule =>
            (CapsuleMesh, capsule.Center, new Vector3(2 * radius, Math.Max(2 * radius, capsule.Height) / 2, 2 * radius)),
        _ => null,
    };
}
