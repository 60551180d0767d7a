/*
 * Hides the equipped tool before its key is cleared, and succeeds within the start.
 */
namespace Pallmere.Game.People;

public sealed class UnequipToolAction : AbstractActionLayerAction
{
    protected override void OnStart()
    {
        Movement.AgentView.DeactivateTool(Movement.EquippedTool);
        Movement.EquippedTool = Key.None;
        ActionStatus = ActionResult.Succeeded;
    }
}
