namespace Pallmere.Game.World;

/// <summary>The close-up of an object whose screen is open. The HUD ends the close-up.</summary>
public sealed class ActionCameraView : Component, IActionCameraView
{
    private const float HiddenObjectOffset = 1000;

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;

    public required VirtualCamera Camera { get; init; }

    /// <summary>Objects within this distance of the close-up's camera, in world units, are in its way and are hidden.</summary>
    public float ObjectCullingDistance { get; init; } = 8;

    public void ActivateCamera() => MessageHub.Publish(new SwitchCameraEvent(GameCamera.CameraMode.CustomCamera, Camera));

    public void HideObjectsObstructingCamera(EntityId exception) => HideObjectsNear(Camera.Transform.Position, exception);

    public void HideObjectsNear(Vector3 eye, EntityId exception)
    {
        foreach (var (id, entry) in WorldAssetService.GetAllRenderers())
        {
            if (id == exception || !IsNear(entry, eye)
                || WorldAssetService.GetWorldObject(id)?.Get<WorldObjectComponent>() is not { } obstacle
                || WorldAssetService.IsHiddenByCamera(obstacle))
            {
                continue;
            }

            SetHidden(obstacle, true);
            WorldAssetService.AddCameraHiddenObject(obstacle);
        }
    }

    public void ShowObjectsObstructingCamera()
    {
        if (!WorldAssetService.IsActive)
            return;
        foreach (var obstacle in WorldAssetService.GetCameraHiddenObjects().Where(static hidden => hidden.IsAlive()))
            SetHidden(obstacle, false);
        WorldAssetService.ClearCameraHiddenObjects();
    }

    /// <summary>
    /// Turns the close-up back to the direction it was designed for, whatever the rotation of its object. It is called once.
    /// </summary>
    public void UndoCameraWorldObjectRotation(Quaternion viewRotation)
    {
        var forward = viewRotation.Rotate(Vector3.UnitZ);
        var back = Rotation.Euler(0, -float.RadiansToDegrees(MathF.Atan2(forward.X, forward.Z)), 0);
        foreach (var part in new[] { Camera.Transform, Camera.LookAt }.OfType<Transform>())
        {
            part.LocalPosition = back.Rotate(part.LocalPosition);
            part.Rotation = back * part.Rotation;
        }
    }

    public bool BoundsAreNearCamera(Bounds bounds, Vector3 cameraPosition) =>
        Vector3.Distance(bounds.Center, cameraPosition) < bounds.Extents.Length() + ObjectCullingDistance;

    protected override void OnCreated() => Camera.SceneObject.ActiveSelf = false;

    // Deactivating an object would stop its chart, so it is moved out of sight instead.
    private static void SetHidden(WorldObjectComponent obstacle, bool isHidden)
    {
        if (obstacle.SceneObject.GetAllInChildren<AiAgentStateChart>().FirstOrDefault(static agent => agent.IsActive) is { } character)
            character.SetCharacterActive(!isHidden);
        else
            obstacle.Transform.Position += obstacle.Transform.Forward * (isHidden ? HiddenObjectOffset : -HiddenObjectOffset);
    }

    private bool IsNear(WorldAssetService.RendererLookupEntry entry, Vector3 eye) =>
        Array.Exists(entry.Renderers, renderer => renderer.IsAlive() && BoundsAreNearCamera(renderer.Bounds, eye))
        || Array.Exists(entry.CropRenderers, crops => BoundsAreNearCamera(crops.GetBounds(), eye));
}
