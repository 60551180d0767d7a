/*
 * Fills one row of the level comparison with a boost's building and its strength at two levels.
 * The boost only determines the kind and the building. The strengths come from the best boost of
 * that kind that the character has for the building at each level, read from the design table for
 * the kind.
 */
namespace Pallmere.Game.People;

/// <summary>Shows one boost of a character, now and at a later level.</summary>
public sealed class NpcBenefitsBoostsGroupItemView : CharacterWidget
{
    [UiRef] public LocalizedMeshText BuildingText = null!;
    [UiRef] public LocalizedMeshText BoostDescriptionText = null!;
    [UiRef] public Label CurrentBoostPercentageText = null!;
    [UiRef] public Label TargetBoostPercentageText = null!;

    public Color TargetBoostStaysTextColor;
    public Color TargetBoostImprovesTextColor;

    public void Set(Key boost, Key npcKey, int currentLevel, int targetLevel)
    {
        var kind = ZoneKeyLookUp.GetArchetype(boost);
        var building = Player.NpcGachaBoost.GetBoostTargetType(boost);
        // Other kinds have no table here, so the row keeps its earlier content. The last case in
        // StrengthAt relies on this check.
        if (!CharacterQuestions.BoostTypes.Contains(kind))
            return;

        var current = StrengthAt(currentLevel);
        var target = StrengthAt(targetLevel);
        BuildingText.Key = UiLoca.LocaName(building);
        BoostDescriptionText.Key = NpcGachaLocaHelper.GetBoostHeadlineKey(kind);
        // A strength of 0 means that no boost is unlocked yet, so the text is fixed and not
        // formatted as a boost.
        CurrentBoostPercentageText.Text = current > 0 ? BoostInfo.GetBoostEffectText(current, 0, kind) : "0%";
        TargetBoostPercentageText.Text = BoostInfo.GetBoostEffectText(target, 0, kind);
        // Going from 10 to 15 uses the colour for an improvement, while 15 to 15 uses the one for
        // no change.
        TargetBoostPercentageText.Color = current < target ? TargetBoostImprovesTextColor : TargetBoostStaysTextColor;

        int StrengthAt(int level) => kind switch
        {
            ZoneArchetype.ProcessSpeedBoost => Read(InfoService.GameDesign.ProcessSpeedBoosts, level),
            ZoneArchetype.ProductionAmountBoost => Read(InfoService.GameDesign.ProductionAmountBoosts, level),
            _ => Read(InfoService.GameDesign.ProductionAdditionalResourceBoosts, level),
        };

        // The type parameter lets the three tables share one lookup although each has its own
        // config type. If nothing is unlocked at the level, the strength is 0.
        int Read<T>(IZoneListReadAccess<T, Key> table, int level) where T : struct, IZoneBoostConfig =>
            Player.NpcGachaBoost.TryGetHighestUnlockedBoostConfigForNpcLevel(npcKey, building, level, out var config, table)
                ? config.GetStrength()
                : 0;
    }
}
