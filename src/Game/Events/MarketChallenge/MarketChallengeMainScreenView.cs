/*
 * Hosts the two tabs of the Market Days window. A tab named in the data takes precedence, then the
 * progress tab if milestones are unclaimed, and otherwise the current tab stays.
 */
namespace Pallmere.Game.Events;

public sealed class MarketChallengeMainScreenView : EventTabWindow<MarketChallengeMainScreenView.TabType>
{
    [UiRef] public MarketChallengeProgressView ProgressTab = null!;

    public enum TabType
    {
        RewardProgress = 0,
        Ranking = 1,
    }

    protected override TabType ChooseTab(IUiData? data) => data is UiData { TabToFocus: { } wanted } ? wanted
        : Player.MarketChallengeInfo.GetMilestonesInfo().UnclaimedMilestones is [_, ..] ? TabType.RewardProgress
        : CurrentTab;

    protected override void ShowTab(TabType tab)
    {
        // Show also requests the claim of reached milestones, so it mustn't run for the ranking.
        if (tab == TabType.RewardProgress)
            ProgressTab.Show();
    }

    public readonly record struct UiData(TabType? TabToFocus) : IUiData;
}
