/*
 * Names the recipe and passes its unlock level to a fixed description text.
 */
namespace Pallmere.Game.Ui;

public sealed class LockedRecipeTooltipView : HeadedTooltipView
{
    protected override void Fill() =>
        ShowHeader(UiLoca.LocaName(ZoneType), "ui.tooltip.lockedRecipeTooltip", null, [Player.Unlocks.GetUnlockLevel(ZoneType)]);
}
