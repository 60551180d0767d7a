namespace Pallmere.Game.World;

/// <summary>A node with its own colliders, which the pointer only finds while the node waits for it.</summary>
public abstract class BaseInteractableStateChart : BaseStateChart
{
    // The height of the box on the footprint. It is high enough to hit a tuft or a fence easily, and too low to cover things behind it.
    private const float FootHeight = 0.4f;

    [Install] public IInputRestrictionService InputRestrictionService = null!;

    /// <summary>The collider to use. Without it, the model itself and a low box on its footprint can be clicked.</summary>
    public ColliderDefinitionConfig? ColliderConfig { get; init; }

    public SceneObject InteractableGameObject { get; private set; } = null!;

    public Collider[] InteractionColliders { get; private set; } = [];

    public override void OnSerializedObjectChanged()
    {
        InteractableGameObject = new SceneObject(GetLayerName(), SceneObject) { Layer = Layers.Find(GetLayerName()) };
        InteractionColliders = ColliderConfig == null ? [AddModelCollider()] : [.. ColliderConfig.ColliderDefinitions.Select(AddCollider)];
        EnableColliders(false);
    }

    protected virtual string GetLayerName() => RayCastService.ClickableLayerName;

    protected override void OnCleanupNestingLevel(bool isTerminating) => EnableColliders(false);

    protected void EnableColliders(bool enabled)
    {
        foreach (var collider in InteractionColliders)
            collider.Enabled = enabled;
    }

    /// <summary>Wide objects wobble less, because a barn would otherwise look like jelly.</summary>
    protected T AddInteractable<T>()
        where T : AbstractClickableObject, new() => InteractableGameObject.Add(new T
        {
            Active = false,
            FeedbackTransform = WorldObject.ViewParent.Transform,
            ShakeForce = new Vector3(-0.04f, 0.15f, -0.04f) / Math.Max(1, WorldObject.FootprintSize.Length() / 3),
            WorldObject = WorldObject,
        });

    private ModelCollider AddModelCollider()
    {
        var size = WorldObject.FootprintSize;
        var foot = new Bounds(new Vector3(0, FootHeight / 2, 0), new Vector3(size.X, FootHeight, size.Y));
        return InteractableGameObject.Add(new ModelCollider { Box = foot, Model = WorldObject.ViewParent });
    }

    private Collider AddCollider(ColliderDefinition definition)
    {
        Collider? collider = null;
        definition.ApplyConfigOnCollider(ref collider, InteractableGameObject);
        return collider!;
    }
}
