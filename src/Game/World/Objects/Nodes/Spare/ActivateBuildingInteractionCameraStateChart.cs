/*
 * Looks for a close-up camera below the object in an entry action and moves on to success without
 * waiting for the camera.
 */
namespace Pallmere.Game.World;

/// <summary>Switches to the object's close-up, if it has one, and succeeds.</summary>
[Spare]
public sealed class ActivateBuildingInteractionCameraStateChart : BaseStateChart
{
    public bool HideObjectObscuringCamera { get; init; } = true;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var activate = editor.State("ActivateCamera");
        init.Transition().Target(activate);
        activate.Entry(ActivateCamera);
        activate.Transition().Target(success);
    }

    private void ActivateCamera()
    {
        // The search is repeated on each entry, so a view that was loaded in the meantime is
        // found. If there is no camera, both calls are skipped.
        var camera = SceneObject.GetInChildren<IActionCameraView>();
        camera?.ActivateCamera();
        if (HideObjectObscuringCamera)
            camera?.HideObjectsObstructingCamera(EntityId);
    }
}
