/*
 * Copies the game camera's rotation to its object on each late-update tick while enabled, so that
 * the object's plane stays parallel to the screen.
 */
namespace Pallmere.Game.World;

/// <summary>Turns a flat object towards the game camera.</summary>
public sealed class BillboardAlignTransform : Component
{
    [Install] public IGameWorldReferenceService WorldReferenceService = null!;
    [Install] public ITickProvider TickProvider = null!;

    private Transform? _cameraTransform;

    protected override void OnEnabled() =>
        TickProvider.Subscribe(AlignToCamera, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdateEndOfFrame);

    protected override void OnDisabled() => TickProvider.Unsubscribe(AlignToCamera, TriggerType.OncePerLateUpdateEndOfFrame);

    private void AlignToCamera(float seconds)
    {
        // The camera may not exist yet, so the lookup is repeated until it is found and then kept.
        _cameraTransform ??= WorldReferenceService.GameCamera?.Camera.Transform;
        if (_cameraTransform != null)
            Transform.Rotation = _cameraTransform.Rotation;
    }
}
