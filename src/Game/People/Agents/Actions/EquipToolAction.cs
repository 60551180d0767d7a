/*
 * Records the tool in the movement data, activates it on the agent view and succeeds at once,
 * without waiting for an Update.
 */
namespace Pallmere.Game.People;

public sealed class EquipToolAction : AbstractActionLayerAction
{
    public Key Tool { get; set; }

    protected override void OnStart()
    {
        Movement.EquippedTool = Tool;
        Movement.AgentView.ActivateTool(Tool);
        ActionStatus = ActionResult.Succeeded;
    }
}
