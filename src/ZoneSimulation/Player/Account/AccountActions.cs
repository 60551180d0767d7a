/*
 * Carries a language choice to the account logic. The string is handed on as it is, without a
 * check here or in SetLanguage, so the sender must supply a usable code.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneCharacterLanguageChangeAction : ISinglePlayerAction
{
    public required string Lanuage;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Character;
    public readonly string FeatureSubType => "change_language";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.AccountLogic.SetLanguage(Lanuage);
}
