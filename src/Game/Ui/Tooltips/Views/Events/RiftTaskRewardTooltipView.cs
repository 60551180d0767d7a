namespace Pallmere.Game.Ui;

/// <summary>Shows the reward for each task in the current rift.</summary>
public sealed class RiftTaskRewardTooltipView : GameTooltipView
{
    [UiRef] public ImageWithNumber[] Rewards = [];

    protected override void Fill() => ShowRewards(
        Rewards, [new(Key.RiftPoints, InfoService.GameDesign.RiftGlobalConfig.TaskRiftPoints),
            .. Player.RiftInfo.GetRiftTaskRewards()]);
}
