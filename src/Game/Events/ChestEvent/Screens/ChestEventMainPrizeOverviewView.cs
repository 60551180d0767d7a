namespace Pallmere.Game.Events;

/// <summary>Shows the event's main prizes, each with a button that leads to where it can be won.</summary>
public sealed class ChestEventMainPrizeOverviewView : EventScreenView
{
    [UiRef] public TimerWithColor MainPrizeOverviewTimer = null!;
    [UiRef] public ChestEventMainPrizeOverviewSlotView[] MainPrizeSlots = [];

    [Install] public IShopServiceWrapper ShopService = null!;

    protected override void OnOpeningView()
    {
        MainPrizeOverviewTimer.StartTimerUpdate(() => Player.ChestEvents.GetTimeUntilActiveEventEnd(Now));
        Array.ForEach(MainPrizeSlots, static slot => slot.UpdateView());
        foreach (var slot in MainPrizeSlots)
            slot.SceneObject.ActiveSelf = Player.CanWin(slot.MainPrizeType, ShopService);
    }

    protected override void OnClosed() => MainPrizeOverviewTimer.StopTimerUpdate();
}
