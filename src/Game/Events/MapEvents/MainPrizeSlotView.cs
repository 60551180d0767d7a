/*
 * Fills one slot with a prize's reward, progress and guidance button. The caller must pass a prize
 * with at least one reward unless it has special milestones, because the first reward is read
 * without a check.
 */
namespace Pallmere.Game.Events;

public sealed class MainPrizeSlotView : Component
{
    [UiRef] public RewardImageWithTooltip RewardImage = null!;
    [UiRef] public CheckMarkView Reached = null!;
    [UiRef] public LocalizedMeshText Title = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public UiPooledItemsHandler StarMilestones = null!;

    private Action? _onGuidanceClickedAction;

    public void UpdateView(MapEventSource source, MainPrizeType prize, Action onGuidanceClickedAction)
    {
        var info = source.Info;
        var special = prize == MainPrizeType.StarRating ? source.SpecialMilestones : [];
        var progress = info.GetMainPrizeProgress(prize);
        var goal = info.GetMainPrizeGoalAmount(prize);
        _onGuidanceClickedAction = onGuidanceClickedAction;
        Title.Key = $"MapEvent.Prize.{prize}";
        // Shows the reward of the first milestone still ahead, or the last one when all are
        // reached. With milestones at 5, 10 and 15 and a progress of 10, it is the one at 15, and
        // only the third star is grey.
        RewardImage.Set(new ZoneIntData(special.Count == 0
            ? info.GetMainPrizeReward(prize)[0]
            : special.FirstOrDefault(next => next.ProgressRequirement > progress, special[^1]).Rewards[0].ZoneType, 1));
        RewardImage.SetCustomText("");
        Reached.Show(info.IsMainPrizeReached(prize));
        ProgressBar.SceneObject.ActiveSelf = goal > 0;
        ProgressBar.Show(Math.Min(progress, goal), goal);
        StarMilestones.Show(
            special, (Image star, ZoneMilestoneEntryConfig milestone) => star.IsGrey = progress < milestone.ProgressRequirement);
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(() => _onGuidanceClickedAction?.Invoke());
}
