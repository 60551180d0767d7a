/*
 * Shows a character's levels in a culled list and, after a short wait, scrolls to the highest one
 * reached. OnLoaded has to run before SetInitialData, since it creates _rows, and _data must be
 * set before _rows.Show, since the row callback reads it. Closing stops the scroll routine first,
 * and only then does OnClosed clear the list that the routine works on.
 */
namespace Pallmere.Game.People;

public sealed record NpcGachaRewardTooltipOverlayViewUiData(
    Key NpcKey, int CurrentLevel, IReadOnlyList<ZoneLevelDefinition> LevelDefinitions) : IUiData;

/// <summary>Lists all levels of a character, with the last at the top. It scrolls to the current level.</summary>
public sealed class NpcGachaRewardTooltipOverlayView : GameUiView
{
    private const float OpeningSeconds = 0.25f;

    [UiRef] public DynamicCulledListLayouter DynamicCulledListLayouter = null!;
    [UiRef] public Template EntryTemplate = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button BackgroundCloseButton = null!;

    public float ScrollMaxVelocity = 250;
    public float ScrollMaxAcceleration = 100;
    public float ScrollMaxApproachFactor = 0.002f;
    public Vector2 ScrollRelativePosition = new(0.5f);

    private ListRows<NpcGachaMilestoneGroupItemView, ZoneLevelDefinition> _rows = null!;
    private NpcGachaRewardTooltipOverlayViewUiData _data = null!;

    public override void SetInitialData(IUiData? data)
    {
        _data = (NpcGachaRewardTooltipOverlayViewUiData)data!;
        var levels = _data.LevelDefinitions.Reverse().ToList();
        _rows.Show(levels);
        // With definitions in ascending order, the first unlocked entry of the reversed list is
        // the highest level reached. For levels 1 to 10 and a current level of 4 that is index 6.
        // At level 0 FindIndex gives -1, so the last index is used, which is level 1.
        if (levels.Count > 0)
            StartRoutine(ScrollTo(levels.FindIndex(IsUnlocked) is >= 0 and var reached ? reached : levels.Count - 1));
    }

    protected override void OnLoaded()
    {
        CloseButton.Clicked.Add(Close);
        BackgroundCloseButton.Clicked.Add(Close);
        _rows = new(
            DynamicCulledListLayouter, EntryTemplate, (row, level) =>
                row.InitData(_data.NpcKey, level.Level, level.LevelUpRewards ?? [], IsUnlocked(level)));
    }

    protected override void OnClosingView() => StopAllRoutines();

    protected override void OnClosed() => DynamicCulledListLayouter.ClearList();

    private bool IsUnlocked(ZoneLevelDefinition level) => _data.CurrentLevel >= level.Level;

    private IEnumerator ScrollTo(int lastUnlockedIndex)
    {
        yield return new WaitForSeconds(OpeningSeconds);
        // Starts from the last row, the lowest level, so that the scroll below moves up through
        // the levels already reached.
        DynamicCulledListLayouter.JumpTo(DynamicCulledListLayouter.LastItemIndex, Vector2.One);
        yield return DynamicCulledListLayouter.ScrollToRoutine(
            lastUnlockedIndex, ScrollRelativePosition, ScrollMaxVelocity, ScrollMaxAcceleration, ScrollMaxApproachFactor);
    }
}
