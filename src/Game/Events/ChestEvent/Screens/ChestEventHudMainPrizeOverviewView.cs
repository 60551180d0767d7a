/*
 * Keeps a row of prize pictures in step with the player's progress. Opening draws the row once and
 * subscribes to pass progress and collected grand prizes, each of which redraws it. Closing drops
 * the subscriptions, so reopening doesn't stack handlers.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the main prizes as a row of small pictures.</summary>
public sealed class ChestEventHudMainPrizeOverviewView : SubPresenter
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IShopServiceWrapper ShopService = null!;
    [UiRef] public MazeEventMainPrizeItemView[] MainPrizeItemViews = [];

    /// <summary>The names of the prizes, one for each picture.</summary>
    public string MainPrizeTypes = "";

    protected override void OnOpened()
    {
        UpdateMainPrizeOverviewItems();
        MessageHub.Subscribe<ZoneEventPassProgressEvent>(_ => UpdateMainPrizeOverviewItems(), this);
        MessageHub.Subscribe<ZoneChestEventGrandPrizeCollectedEvent>(_ => UpdateMainPrizeOverviewItems(), this);
    }

    protected override void OnClosed() => MessageHub.UnsubscribeAll(this);

    private void UpdateMainPrizeOverviewItems()
    {
        var info = InfoService.Player.ChestEvents;
        // Names are separated by single spaces and must match the enum, or parsing throws. Pairing
        // goes by position and stops at the shorter list.
        foreach (var (item, kind) in MainPrizeItemViews.Zip(MainPrizeTypes.Split(' ').Select(Enum.Parse<MainChestEventPrizeType>)))
        {
            item.SceneObject.ActiveSelf = InfoService.Player.CanWin(kind, ShopService);
            item.UpdateView(info.GetMainPrizeOverviewReward(kind), info.IsMainPrizeReached(kind));
        }
    }
}
