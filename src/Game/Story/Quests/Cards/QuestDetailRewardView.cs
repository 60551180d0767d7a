namespace Pallmere.Game.Story;

/// <summary>Shows a reward that is explained in a tooltip.</summary>
public sealed class QuestDetailRewardView : QuestOverviewRewardView
{
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    public UiViewType GenericInfoTooltip = null!;
    public UiViewType LimitedProductionTooltip = null!;

    /// <summary>The tooltip for production, which only large rewards have.</summary>
    public UiViewType? AutoProductionTooltip;

    public override void SetData(Key rewardType, int amount)
    {
        base.SetData(rewardType, amount);
        TooltipSource.ZoneTypeSource = rewardType;
        TooltipSource.TooltipView = ZoneKeyLookUp.GetArchetype(rewardType) switch
        {
            ZoneArchetype.LimitedProductionBuildingType => LimitedProductionTooltip,
            ZoneArchetype.AutoProduction => AutoProductionTooltip ?? GenericInfoTooltip,
            _ => GenericInfoTooltip,
        };
    }
}
