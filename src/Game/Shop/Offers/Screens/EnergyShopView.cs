/*
 * Adds an energy pass panel to the package cards that the base class fills. Each opening decides
 * whether the panel appears at all, and then whether it shows the time left of an owned pass or a
 * button to get one. The running timer takes its value from GetRemainingEventTime until the event
 * ends or the view closes. The button sells nothing itself: it closes this view and guides the
 * player to the pass.
 */
namespace Pallmere.Game.Shop;

/// <summary>Sells energy. It also explains the energy pass and shows how long it is still active.</summary>
public sealed class EnergyShopView : ItemShopView
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public SceneObject EnergyPassInfo = null!;
    [UiRef] public SceneObject PassDurationContainer = null!;
    [UiRef] public TimerWithColor PassDurationTimer = null!;
    [UiRef] public SceneObject PassBuyContainer = null!;
    [UiRef] public Button PassBuyButton = null!;
    [UiRef] public RewardImageWithTooltip EnergyRegenBoost = null!;
    [UiRef] public SceneObject EnergyRegenLock = null!;
    [UiRef] public RewardImageWithTooltip EnergyCapBoost = null!;
    [UiRef] public SceneObject EnergyCapLock = null!;
    [UiRef] public RewardImageWithTooltip EnergyRewardsIcon = null!;

    private IZoneGoldenPassEventInfo Pass => ZoneInfoService.Player.GoldenPassEvents;

    protected override void OnLoaded() => PassBuyButton.Clicked.Add(OnShowEnergyPass);

    protected override void OnOpeningView()
    {
        base.OnOpeningView();
        var isOnSale = ShopServiceWrapper.IsActive && Pass.IsEventFeatureFlagEnabled();
        // An owned pass keeps its panel even if the shop is inactive or the feature flag is off,
        // while a pass that isn't owned needs both. Either way an active event with an energy
        // boost is required.
        EnergyPassInfo.ActiveSelf = Pass.HasActiveEventAndEnergyBoost() && (Pass.IsEnergyPassUnlocked() || isOnSale);
        if (!EnergyPassInfo.ActiveSelf)
            return;

        var isOwned = Pass.IsEnergyPassUnlocked();
        PassDurationContainer.ActiveSelf = isOwned;
        PassBuyContainer.ActiveSelf = !isOwned;
        if (isOwned)
            PassDurationTimer.StartTimerUpdate(GetRemainingEventTime);
        EnergyCapBoost.SetZoneType(Key.EnergyPassRewardIncreaseStorageCap);
        EnergyRegenBoost.SetZoneType(Key.EnergyPassRewardReduceRegenTime);
        EnergyRewardsIcon.SetZoneType(Key.EnergyPassRewardsIcon);
        EnergyCapLock.ActiveSelf = !Pass.IsEnergyStorageCapIncreased(Now);
        EnergyRegenLock.ActiveSelf = !Pass.IsRegenTimeReduced(Now);
    }

    protected override void OnClosed() => PassDurationTimer.StopTimerUpdate();

    private TimeSpan GetRemainingEventTime()
    {
        // The event can end while the view is open. The timer is then stopped from within its own
        // callback, which returns zero instead of asking for the end of an event that is gone.
        if (Pass.HasActiveEvent())
            return Pass.GetTimeUntilActiveEventEnd(Now);
        PassDurationTimer.StopTimerUpdate();
        return TimeSpan.Zero;
    }

    private void OnShowEnergyPass()
    {
        CloseView();
        DeepLinkGuidanceService.GuideMeTo(Key.EnergyPassRewardIncreaseStorageCap);
    }
}
