namespace Pallmere.Game.Ui;

/// <summary>Keeps an element over a place in the world, even beyond the edges of the screen.</summary>
public sealed class ScreenSpaceOverlay : Component, IAfterCameraUpdate
{
    [Install] private readonly IGameWorldReferenceService _referenceService = null!;
    private UiCanvas _canvas = null!;

    public Transform? WorldSpaceAnchor { get; set; }

    public void AfterCameraUpdate()
    {
        if (WorldSpaceAnchor == null || _referenceService.GameCamera is not { } camera)
            return;
        var point = ScreenSpaceUtil.WorldToVirtualCameraSpace(WorldSpaceAnchor.Position, camera.Camera, _canvas);
        Transform.LocalPosition = new Vector3(point, Transform.LocalPosition.Z);
    }

    protected override void OnCreated() => _canvas = SceneObject.GetInParents<UiCanvas>()!;
}
