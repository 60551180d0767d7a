/*
 * Adds the boosts of a reward to its base amount, and hands the same data to the tooltip source,
 * if there is one, so that it can list them.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows a reward including its boosts, in another colour if there are any.</summary>
public sealed class BoostAmountView : Component
{
    [UiRef] public ZoneTypeImage ResourceIcon = null!;
    [UiRef] public Label AmountLabel = null!;
    [UiRef(Optional = true, Own = true)] public TooltipSource? TooltipSource;
    public Color BoostedColor;

    public void SetData(BoostedTooltipViewData boostTooltipData)
    {
        var boost = boostTooltipData.Boosts.Sum(static boost => boost.Amount);
        var total = $"{boostTooltipData.BaseAmount + boost}";
        ResourceIcon.ZoneType = boostTooltipData.ZoneType;
        // The sum decides the colour: 10 with a boost of 5 gives a coloured 15, with no boosts a
        // plain 10.
        AmountLabel.Text = boost == 0 ? total : TextUtils.GetFormattedRichText(total, BoostedColor);
        TooltipSource?.ToolTipAdditionalData = boostTooltipData;
        TooltipSource?.ZoneTypeSource = boostTooltipData.ZoneType;
    }
}
