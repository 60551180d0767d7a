namespace Pallmere.Game.Farm;

public sealed class ActivateBoatBuildingCameraStateChart() : BaseActionStateChart("ActivateCamera")
{
    public bool HideObjectObscuringCamera { get; init; } = true;

    protected override void Act()
    {
        var camera = SceneObject.GetInChildren<ActionCameraView>();
        camera?.ActivateCamera();
        if (HideObjectObscuringCamera)
            camera?.HideObjectsObstructingCamera(EntityId);
    }
}
