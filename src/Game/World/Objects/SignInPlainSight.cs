namespace Pallmere.Game.World;

/// <summary>
/// Hides a sign while something in the world stands before it, because screens are drawn over the whole world. It also goes when the bubbles
/// do, for example in the close-up of a workshop.
/// </summary>
public sealed class SignInPlainSight : Component, IUpdate
{
    /// <summary>How far beside its middle the sign must be seen as well, in world units.</summary>
    private const float Reach = 0.45f;

    private readonly RayHit[] _hits = new RayHit[16];

    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public IRayCastService RayCastService = null!;
    [Install] public IUiServiceWrapper UiService = null!;

    public required UiViewType BubblesViewType { get; init; }

    private CanvasGroup Group => field ??= Get<CanvasGroup>() ?? SceneObject.Add(new CanvasGroup());

    public void Update()
    {
        if (ReferenceService.GameCamera?.Camera.Transform is not { } eye)
            return;
        var isSeen = UiService.IsUiCurrentlyOpen(BubblesViewType);
        for (var way = -1; way <= 1 && isSeen; way++)
            isSeen = IsSeen(eye.Position, Transform.Position + eye.Right * (Reach * way));
        Group.Alpha = isSeen ? 1 : 0;
    }

    private bool IsSeen(Vector3 eye, Vector3 place)
    {
        var count = RayCastService.RayCast(eye, place - eye, RayCastService.ClickableLayerMask, _hits);
        return ClickableObject.FindNearest(_hits.AsSpan(0, count), out var distance) is not { } first
            || distance > Vector3.Distance(eye, place) || first.EntityId == SceneObject.GetInParents<WorldObjectComponent>()?.EntityId;
    }
}
