/*
 * Chooses the template that draws a bubble above something in the world. AddTo goes through the
 * enum's values and asks TemplateOf for the ones without a template, then adds the types that are
 * seen only nearby.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService;
using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;

namespace Pallmere.Content.Ui;

internal static class BubbleContent
{
    public static void AddTo(ContentBuilder content)
    {
        // The ??= keeps a template that was set before this call, so a special bubble must be
        // registered earlier or overwrite this one later.
        foreach (var type in Enum.GetValues<GameWorldOverlayType>())
            content.Bubbles[type] ??= TemplateOf(type);
        content.Bubbles.SeenOnlyNearby.UnionWith(
            [NpcHomeNoNpcAssigned, VideoAdBlimp, VideoAdTimer, StageResourceLootBoost, BoatSignboard, ConstructionStep]);
    }

    /// <summary>
    /// A new enum value falls through to PlainBubble without an error.
    /// </summary>
    private static string TemplateOf(GameWorldOverlayType type) => type switch
    {
        ChestIndicator => "ChestBubble",
        CollectionComplete => "CollectionCompleteBubble",
        SeedActionFeedback => "SeedFeedbackBubble",
        DeductionFeedback => "DeductionBubble",
        LiftUpArrow => "LiftUpBubble",
        NpcHomeNoNpcAssigned => "EmptyHomeBubble",
        ConversionBlimp or VideoAdBlimp => "ProductionBlimp",
        WaitingSpinner => "WaitingBubble",
        DialogCallout => "CalloutBubble",
        ChestEncounter => "IconAndTextBubble",
        StageResourceLootBoost => "LootBoostBubble",
        ConstructionStep => "ConstructionStepBubble",
        _ => "PlainBubble",
    };
}
