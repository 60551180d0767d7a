/*
 * Fills a card with a building and its fragments, and lets the progress bar run from the count
 * before the reward to the count after it.
 */
namespace Pallmere.Game.Goods;

/// <summary>Shows fragments of a building, and how many of them the player has now.</summary>
public sealed class FragmentRewardItemView : RewardScreenItemView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public ZoneTypeImage FragmentIcon = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public SceneObject ProgressBarGlow = null!;

    public void SetData(Key fragmentKey, int amount, bool rewardAlreadyApplied)
    {
        var building = InfoService.GameDesign.Fragments.Get(fragmentKey).Building;
        Fill(building, $"+{amount}", fragmentKey);
        FragmentIcon.ZoneType = fragmentKey;

        var fragments = InfoService.Player.FragmentInfo;
        var required = fragments.GetRequiredFragmentsForBuilding(building).Value;
        // Brings both cases to the same total: 7 owned with 3 already applied gives 7, and so does
        // 4 owned with 3 to come.
        var after = fragments.GetAmount(fragmentKey) + (rewardAlreadyApplied ? 0 : amount);
        // Starts at the old count, here 4 of 10. The cast avoids an integer division, which would
        // give 0.
        ProgressBar.SetPercentageInstantly((float)(after - amount) / required);
        ProgressBar.ShowCount(after, required, animated: true);
        ProgressBarGlow.ActiveSelf = after > required;
    }
}
