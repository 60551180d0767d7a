namespace Pallmere.Game.Story;

/// <summary>Shows a reward. If it is a building that produces something, a bubble shows the product.</summary>
public sealed class QuestOverviewMainRewardView : QuestOverviewRewardView
{
    [Install] public IInfoService InfoService = null!;
    [UiRef] public SceneObject ProductionBubble = null!;
    [UiRef] public ZoneTypeImage ProducedGood = null!;
    public Key MultiProductionIconType = Key.Gift;

    public override void SetData(Key rewardType, int amount)
    {
        base.SetData(rewardType, amount);
        ProductionBubbleHelper.UpdateProductionBubble(InfoService, ProductionBubble, ProducedGood, rewardType, MultiProductionIconType);
    }
}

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
