/*
 * Chooses between three marks by a feature flag and the item in the data. The flag is read in
 * Setup, so a change of it shows at the next Setup.
 */
using static Pallmere.Game.Ui.GameWorldOverlayView;

namespace Pallmere.Game.Ui;

/// <summary>Shows that a building has goods or a video for the player.</summary>
public sealed class ProductionOverlayItemView : GameWorldOverlayItemView
{
    [Install] public IFeatureFlagService FeatureFlagService = null!;

    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public SceneObject OldNotification = null!;
    [UiRef] public SceneObject GeneralNotification = null!;
    [UiRef] public SceneObject VideoAdNotification = null!;

    public override void Setup(OverlayId overlayId, IUiData? uiData)
    {
        var item = ((OverlayViewData)uiData!).OverlayItem;
        var isDiscreet = FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.VIDEO_ADS_LOWER_CANNIBALISATION);
        // Just one mark is active after these three lines. With the flag on, Key.VideoAd gets the
        // video mark and other items the general one; with the flag off, both cases get the old
        // mark, which goes with the item's icon.
        VideoAdNotification.ActiveSelf = isDiscreet && item == Key.VideoAd;
        GeneralNotification.ActiveSelf = isDiscreet && item != Key.VideoAd;
        OldNotification.ActiveSelf = !isDiscreet;
        if (!isDiscreet)
            Icon.ZoneType = item;
    }

    public readonly record struct OverlayViewData(Key OverlayItem) : IUiData;
}
