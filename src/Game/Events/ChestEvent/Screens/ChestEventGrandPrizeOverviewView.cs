/*
 * Shows the current round's grand prizes with prices, round numbers and overall progress. Opening
 * adds up what was collected, fills the pooled row and then scrolls to the next prize. Each update
 * compares the last item with the visible strip to toggle the button that scrolls there.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the grand prizes of this round in a row. If the last one isn't visible, a copy of it is shown at the edge.</summary>
public sealed class ChestEventGrandPrizeOverviewView : EventScreenView, IUpdate
{
    [Install] public ITickProvider TickProvider = null!;
    [UiRef] public UiPooledItemsHandler ItemLayoutGroup = null!;
    [UiRef] public LocalizedMeshText[] PastCycles = [];
    [UiRef] public LocalizedMeshText CurrentCycle = null!;
    [UiRef] public LocalizedMeshText[] FutureCycles = [];
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public LocalizedMeshText SubtitleText = null!;
    [UiRef] public ScrollView ScrollRect = null!;
    [UiRef] public ChestEventGrandPrizeItem FloatingGrandPrize = null!;
    [UiRef] public Button ScrollToLastButton = null!;

    public float ScrollDurationSeconds = 0.5f;

    private IZoneChestEventInfo Info => Player.ChestEvents;

    private IReadOnlyList<Component> Items => ItemLayoutGroup.SpawnedItems;

    public void Update()
    {
        if (Items.Count == 0)
            return;
        var lastPrize = ScreenSpaceUtil.RectTransformToVirtualCameraSpace((Rectangle)Items[^1].Transform, Canvas, default).X;
        var stripEnd = ScreenSpaceUtil.RectTransformToVirtualCameraSpaceRect(ScrollRect.Rectangle, Canvas, default);
        ScrollToLastButton.SceneObject.ActiveSelf = lastPrize > stripEnd.X + stripEnd.Width;
    }

    protected override void OnLoaded() =>
        ScrollToLastButton.Clicked.Add(() => ScrollRect.ScrollTo((Rectangle)Items[^1].Transform, ScrollDurationSeconds));

    protected override void OnOpeningView()
    {
        var prizes = Info.GetActiveEventGrandPrizeConfig();
        var next = Info.GetNextGrandPrizeIndex();
        var config = Info.GetActiveEventConfig();
        var cost = config.GrandPrizeProgressCost;
        var currency = config.EventProgressCurrency;
        // The won prizes are added back to the progress towards the next one. With cost 100, next
        // 2 and progress 30, collected is 230: prizes 0 and 1 show as won, prize 2 shows 230/300
        // and prize 3 shows 400.
        var collected = Info.GetActiveEventProgressAmount() + next * cost;

        ItemLayoutGroup.Show(prizes.Index(), (ChestEventGrandPrizeItem item, (int Index, ZoneIntData Prize) entry) =>
        {
            var needed = cost * (entry.Index + 1);
            item.Show(entry.Prize, currency, entry.Index < next ? null : entry.Index == next ? $"{collected}/{needed}" : $"{needed}");
        });
        TickProvider.TriggerDelayed(() => ScrollRect.ScrollTo((Rectangle)Items[next].Transform));
        FloatingGrandPrize.Show(prizes[^1], currency, $"{collected}/{prizes.Count * cost}");
        var endless = Info.GetTotalCompletedGrandPrizes() - config.FirstGrandPrizes.Count;
        // The first prizes form round one, and later rounds are counted by division. With 5 first
        // prizes, 5 per round and 12 won, endless is 7 and 2 rounds are completed. Negative values
        // are caught first, because -3 / 5 is 0 and would count one round.
        ShowCycles(endless < 0 ? 0 : 1 + endless / prizes.Count);
        SubtitleText.SetParameters(UiLoca.NameOf(currency, cost));
        ProgressBar.SetPercentageInstantly((float)collected / (prizes.Count * cost));
        ProgressBar.SetItemType(currency);
    }

    private void ShowCycles(int completed)
    {
        // Zero completed rounds give an empty list. With 2 completed, the past markers show 1 and
        // 2, the current one 3 and the future ones 4 onwards.
        PastCycles.ShowEach([.. Enumerable.Range(1, completed)], static (marker, cycle) => marker.SetParameters(cycle));
        CurrentCycle.SetParameters(completed + 1);
        foreach (var (index, marker) in FutureCycles.Index())
            marker.SetParameters(completed + 2 + index);
    }
}
