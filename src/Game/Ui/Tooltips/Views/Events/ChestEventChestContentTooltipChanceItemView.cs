/*
 * Shows one row of a chest's contents: the reward's icon, name and amount, its chance, and the
 * marks for special kinds. Setup is the single entry point and must run after every spawn, since a
 * pooled row still carries the values of its previous use.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows a possible find and its chance.</summary>
public sealed class ChestEventChestContentTooltipChanceItemView : Component
{
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public Label AmountText = null!;
    [UiRef] public Label ChanceText = null!;
    [UiRef] public LocalizedMeshText RewardName = null!;
    [UiRef] public SceneObject BackgroundColor = null!;
    [UiRef] public SceneObject DailyRewardLabel = null!;
    [UiRef] public SceneObject DailyRewardIcon = null!;
    [UiRef] public SceneObject FragmentRewardIcon = null!;

    public void Setup(Key rewardType, int rewardAmount, int chancePercent, bool showBackground, bool isDailyReward, bool isFragmentReward)
    {
        RewardIcon.ZoneType = rewardType;
        // This takes a localization key and not a finished text, unlike the labels below, which
        // get their strings directly.
        RewardName.Key = UiLoca.LocaName(rewardType);
        AmountText.Text = $"{rewardAmount}";
        ChanceText.Text = $"{chancePercent}%";
        BackgroundColor.ActiveSelf = showBackground;
        DailyRewardLabel.ActiveSelf = DailyRewardIcon.ActiveSelf = isDailyReward;
        FragmentRewardIcon.ActiveSelf = isFragmentReward;
    }
}
