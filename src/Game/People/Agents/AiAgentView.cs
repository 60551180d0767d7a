/*
 * Creates the character's tools on start and shows or hides them by key, passes on the exits of
 * animation states as an event, and moves the model vertically onto the terrain in each update.
 * The position after the last correction is remembered, so that a model at rest costs no ray
 * casts.
 */
namespace Pallmere.Game.People;

/// <summary>Shows the tools of a character and keeps its feet on the ground. It belongs on the animator's object.</summary>
public sealed class AiAgentView : Component, IUpdate, AnimatorStatePublisher.IAnimationStateReceiverZoneType
{
    private const float ProbeHeight = 2;
    private const int MostHits = 5;

    private readonly Dictionary<Key, SceneObject> _loadedTools = [];
    private RayHit[]? _hits;
    private Vector3 _lastPosition;

    [Install] public IRayCastService RayCastService = null!;

    public event Action<Key>? AnimationStateExitEvent;

    public required Animator Animator { get; init; }

    public SceneObject? ToolAttachment { get; init; }

    public CharacterToolsConfig? ToolConfig { get; init; }

    public bool PlaceFeetOnGround { get; set; } = true;

    public AnimatorEventTrigger? AnimationEventTrigger { get; init; }

    /// <summary>
    /// A key without a loaded tool is ignored.
    /// </summary>
    public void ActivateTool(Key tool) => _loadedTools.GetValueOrDefault(tool)?.ActiveSelf = true;

    public void DeactivateTool(Key tool) => _loadedTools.GetValueOrDefault(tool)?.ActiveSelf = false;

    public void OnAnimationStateExit(Key identifier) => AnimationStateExitEvent?.Invoke(identifier);

    public void Update()
    {
        if (!PlaceFeetOnGround)
        {
            if (Transform.LocalPosition.Y != 0)
                Transform.LocalPosition = Transform.LocalPosition with { Y = 0 };
            return;
        }

        var position = Transform.Position;
        // If no ground is found, the last position stays unchanged and the next update searches
        // again.
        if ((position - _lastPosition).IsZero() || !RayCastService.IsActive || FindGround(position) is not { } ground)
            return;
        // With the ground at 1.2 and the model at 1.5, it moves by -0.3. The world height is added
        // to the local position, which presupposes a parent that is neither tilted nor scaled.
        Transform.LocalPosition += VectorMaths.Up * (ground.Y - position.Y);
        // Read after the shift, so that the correction itself doesn't count as a movement.
        _lastPosition = Transform.Position;
    }

    protected override void OnStarted()
    {
        _lastPosition = Transform.Position;
        ToolConfig?.InstantiateTools(ToolAttachment ?? SceneObject, SceneObject.Layer, _loadedTools);
    }

    protected override void OnDestroyed() => _loadedTools.Clear();

    private Vector3? FindGround(Vector3 position)
    {
        var up = VectorMaths.Up;
        var terrain = RayCastService.TerrainLayerMask;
        // The short ray finds ground that is at most ProbeHeight above the model.
        if (RayCastService.RayCastNearestHit(position + up * ProbeHeight, -up, terrain, out var hit))
            return hit.Point;
        _hits ??= new RayHit[MostHits];
        // From higher up, the ray may pass several surfaces, so the hit is chosen by the model's
        // position and not by the start of the ray.
        var count = RayCastService.RayCast(position + up * RayCastService.DefaultRaycastDistance, -up, terrain, _hits);
        return count == 0 ? null : AiUtils.GetNearestHit(_hits, count, position).Point;
    }
}
