/*
 * Maps a boost to the localization keys and parameters of its texts. GetBoostDescriptionText
 * resolves them to a finished text, while GetBoostDescriptionKeyAndParameters leaves that to the
 * caller, for example a tooltip.
 */
namespace Pallmere.Game.Goods;

/// <summary>Returns the texts that describe a character's boost.</summary>
public static class NpcGachaLocaHelper
{
    public static string GetBoostDescriptionKeyAndParameters(
        Key boostType, Key targetKey, string boostEffectText, out object[] parameters)
    {
        // The order is part of the contract with the texts: first the target's name, then the
        // effect.
        parameters = [UiLoca.NameOf(targetKey), boostEffectText];
        return ZoneKeyLookUp.GetArchetype(boostType) switch
        {
            ZoneArchetype.BuddyDropBoost => "AssignmentTooltip.BuddyUpBoostDescription",
            ZoneArchetype.ProductionAdditionalResourceBoosts => "BoostDescription.ProductionAdditionalResourceBoosts",
            ZoneArchetype.ProductionAmountBoost => "BoostDescription.ProductionAmountBoost",
            ZoneArchetype.ProcessSpeedBoost => "BoostDescription.ProcessSpeedBoost",
            _ => UiLoca.LocaDescription(boostType),
        };
    }

    /// <summary>
    /// Archetypes without a case of their own get the process speed headline, BuddyDropBoost
    /// included.
    /// </summary>
    public static string GetBoostHeadlineKey(ZoneArchetype boostType) => boostType switch
    {
        ZoneArchetype.ProductionAdditionalResourceBoosts => "AssignmentTooltip.RefundProductionHeadline",
        ZoneArchetype.ProductionAmountBoost => "AssignmentTooltip.DoubleProductionHeadline",
        _ => "AssignmentTooltip.ProcessSpeedHeadline",
    };

    /// <summary>
    /// Arguments are evaluated from left to right, so the parameters are set by the first one
    /// before the second one passes them on.
    /// </summary>
    public static string GetBoostDescriptionText(Key boostType, Key targetKey, string boostEffectText) =>
        Loca.GetText(GetBoostDescriptionKeyAndParameters(boostType, targetKey, boostEffectText, out var parameters), parameters);
}
