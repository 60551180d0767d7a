/*
 * Combines the gift's own name with one fixed description key.
 */
namespace Pallmere.Game.Ui;

[Spare]
public sealed class LockedGiftTooltipView : HeadedTooltipView
{
    protected override void Fill() => ShowHeader(UiLoca.LocaName(ZoneType), "ui.tooltip.lockedGiftTooltip");
}
