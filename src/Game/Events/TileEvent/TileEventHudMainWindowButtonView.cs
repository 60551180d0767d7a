/*
 * Works out both badges from the player's current state when the view opens and again after each
 * subscribed event, so there is no badge state to keep in step.
 */
namespace Pallmere.Game.Events;

/// <summary>The badges on the button that opens the main window.</summary>
public sealed class TileEventHudMainWindowButtonView : MapEventPart
{
    [UiRef] public BadgeView GenericNotification = null!;
    [UiRef] public SceneObject MissionNotification = null!;

    protected override void OnOpening()
    {
        On<ZoneTileEventStageFinishedEvent>(UpdateNotificationIcons);
        On<ZoneTileEventShopOfferExchangedEvent>(UpdateNotificationIcons);
        On<ZoneTileEventToolUsedEvent>(UpdateNotificationIcons);
        On<ZoneTileEventMissionProgressEvent>(UpdateNotificationIcons);
        // News can be seen inside the main window, so the badges are read again once it closes.
        On<TileEventMainScreenView.TileEventMainScreenClosedEvent>(UpdateNotificationIcons);
        UpdateNotificationIcons();
    }

    private void UpdateNotificationIcons()
    {
        // Has to be set first, because the general badge reads it back below: a claimable mission
        // lights both.
        MissionNotification.ActiveSelf = TileEventMissionsScreenView.IsAnyClaimable(Player.TileEvents, Now);
        GenericNotification.Show(MissionNotification.ActiveSelf || Source.Info.IsRankingNotificationVisible()
            || Source.Info.HasNewShopOffers() || Source.HasPassRewards);
    }
}
