/*
 * Pays a quest goal from the inventory as a player action. ExecuteOn hands the goal and the
 * currency choice to QuestSystems, which does the work. ConditionId has to be set on creation.
 */
namespace Modules.ZoneSimulation.Actions.Quests;

public class ZonePayConditionFromInventoryAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId ConditionId;
    public bool UseHardCurrency;

    public MainFeature FeatureMainType => MainFeature.Quests;
    public string FeatureSubType => "pay_step";

    public void ExecuteOn(IZoneLocator locator) => locator.QuestSystems.ConditionPayed(ConditionId, UseHardCurrency);
}
