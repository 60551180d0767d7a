/*
 * Set fills the whole view for one cost. The bar is a snapshot of the player's items and stays as
 * it is until the next call.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows one cost of a landmark's step, and how much of it the player has.</summary>
public sealed class VisualProgressionCostView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public ZoneTypeImage CostIcon = null!;
    [UiRef] public ProgressBarSizeDeltaView CostProgress = null!;
    [UiRef] public Label CostAmount = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;

    public void Set(Key type, int amount)
    {
        CostIcon.ZoneType = TooltipSource.ZoneTypeSource = type;
        TooltipSource.NeededAmount = amount;
        CostAmount.Text = StringViewFormatter.IntToStringSeparator(amount);
        // The float cast keeps the fraction: 30 owned of 40 fill 0.75, and a surplus is capped at
        // a full bar.
        CostProgress.SetPercentageInstantly(
            Math.Min(1, InfoService.Player.Items.GetAmount(type, TimeService.GetDateTimeNow()) / (float)amount));
    }
}
