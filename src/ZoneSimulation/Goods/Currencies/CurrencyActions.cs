/*
 * Changes the hard currency by a signed amount through ChangeHardCurrency, so a negative amount
 * lowers the balance and no currency event is published.
 */
namespace Modules.ZoneSimulation.Actions.Player;

public class ZoneChangeHardCurrencyAction : IMultiplayerAction
{
    public required int Amount;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.Character;
    public string FeatureSubType => "change_hard_currency";

    public void ExecuteOn(IZoneLocator locator) => locator.HardCurrencyLogic.ChangeHardCurrency(Amount);
}
