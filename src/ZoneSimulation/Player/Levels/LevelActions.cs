/*
 * Confirms one level that the player has been shown. The level must still be waiting in the
 * unconfirmed list, so confirming it a second time is refused.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneConfirmLevelUpAction : ISinglePlayerAction
{
    public required int Level;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.LevelUp;
    public readonly string FeatureSubType => "confirm";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.LevelXpLogic.ConfirmLevelUp(Level);
}
