namespace Pallmere.Game.Events;

/// <summary>One of an event's main prizes on the HUD, pale until it is reached.</summary>
public sealed class MazeEventMainPrizeItemView : Component
{
    [UiRef] public CheckMarkView MainPrizeOverviewItemAnimations = null!;
    [UiRef] public CanvasGroup MainPrizeOverviewItemCanvases = null!;
    [UiRef] public ZoneTypeImage MainPrizeOverviewIcons = null!;

    public float CanvasAlphaWhenFinished = 1;
    public float CanvasAlphaWhenInProgress = 0.8f;

    public void UpdateView(IReadOnlyList<Key> mainPrizeRewards, bool isReached)
    {
        if (mainPrizeRewards.Count > 0)
            MainPrizeOverviewIcons.SetEntityIdOrZoneType(EntityId.Invalid, mainPrizeRewards[0]);
        MainPrizeOverviewItemCanvases.Alpha = isReached ? CanvasAlphaWhenFinished : CanvasAlphaWhenInProgress;
        MainPrizeOverviewItemAnimations.Show(isReached);
    }
}
