/*
 * Reads the current state on opening and after each subscribed event. A tile that becomes visible
 * refreshes only the checkmark, while the other events run the full update, which includes the
 * checkmark.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the board's stars, whether its gate was found, and whether a milestone can be claimed.</summary>
public sealed class TileEventHudStarRatingView : MapEventPart
{
    [UiRef] public StarRatingView Stars = null!;
    [UiRef] public CheckMarkView MapCheckmark = null!;
    [UiRef] public SceneObject StarMeterGiftBadge = null!;

    protected override void OnOpening()
    {
        On<ZoneTileEventTileBecameVisibleEvent>(UpdateExitTileCheckmark);
        On<ZoneTileEventStarCollectedOnStageEvent>(UpdateView);
        On<ZoneTileEventStarMeterMilestoneClaimedEvent>(UpdateView);
        // Stars and gate belong to the current board, so without this the view would keep showing
        // those of the finished one.
        On<ZoneTileEventNewStageGeneratedEvent>(UpdateView);
        UpdateView();
    }

    private void UpdateView()
    {
        Stars.Show(Source.StarRating);
        StarMeterGiftBadge.ActiveSelf = Source.UnclaimedMilestones.Count > 0;
        UpdateExitTileCheckmark();
    }

    private void UpdateExitTileCheckmark() => MapCheckmark.Show(Player.TileEvents.IsActiveTileEventStageReadyToBeFinished());
}
