/*
 * Maps a progress value first to a part of the background and then to pixels. SetMilestones stores
 * the values and schedules a build; it must come before SetProgress, which changes the progress at
 * once or by a tween. A build activates the pieces, forces a layout pass, and then places the
 * labels and sizes the fill from the measured widths. If the bar is inactive when the scheduled
 * build runs, RebuildIfNecessary has to be called later. Pieces and labels are pooled: they are
 * hidden and used again, not destroyed.
 */
namespace Pallmere.Game.Ui;

/// <summary>
/// A bar with equally long parts between its milestones, however far apart their values are, and a label at each milestone.
/// </summary>
public sealed class MilestoneProgressBar : Component, ILateUpdate
{
    [Install] public ITickProvider TickProvider = null!;

    /// <summary>The background of the bar.</summary>
    [UiRef] public Rectangle ProgressBar = null!;
    [UiRef] public Rectangle ProgressBarProgressImage = null!;
    [UiRef] public Rectangle LabelsContainer = null!;
    [UiRef] public Rectangle BackgroundContainer = null!;
    [UiRef] public Rectangle BackgroundElementStart = null!;
    [UiRef] public Rectangle BackgroundElementMid = null!;
    [UiRef] public Rectangle BackgroundElementEnd = null!;

    /// <summary>The first label, of which the others are copies.</summary>
    [UiRef] public MilestoneProgressbarLabel LabelPrefab = null!;
    public Vector2 ProgressBarOffset = new(5, 0);
    public int StartEndLabelHorizontalOffset = 20;
    public float ProgressAnimationTime = 1;

    /// <summary>
    /// Begins with the start piece and ends with the end piece; copies of the middle one are
    /// inserted between them. SegmentWidth relies on this order.
    /// </summary>
    private readonly List<Rectangle> _backgroundElementsPool = [];
    private readonly List<MilestoneProgressbarLabel> _labelViews = [];
    private List<int> _milestoneValues = [];
    private bool _isInitialized;
    private bool _isRebuilt;
    /// <summary>
    /// Index of the last milestone that counts as passed, or -1 while progress is below the first.
    /// </summary>
    private int _lastMilestoneIndex;
    private int _currentProgress;
    private float _builtWidth;
    private Tween? _sequence;

    /// <summary>Raised with the index of each milestone that an animated change passes.</summary>
    public event Action<int>? MilestoneReachedEvent;

    /// <summary>The values that <see cref="ClearLayoutAndRebuild"/> shows.</summary>
    public List<int> SegmentLabels { get; set; } = [0, 100];

    /// <param name="milestoneProgressRequirements">The values of the milestones in ascending order. The bar begins at the first.</param>
    /// <param name="initialProgress">The progress up to which milestones count as passed. <see cref="SetProgress"/> fills the bar.</param>
    public void SetMilestones(List<int> milestoneProgressRequirements, int initialProgress)
    {
        ClearLayout();
        _milestoneValues = milestoneProgressRequirements;
        _isInitialized = true;
        _isRebuilt = false;
        // Milestones up to the initial progress are marked as passed here, so a later animation
        // raises no event for them.
        _lastMilestoneIndex = GetLastMilestoneFromProgress(initialProgress);
        TickProvider.TriggerDelayed(DoLayoutRebuildAndUpdate);
    }

    public void SetProgress(int progressPoints, bool instantly)
    {
        if (!_isInitialized)
            throw new InvalidOperationException("Component MilestoneProgressBar was not initialized yet.");
        // Completing the earlier tween first lets the new one start from the value that the
        // earlier one was heading for.
        _sequence?.Kill(complete: true);
        if (instantly)
        {
            _currentProgress = progressPoints;
            UpdateInstantly();
            return;
        }

        _sequence = Tween.Value(_currentProgress, progressPoints, ProgressAnimationTime, value => _currentProgress = (int)MathF.Round(value))
            .OnUpdate(OnUpdate).For(this).Play();
    }

    /// <summary>Builds the bar for a screen that has just become visible, because nothing is built while the bar is inactive.</summary>
    public void RebuildIfNecessary()
    {
        if (!_isRebuilt)
            DoLayoutRebuildAndUpdate();
    }

    public void DoLayoutRebuildAndUpdate()
    {
        // The call may be a delayed one, so the bar can have been destroyed or hidden since.
        // _isRebuilt then stays false, and RebuildIfNecessary can still build.
        if (!this.IsAlive() || !SceneObject.IsActive)
            return;
        RebuildLayout();
        _isRebuilt = true;
    }

    public void ClearLayoutAndRebuild()
    {
        _milestoneValues = SegmentLabels;
        ClearLayout();
        RebuildLayout();
    }

    public void UpdateInstantly()
    {
        // Searching for the index anew skips the events of milestones that an instant change
        // passes.
        _lastMilestoneIndex = GetLastMilestoneFromProgress(_currentProgress);
        UpdateProgressBar();
    }

    /// <summary>The parts follow the width of the window.</summary>
    public void LateUpdate()
    {
        if (_isRebuilt && BackgroundContainer.Size.X != _builtWidth)
            RebuildLayout();
    }

    protected override void OnCreated() => ClearLayout();

    private void ClearLayout()
    {
        if (_labelViews.Count == 0)
        {
            _backgroundElementsPool.AddRange([BackgroundElementStart, BackgroundElementMid, BackgroundElementEnd]);
            _labelViews.Add(LabelPrefab);
        }

        _backgroundElementsPool.ForEach(static piece => piece.SceneObject.ActiveSelf = false);
        _labelViews.ForEach(static label => label.SceneObject.ActiveSelf = false);
    }

    private void RebuildLayout()
    {
        RebuildProgressbarWithSegments();
        while (_labelViews.Count < _milestoneValues.Count)
            _labelViews.Add(LabelPrefab.Instantiate(LabelsContainer.SceneObject));
        UpdateLabels();
        UpdateProgressBar();
        ProgressBarProgressImage.AnchoredPosition = ProgressBarOffset;
    }

    private void RebuildProgressbarWithSegments()
    {
        var pieces = _backgroundElementsPool;
        while (pieces.Count < _milestoneValues.Count - 1)
        {
            var copy = BackgroundElementMid.SceneObject.Template!.Instantiate(BackgroundContainer.SceneObject);
            copy.SiblingIndex = 1;
            pieces.Insert(1, (Rectangle)copy.Transform);
        }

        // With n milestones, n - 1 pieces are shown: the first n - 2 of the pool and the end
        // piece. In a pool of three, three milestones show pieces 0 and 2, and two show only piece
        // 2.
        for (var i = 0; i < pieces.Count; i++)
            pieces[i].SceneObject.ActiveSelf = i < _milestoneValues.Count - 2 || i == pieces.Count - 1;
        // The widths are read right afterwards, here and for the labels and the fill, so the
        // layout must be up to date now.
        LayoutQueue.RebuildNow((Rectangle)Transform);
        _builtWidth = BackgroundContainer.Size.X;
    }

    private void UpdateLabels()
    {
        var last = _milestoneValues.Count - 1;
        for (var i = 0; i <= last; i++)
        {
            // The first label starts at its milestone, the last ends there and the others are
            // centred on it. With three parts of 100, the labels are 100 wide and begin at 0, 50,
            // 150 and 200.
            var (alignment, offset, left) = i == 0 ? (Alignment.Start, StartEndLabelHorizontalOffset, 0f)
                : i == last ? (Alignment.End, -StartEndLabelHorizontalOffset, 1)
                : (Alignment.Center, 0, 0.5f);
            var width = SegmentWidth(Math.Min(i, last - 1));
            ((Rectangle)_labelViews[i].Transform).SetInset(Axis.Horizontal, WidthBefore(i) - left * width, width);
            _labelViews[i].SetTextAlignment(alignment);
            _labelViews[i].SetHorizontalOffset(offset);
            _labelViews[i].UpdateView(_milestoneValues[i]);
        }
    }

    private void UpdateProgressBar()
    {
        // Math.Clamp throws if the upper limit is below the lower, so a negative maximum width is
        // raised to 0.
        var width = Math.Clamp(GetVisualHorizontalProgressInPixels(_currentProgress), 0, Math.Max(0, CalculateProgressbarMaxWidth()));
        ProgressBarProgressImage.SetSize(ProgressBarProgressImage.Size with { X = width });
    }

    private void OnUpdate()
    {
        // One update can pass several milestones, so the loop raises the event for each of them in
        // ascending order.
        while (IsNextMilestoneReached())
        {
            _lastMilestoneIndex++;
            MilestoneReachedEvent?.Invoke(_lastMilestoneIndex);
        }

        UpdateProgressBar();
    }

    private int GetLastMilestoneFromProgress(int progress)
    {
        // With milestones at 0, 100 and 500, a progress of 100 gives 1 and a progress of -5 gives
        // -1.
        var index = -1;
        while (index + 1 < _milestoneValues.Count && _milestoneValues[index + 1] <= progress)
            index++;
        return index;
    }

    private bool HasReachedLastMilestone() => _lastMilestoneIndex >= _milestoneValues.Count - 1;

    private bool IsNextMilestoneReached() => !HasReachedLastMilestone() && _currentProgress >= _milestoneValues[_lastMilestoneIndex + 1];

    private float CalculateProgressbarMaxWidth()
    {
        var shift = ProgressBar.AnchoredPosition.X;
        return BackgroundContainer.Size.X + ProgressBar.SizeDelta.X - shift - 2 * (shift + ProgressBarOffset.X);
    }

    /// <summary>
    /// Returns the length of the filled part. It searches for the part of the bar each time, so that it is also right when progress falls.
    /// </summary>
    private float GetVisualHorizontalProgressInPixels(int progress)
    {
        var segment = GetLastMilestoneFromProgress(progress);
        if (segment < 0)
            return 0;
        if (segment == _milestoneValues.Count - 1)
            return CalculateProgressbarMaxWidth();
        // With milestones at 0, 100 and 500, a progress of 300 lies in segment 1 with a share of
        // 200 / 400 = 0.5, so the fill covers the first part and half of the second. The search
        // stops at a milestone whose successor is above the progress, so the divisor is positive
        // even if two milestones are equal.
        var share = (float)(progress - _milestoneValues[segment]) / (_milestoneValues[segment + 1] - _milestoneValues[segment]);
        return WidthBefore(segment) + share * SegmentWidth(segment);
    }

    private float WidthBefore(int milestone)
    {
        var width = 0f;
        for (var i = 0; i < milestone; i++)
            width += SegmentWidth(i);
        return width;
    }

    /// <summary>
    /// The last segment is the end piece, even when it is the only one. Segments between the first
    /// and the last share the width of the piece at pool index 1.
    /// </summary>
    private float SegmentWidth(int segment) =>
        (segment >= _milestoneValues.Count - 2 ? BackgroundElementEnd : _backgroundElementsPool[Math.Min(segment, 1)]).Size.X;
}
