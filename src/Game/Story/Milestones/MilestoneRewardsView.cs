/*
 * Builds a scrolling bar for one event and keeps its fill, gifts, arrows and currency icon
 * current. SetEventId spawns the gifts and resets the known view width, which makes Update lay out
 * the bar as soon as the view has a width. Update also watches the scroll position to switch the
 * arrows. Progress messages animate the fill, the scroll position and the gifts together, while
 * claim messages refresh only the icons. Positions are shares of the last milestone's requirement,
 * so the milestones have to come in ascending order.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows the milestones of an event on a long bar that scrolls sideways, with a gift at each of them.</summary>
public sealed class MilestoneRewardsView : Component, IUpdate
{
    /// <summary>The amount of progress that fits into the width of the view, or less if the gifts would overlap.</summary>
    public int BarPageAmount = 1500;

    /// <summary>
    /// A share of the scroll range: at 0.01 an arrow shows once at least 1% is left on its side.
    /// </summary>
    public float BarNavArrowThreshold = 0.01f;
    public float BarPaddingLeft = 15;
    public float BarPaddingRight = 30;
    public float ScrollRectAnimationTime = 0.4f;
    public float CurrencyIconShowDuration = 1;
    public Key LastMilestoneGiftAssetIcon;

    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;

    [UiRef] public ScrollView BarScrollRect = null!;
    [UiRef] public SceneObject BarContent = null!;
    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public UiPooledItemsHandler MilestoneRewardsPool = null!;
    [UiRef] public Button LeftButton = null!;
    [UiRef] public SceneObject LeftButtonGiftIndicator = null!;
    [UiRef] public Button RightButton = null!;
    [UiRef] public ZoneTypeImage EventCurrencyBarIcon = null!;

    private readonly List<MilestoneRewardView> _spawnedMilestones = [];
    private EntityId _activeEventId = EntityId.Invalid;
    /// <summary>
    /// The progress that the gifts were last drawn with. It can lag behind the real one during an
    /// animation, and the next animation starts from it.
    /// </summary>
    private uint _shownProgress;
    /// <summary>
    /// Zero forces a new layout in Update.
    /// </summary>
    private float _viewWidth;
    /// <summary>
    /// Starts at 1 because ScrollToProgress divides by it, possibly before the first layout.
    /// </summary>
    private float _barWidth = 1;
    private float _iconSecondsLeft;

    private IZoneMilestoneRewardsInfo Milestones => InfoService.Player.MilestoneRewardsInfo;

    private uint Progress => Milestones.GetCurrentProgress(_activeEventId);

    /// <summary>
    /// The amount at the full length of the bar. It is at least 1, so dividing by it works without
    /// gifts too, and it is a float, so whole amounts give fractions.
    /// </summary>
    private float LastAmount => Math.Max(1, _spawnedMilestones is [.., var last] ? last.Config.ProgressRequirement : 0);

    public void SetEventId(EntityId systemId)
    {
        // An animation of the previous event would otherwise go on to draw its progress on the new
        // gifts.
        Tween.KillAll(this);
        _activeEventId = systemId;
        _viewWidth = 0;
        MilestoneRewardsPool.DespawnAll();
        _spawnedMilestones.Clear();
        if (systemId.IsInvalid)
            return;
        var milestones = Milestones.GetAllMilestones(systemId);
        foreach (var (index, milestone) in milestones.Index())
        {
            _spawnedMilestones.Add(MilestoneRewardsPool.Spawn<MilestoneRewardView>());
            _spawnedMilestones[index].Setup(
                systemId, index == milestones.Count - 1 ? milestone with { Icon = LastMilestoneGiftAssetIcon } : milestone);
        }

        // Needs a pass of its own, since LastAmount reads the last gift in the list and is only
        // right once all are spawned. Requirements of 100 and 400 give shares of 0.25 and 1.
        _spawnedMilestones.ForEach(item => item.Place(item.Config.ProgressRequirement / LastAmount));
        RewardProgress.SetPercentageInstantly(Progress / LastAmount);
        RefreshMilestoneViews(Progress);
        UpdateEventCurrencyIcon();
    }

    public void Update()
    {
        if (_activeEventId.IsInvalid)
            return;
        if (_viewWidth != BarScrollRect.Window.Size.X)
            SetupProgressBar();
        var place = Math.Clamp(BarScrollRect.NormalizedPosition.X, 0, 1);
        // Taken before the countdown, so the icon is still updated in the frame in which the time
        // runs out.
        var wasPulsing = _iconSecondsLeft > 0;
        var leadsLeft = place >= BarNavArrowThreshold;
        // Without a scroll range there is nothing further right, whatever the position says.
        var leadsRight = BarScrollRect.Range.X > 0 && 1 - place >= BarNavArrowThreshold;
        _iconSecondsLeft -= wasPulsing ? Time.Delta : 0;
        RightButton.SceneObject.ActiveSelf = leadsRight;
        if (LeftButton.SceneObject.ActiveSelf == leadsLeft && !wasPulsing)
            return;
        LeftButton.SceneObject.ActiveSelf = leadsLeft;
        UpdateEventCurrencyIcon();
    }

    protected override void OnCreated()
    {
        // Goes to the lowest unclaimed gift if it lies before the current progress: with progress
        // 900 and an unclaimed gift at 300, it scrolls to 300. With no unclaimed gift, MaxValue
        // lets the progress win.
        LeftButton.Clicked.Add(() => ScrollToProgress(Math.Min(Progress, GetUnclaimedGiftProgress() ?? float.MaxValue) / LastAmount));
        RightButton.Clicked.Add(() => Scroll(1, ScrollRectAnimationTime));
    }

    protected override void OnEnabled()
    {
        MessageHub.Subscribe<ZoneMilestoneRewardProgressChangeEvent>(changed => IfShown(changed.SystemId, UpdateProgress), this);
        MessageHub.Subscribe<ZoneMilestoneRewardClaimedEvent>(claimed => IfShown(claimed.SystemId, UpdateEventCurrencyIcon), this);
    }

    protected override void OnDisabled()
    {
        Tween.KillAll(this);
        MessageHub.UnsubscribeAll(this);
    }

    /// <summary>
    /// Messages about other events are ignored.
    /// </summary>
    private void IfShown(EntityId systemId, Action refresh)
    {
        if (systemId == _activeEventId)
            refresh();
    }

    /// <summary>The width of the view is only known after the layout, and changes with the window.</summary>
    private void SetupProgressBar()
    {
        _viewWidth = BarScrollRect.Window.Size.X;
        // With a last amount of 4500, a page of 1500 and a view 800 wide, the bar is 2400 wide,
        // unless the gifts need more room.
        _barWidth = Math.Max(LastAmount / BarPageAmount * _viewWidth, LeastBarWidth());
        BarContent.Get<LayoutItem>()!.Width = _barWidth + BarPaddingLeft + BarPaddingRight;
        var bar = (Rectangle)RewardProgress.Transform;
        bar.OffsetMin = bar.OffsetMin with { X = BarPaddingLeft };
        bar.OffsetMax = bar.OffsetMax with { X = -BarPaddingRight };
        // Has to follow the new widths, which the target position depends on.
        ScrollToProgress(Progress / LastAmount);
    }

    /// <summary>Returns the width at which even the closest gifts lie side by side.</summary>
    private float LeastBarWidth()
    {
        var amounts = _spawnedMilestones.ConvertAll(static item => (float)item.Config.ProgressRequirement);
        // Equal amounts are left out, as a gap of zero would break the division below.
        var gaps = amounts.Zip(amounts.Skip(1), static (one, next) => next - one).Where(static gap => gap > 0).ToList();
        // Amounts of 100, 200 and 500 have a least gap of 100; gifts 60 wide then need 500 / 100 *
        // 60 = 300. Without a gap the result is 0 and the page amount decides.
        return gaps.Count > 0 ? LastAmount / gaps.Min() * ((Rectangle)_spawnedMilestones[0].Transform).Size.X : 0;
    }

    private void RefreshMilestoneViews(uint progress)
    {
        var unclaimed = Milestones.GetUnclaimedMilestones(_activeEventId);
        _shownProgress = progress;
        // A gift counts as claimed when the given progress has reached it and it isn't among the
        // unclaimed ones. During an animation that progress is the one shown, so gifts further
        // along have neither tick nor button yet.
        foreach (var item in _spawnedMilestones)
            item.Refresh(progress >= item.Config.ProgressRequirement && !unclaimed.Contains(item.Config.EntityId), progress);
        if (_spawnedMilestones is not [.., var last] || progress == last.Config.ProgressRequirement)
            return;
        // The first gift not yet passed shows the count: with gifts at 100 and 400, a progress of
        // 250 reads "250/400". Beyond the last gift, the last one shows it.
        var active = _spawnedMilestones.Find(item => item.Config.ProgressRequirement >= progress) ?? last;
        active.Requirement.Text = $"{progress}/{active.Config.ProgressRequirement}";
    }

    /// <summary>
    /// The cast to a nullable type makes Min return null for an empty list instead of throwing.
    /// </summary>
    private float? GetUnclaimedGiftProgress() => _spawnedMilestones
        .Where(item => Milestones.GetUnclaimedMilestones(_activeEventId).Contains(item.Config.EntityId))
        .Min(static item => (float?)item.Config.ProgressRequirement);

    private void UpdateProgress()
    {
        Tween.KillAll(this);
        RewardProgress.SetPercentage(Progress / LastAmount);
        ScrollToProgress(Progress / LastAmount);
        // The gifts change when the bar reaches them.
        Tween.Value(_shownProgress, Progress, RewardProgress.FillSpeed, shown => RefreshMilestoneViews((uint)MathF.Round(shown)))
            .With(RewardProgress.FillAnimationEase).For(this).Play();
        // Update sees the running time in its next call and shows the icon, even beside the left
        // arrow.
        _iconSecondsLeft = CurrencyIconShowDuration;
    }

    private void UpdateEventCurrencyIcon()
    {
        // The icon gives way to the left arrow, except shortly after progress was made.
        EventCurrencyBarIcon.SceneObject.ActiveSelf = _iconSecondsLeft > 0 || !LeftButton.SceneObject.ActiveSelf;
        LeftButtonGiftIndicator.ActiveSelf = Milestones.GetUnclaimedMilestones(_activeEventId).Count > 0;
    }

    /// <summary>
    /// Shifts the target towards the middle of the window. With a view of 800 and a bar of 2400, a
    /// share of 0.25 gives about 0.17 and 0.75 gives about 0.83; a share of 0 would fall below the
    /// range and is clamped to 0.
    /// </summary>
    private void ScrollToProgress(float share) =>
        Scroll(Math.Clamp(share - (0.5f - share) * _viewWidth / _barWidth, 0, 1), RewardProgress.FillSpeed);

    private void Scroll(float place, float seconds)
    {
        BarScrollRect.StopMovement();
        Tween.Value(() => BarScrollRect.NormalizedPosition.X, place, seconds, x => BarScrollRect.NormalizedPosition = new Vector2(x, 1))
            .For(BarScrollRect).Play();
    }
}
