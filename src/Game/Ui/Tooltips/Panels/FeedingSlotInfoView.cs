/*
 * Fills its texts once from a trough's entity and keeps the tooltip above that trough as the
 * camera moves. SetInitialData stores a world position in _place, and AfterCameraUpdate converts
 * it to a screen position each time it runs. The texts are not refreshed there, only the place.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows above a trough how much feed there is.</summary>
public sealed class FeedingSlotInfoView : GameUiView, IBackKeyHandler, IAfterCameraUpdate
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    [UiRef] public Rectangle Tooltip = null!;
    [UiRef] public Rectangle Panel = null!;
    [UiRef] public LocalizedMeshText Header = null!;
    [UiRef] public Label FeedType = null!;
    [UiRef] public Label SlotPortions = null!;
    [UiRef] public Label TotalPortions = null!;

    /// <summary>The height above the trough in world units.</summary>
    public float HeightOffset = 1;

    /// <summary>
    /// Kept in world space, because a screen position would be out of date after the next camera
    /// movement.
    /// </summary>
    private Vector3 _place;

    public void OnBackKey() => CloseView();

    public override void SetInitialData(IUiData? data)
    {
        var trough = ((EntityViewData)data!).EntityId;
        var stage = InfoService.Stage;
        var now = TimeService.GetDateTimeNow();
        var type = stage.ZoneType.Get(trough);
        var feed = stage.AnimalFeed.GetFeedTypeFromSlotType(type);
        Header.Key = $"Animals.FeedingAreaName{stage.Animal.GetAnimalFromFeed(feed)}";
        FeedType.Text = UiLoca.NameOf(stage.AnimalFeed.GetFeedInputTypeFromSlotType(type)) + ":";
        // Both amounts are asked for by feed type and for the same moment, not by the trough's id.
        SlotPortions.Text = $"{stage.AnimalFeed.GetOccupiedFeedingSlotsForFeed(feed, now).Count}x";
        TotalPortions.Text = $"{stage.AnimalFeed.GetFeedAmount(feed, now)}x";

        _place = stage.Location.GetWorldPositionFromEntity(trough).ToVector3() + VectorMaths.Up * HeightOffset;
        // Places the tooltip at once instead of waiting for the next camera update. _place must be
        // set first.
        AfterCameraUpdate();
    }

    public void AfterCameraUpdate()
    {
        // Without a camera the tooltip stays where it is.
        if (GameWorldReferenceService.GameCamera is not { } camera)
            return;
        var middle = ScreenSpaceUtil.WorldToVirtualCameraSpace(_place, camera.Camera, Canvas);
        // Only X is limited. On a canvas 1000 units wide, a panel of 300 may be at most (1000 -
        // 300) / 2 - 24 = 326 from the centre, so 400 becomes 326. A panel too wide for the window
        // is centred.
        Tooltip.LocalPosition = new Vector3(ScreenSpaceUtil.KeepInWindow(middle, Panel.Size.X, Canvas), 0);
    }
}
