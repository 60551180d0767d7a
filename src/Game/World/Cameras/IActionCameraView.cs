namespace Pallmere.Game.World;

/// <summary>The close-up that was prepared for an object.</summary>
public interface IActionCameraView
{
    void ActivateCamera();

    void HideObjectsObstructingCamera(EntityId exception);
}
