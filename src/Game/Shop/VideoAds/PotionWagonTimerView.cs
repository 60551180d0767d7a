/*
 * Counts down to the next possible video for the overlay's entity: Setup gives the timer a
 * function that asks for the remaining time anew, and OnDisabled ends the updates.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows the time until the next video over the closed wagon.</summary>
public sealed class PotionWagonTimerView : GameWorldOverlayItemView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public TimerWithColor Timer = null!;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData)
    {
        // Ends a countdown left from an earlier Setup.
        Timer.StopTimerUpdate();
        Timer.StartTimerUpdate(() => InfoService.Player.VideoAdsInfo.GetTimeToNextPossibleAdWatch(EntityId, TimeService.GetDateTimeNow()));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Timer.StopTimerUpdate();
    }
}
