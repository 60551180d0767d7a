/*
 * Player action that records a character's dialog as shown. Repeating it is harmless, because
 * ZoneNpcDialogLogic then overwrites the existing mark with the same value.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneMarkNpcDialogAsShownAction : ISinglePlayerAction
{
    public required Key DialogKey;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Cinematic;
    public readonly string FeatureSubType => "mark_as_shown";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.NpcDialogLogic.MarkAsShown(DialogKey);
}
