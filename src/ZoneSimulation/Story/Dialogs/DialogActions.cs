/*
 * Player action that takes a shown dialog off the waiting list. It removes the first dialog with
 * the given id, and does nothing if there is none.
 */
namespace Modules.ZoneSimulation.Actions.Cinematic;

public struct ZoneRemoveDialogAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId Id;

    public readonly MainFeature FeatureMainType => MainFeature.Dialog;
    public readonly string FeatureSubType => "dialog_finished";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.DialogLogic.RemoveDialogFromScheduled(Id);
}
