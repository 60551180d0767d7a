namespace Pallmere.Game.World;

/// <summary>The close-up view of an object.</summary>
public interface IActionCameraView
{
    void ActivateCamera();

    void HideObjectsObstructingCamera(EntityId exception);
}
