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
