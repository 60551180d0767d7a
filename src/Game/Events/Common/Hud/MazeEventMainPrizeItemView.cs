namespace Pallmere.Game.Events;

/// <summary>Shows one of an event's main prizes on the HUD. It is pale until the player has won it.</summary>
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
