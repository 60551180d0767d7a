/*
 * Heads the tooltip with the item's name and its task text, or its description if there is no task
 * text, and closes the current screen once guidance has succeeded.
 */
using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Ui;

/// <summary>Tells the player what to do with an item.</summary>
public sealed class TaskGuidanceTooltipView : GuidanceTooltipView
{
    protected override void Fill() =>
        ShowHeader(UiLoca.LocaName(ZoneType), Loca.HasKey(UiLoca.LocaTask(ZoneType))
            ? UiLoca.LocaTask(ZoneType)
            : UiLoca.LocaDescription(ZoneType));

    protected override void LeaveScreen() => MessageHub.Publish(new CloseCurrentScreenCommand());
}
