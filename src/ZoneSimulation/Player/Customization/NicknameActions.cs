/*
 * Carries a new name to the customization logic. It isn't checked here: SetCharacterName refuses a
 * bad one, and the old name then stays in place.
 */
namespace Modules.ZoneSimulation.Actions.Player;

public class ZoneChangeNicknameAction : IMultiplayerAction
{
    public required string Name;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.Character;
    public string FeatureSubType => "change_name";

    public void ExecuteOn(IZoneLocator locator) => locator.CharacterCustomizationLogic.SetCharacterName(Name);
}
