/*
 * Carries changes of the player's look to the customization logic, which checks them and publishes
 * the event.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneCharacterChangeCustomizationAction : ISinglePlayerAction
{
    /// <summary>
    /// Replaces the whole look, so the sender must fill in the unchanged parts too.
    /// </summary>
    public required ZonePlayerCustomizationState Customization;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Character;
    public readonly string FeatureSubType => "change_customization";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.CharacterCustomizationLogic.SetCustomization(Customization);
}

public struct ZoneCharacterChangedGenderAction : ISinglePlayerAction
{
    public required bool IsFemale;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Character;
    public readonly string FeatureSubType => "change_gender";

    /// <summary>
    /// The rest of the look is kept, but it is checked again for locked parts if the gender
    /// differs.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.CharacterCustomizationLogic.SetGender(IsFemale);
}
