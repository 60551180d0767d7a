namespace Pallmere.Game.Events;

/// <summary>Shows the event's main prizes as a row of small pictures.</summary>
public sealed class MainPrizeItemsView : MapEventPart
{
    [UiRef(Own = true)] public UiPooledItemsHandler Items = null!;

    protected override void OnOpening()
    {
        On<ZoneEventPassProgressEvent>(Refresh);
        On<TileEventMainScreenView.TileEventMainScreenClosedEvent>(Refresh);
        Refresh();
    }

    private void Refresh()
    {
        // The rewards at the end of the event may advance a pass while the end screen is still open.
        if (!Player.Events.HasActiveEvent(EventType))
            return;

        Items.Show(Source.MainPrizes, (MazeEventMainPrizeItemView item, MainPrizeType prize) =>
            item.UpdateView(Source.Info.GetMainPrizeReward(prize), Source.Info.IsMainPrizeReached(prize)));
    }
}
