namespace Pallmere.Game.MergeBoard;

/// <summary>Also shows what the player gets for collecting the item.</summary>
public sealed class MergeTwoChainInfoCollectableView : BaseMergeTwoChainInfoView
{
    [UiRef] public ImageWithNumber Reward = null!;

    protected override void UpdateUi()
    {
        if (InfoService.GameDesign.MergeTwoCollectableConfigs.TryGet(ItemType) is { CollectableEntries: [var reward, ..] })
            Reward.Set(reward, "+");
    }
}
