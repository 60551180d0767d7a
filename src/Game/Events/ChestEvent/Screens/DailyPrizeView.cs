/*
 * Fills the daily prize box with image, amount, tooltip and drop target, and hides it when there
 * is no prize; the timer is run by the owning screen.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows what every chest may contain today, and how long this lasts.</summary>
public sealed class DailyPrizeView : Component
{
    private const string AmountPrefix = "x";

    [UiRef] public RewardImageWithTooltip DailyPrize = null!;
    [UiRef] public TimerWithColor DailyPriceTimer = null!;
    [UiRef(Optional = true)] public BrellowResourceDropTarget? ResourceDropTarget;
    public UiViewType Tooltip = null!;

    public void UpdateDailyPrize(ZoneIntData prize)
    {
        // A default zone type means no prize. The rest is skipped then, so the hidden box keeps
        // its former contents.
        SceneObject.ActiveSelf = prize.ZoneType != default;
        if (!SceneObject.ActiveSelf)
            return;
        ResourceDropTarget?.ResourceCategory = ResourceDropsView.GetFlyingResourceGroup(prize.ZoneType);
        ResourceDropTarget?.SubType = prize.ZoneType;
        DailyPrize.Set(prize, AmountPrefix);
        DailyPrize.TooltipSource.TooltipView = Tooltip;
        DailyPrize.TooltipSource.ZoneTypeSource = prize.ZoneType;
    }
}
