/*
 * Tells the tooltip service which view to open for each kind of tooltip, with view types that are
 * looked up by name.
 */
using static Pallmere.Shared.Ui.ViewTypes.UiViewTypes;

namespace Pallmere.Content.Ui;

internal static class TooltipContent
{
    /// <summary>
    /// Property and view names aren't always equal: GenericInfoTooltipInfo opens
    /// GenericHintTooltip. Check the string, not the property, when renaming a view.
    /// </summary>
    public static void AddTo(ContentBuilder content) => content.Services.PallmereTooltipService = new PallmereTooltipService
    {
        GenericInfoTooltip = Get("GenericInfoTooltip"),
        GenericInfoTooltipInfo = Get("GenericHintTooltip"),
        LimitedProductionTooltip = Get("LimitedProductionTooltip"),
        AutoProductionTooltip = Get("AutoProductionTooltip"),
        GiftableTreasureTooltip = Get("GiftableTreasureTooltip"),
        BuildableTreasureTooltip = Get("BuildableTreasureTooltip"),
        GenericRewardTooltip = Get("GenericRewardTooltip"),
        MilestoneTooltip = Get("MilestoneTooltip"),
        CostumeTooltip = Get("CostumeTooltip"),
        GuidanceTooltip = Get("GuidanceTooltip"),
        ScreenTransitionTooltipView = Get("ScreenTransitionTooltip"),
    };
}
