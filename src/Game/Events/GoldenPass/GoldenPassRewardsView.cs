/*
 * Builds one column per reward and moves the points, the highlight and the scroll position along
 * as the player earns more. ApplyNewEventModel must run before Show, since it fills _rewards and
 * Columns, which are matched by index. Show draws the old state from the model and has
 * UpdateModelAndView count up to the live progress in the next late update. When the progress bar
 * reaches a milestone, OnRewardUnlocked advances the model and moves the highlight.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the columns of the pass. It begins with the progress at the last visit and then counts up to the current one.</summary>
public sealed class GoldenPassRewardsView : GoldenPassTabView
{
    private const int ColumnForUnknownFocus = 1;
    private const float HeightOfAllLanes = 990, HeightOfOneLane = 430;

    [UiRef] public ImageWithNumber EventProgress = null!;
    [UiRef] public MilestoneProgressBar Progressbar = null!;
    [UiRef] public UiPooledItemsHandler RewardsContainer = null!;
    [UiRef] public SceneObject Lanes = null!;
    [UiRef] public SceneObject Scenery = null!;
    [UiRef] public Rectangle HighlightTransform = null!;
    [UiRef] public ScrollView RewardsScrollRect = null!;

    public float ProgressAnimationTime = 1;

    private List<ZoneGoldenPassRewardInfo> _rewards = [];
    private Tween? _highlightTween;
    private Tween? _progressCountTween;

    public IReadOnlyList<GoldenPassRewardColumnView> Columns { get; private set; } = [];

    private int LastColumn => Model.LastUnlockedRewardColumnIndex;

    public override void OnLoaded()
    {
        base.OnLoaded();
        Progressbar.MilestoneReachedEvent += _ => OnRewardUnlocked();
        Progressbar.ProgressAnimationTime = ProgressAnimationTime;
    }

    public override void ApplyNewEventModel()
    {
        _rewards = [.. Enumerable.Range(0, Pass.GetRewardCount()).Select(Pass.GetRewardInfo)];
        RewardsContainer.DespawnAll();
        Columns = _rewards.ConvertAll(_ => RewardsContainer.Spawn<GoldenPassRewardColumnView>());
        Progressbar.SetMilestones(_rewards.ConvertAll(static reward => reward.ProgressRequirement), Model.OverallProgressPoints);
        EventProgress.Set(Model.EventProgressType, Model.OverallProgressPoints);
    }

    /// <param name="focusOnReward">The reward to scroll to, or None for the last column that was reached.</param>
    public void Show(Key focusOnReward)
    {
        Appear();
        // Scrolling and the highlight read sizes further down, which are only right once the newly
        // activated tab has been laid out.
        LayoutQueue.RebuildNow((Rectangle)SceneObject.GetInParents<UiCanvas>()!.Transform);
        Progressbar.RebuildIfNecessary();
        Progressbar.SetProgress(Model.OverallProgressPoints, instantly: true);
        EventProgress.SetAmount(Model.OverallProgressPoints);
        UpdateRewards();
        SetHighlightProgress((LastColumn + 1f) / _rewards.Count);
        if (focusOnReward == Key.None)
            ScrollToPosition((float)LastColumn / _rewards.Count);
        else
            ScrollToIndex(FindColumn(focusOnReward));
        InNextLateUpdate(UpdateModelAndView);
        MessageHub.Subscribe<ZoneFinishedGoldenPassTaskEvent>(_ => UpdateModelAndView(), this);
    }

    public override void Hide()
    {
        base.Hide();
        _highlightTween?.Kill(complete: true);
        // Completing the count instead of just stopping it writes the final points to the model,
        // so the next Show starts from them.
        _progressCountTween?.Kill(complete: true);
    }

    /// <summary>
    /// Unlocks come first because UpdateRewards draws the lanes from them. SetProgress comes before
    /// Model.Update because it takes the start of its count from the model.
    /// </summary>
    public void UpdateModelAndView()
    {
        Model.UpdatePassUnlocks();
        SetProgress(Pass.GetActiveEventProgress());
        UpdateRewards();
        Model.Update();
    }

    private void SetProgress(int progress)
    {
        // A running count jumps to its goal first: if a count from 120 to 150 is cut off by a
        // progress of 170, the points become 150 and the new count goes from 150 to 170.
        _progressCountTween?.Kill(complete: true);
        Progressbar.SetProgress(progress, instantly: false);
        // Each step writes the rounded number back to the model, which therefore follows the
        // display until the count ends.
        _progressCountTween = Tween.Value(
            Model.OverallProgressPoints, progress, ProgressAnimationTime,
            points => EventProgress.SetAmount(Model.OverallProgressPoints = (int)MathF.Round(points))).For(this).Play();
    }

    private void UpdateRewards()
    {
        UpdateBuyButtons();
        Scenery.ActiveSelf = !ShowsPaidLanes;
        foreach (var part in Columns.Select(static column => column.SceneObject).Concat([Lanes, RewardsScrollRect.SceneObject]))
            part.Get<LayoutItem>()!.Height = ShowsPaidLanes ? HeightOfAllLanes : HeightOfOneLane;
        foreach (var (column, reward) in Columns.Zip(_rewards))
            column.UpdateReward(reward, Model, ShowsPaidLanes, lane => OnClaimRewardEvent(reward, lane));
    }

    private void OnRewardUnlocked()
    {
        Model.AdvanceCurrentRewardMilestone();
        Cheer();
        UpdateRewards();
        _highlightTween?.Kill(complete: true);
        // With 10 columns and LastColumn now at 3, the highlight grows from 0.3 to 0.4 of the
        // container's width.
        _highlightTween = Tween
            .Value((float)LastColumn / _rewards.Count, (LastColumn + 1f) / _rewards.Count, ProgressAnimationTime, SetHighlightProgress)
            .For(this).Play();
        // Dividing by the count less one maps the last column to 1, the far end. A single column
        // would divide by zero, so it gets 0.
        ScrollToPosition(_rewards.Count > 1 ? LastColumn / (_rewards.Count - 1f) : 0);
    }

    private void SetHighlightProgress(float share) =>
        HighlightTransform.SetSize(
            HighlightTransform.Size with { X = Math.Clamp(share, 0, 1) * ((Rectangle)RewardsContainer.Transform).Size.X });

    private int FindColumn(Key reward)
    {
        var lane = ZoneKeyLookUp.HasArchetypeType(reward, ZoneArchetype.BoostType)
            ? ZoneGoldenPassPassType.GoldenPass
            : ZoneGoldenPassPassType.EnergyPass;
        // FindLastIndex returns -1 if no column has this reward on the lane.
        return _rewards.FindLastIndex(column => column.GetReward(lane).ZoneType == reward) is var index and >= 0
            ? index
            : ColumnForUnknownFocus;
    }

    private void ScrollToIndex(int index)
    {
        var middle = (index + 0.5f) / _rewards.Count * RewardsScrollRect.Content.Size.X;
        // With 10 columns, a content width of 2000, a window of 600 and a range of 1400, index 4
        // has its middle at 900 and gives 600 / 1400, or about 0.43. The minimum of 1 avoids a
        // division by zero when there is nothing to scroll.
        ScrollToPosition((middle - RewardsScrollRect.Window.Size.X / 2) / Math.Max(1, RewardsScrollRect.Range.X));
    }

    private void ScrollToPosition(float share) =>
        RewardsScrollRect.NormalizedPosition = RewardsScrollRect.NormalizedPosition with { X = Math.Clamp(share, 0, 1) };

    private void OnClaimRewardEvent(ZoneGoldenPassRewardInfo column, ZoneGoldenPassPassType lane)
    {
        MessageHub.Publish(new ZoneClaimGoldenPassRewardAction { RewardId = column.EntityId, PassType = lane });
        if (Pass.CanRewardBeClaimed(column.EntityId, lane))
            UpdateRewards();
        else
            MessageHub.Publish(new ResourcesDroppedEvent(column.GetReward(lane)));
    }
}
