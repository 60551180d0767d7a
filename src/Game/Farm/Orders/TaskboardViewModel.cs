/*
 * Presents the board's ordinary slots and the video order through one interface, so the screen can
 * treat them alike. TaskboardViewModel sends each call for the video slot to the player's video
 * data and the others to the board.
 */
namespace Pallmere.Game.Farm;

/// <summary>The slots of an order board in the form that its screen needs.</summary>
public interface ITaskboardViewModel
{
    EntityId GetGeneratedSlotEntityId(int index);

    ZoneOrderBoardSlotState GetSlotData(int slotIndex);

    /// <summary>Returns the number of slots without that of the video.</summary>
    int GetSlotsAmount();

    bool IsOrderFulfillable(int slotIndex, DateTime executionTime);

    bool IsTimerActive(int slotIndex, DateTime time);

    Dictionary<Key, BoostData> GetBuildingBoostData(int slotIndex);
}

/// <summary>A part of the board's screen that reads the board itself.</summary>
public interface ITaskBoardSubView
{
    void SetData(EntityId entityId, ITaskboardViewModel taskBoardViewModel);
}

/// <summary>Adds the order for a video as one more slot.</summary>
public readonly struct TaskboardViewModel(
    IInfoService infoService, ITimeProvider timeProvider, EntityId orderBoardId, IZoneOrderBoardInfo board, bool isVideoAdOrderSlotEnabled)
    : ITaskboardViewModel
{
    public EntityId GetGeneratedSlotEntityId(int index) => board.GetGeneratedSlotEntityId(index);

    public ZoneOrderBoardSlotState GetSlotData(int slotIndex) => IsVideo(slotIndex) ? GetVideoAdOrderData() : board.GetSlotData(slotIndex);

    /// <summary>
    /// The video slot is left out, so a loop up to this number covers ordinary slots only, and the
    /// video must be asked for by its own index.
    /// </summary>
    public int GetSlotsAmount() => board.GetSlotsAmount();

    /// <summary>
    /// The video order needs no goods: at a given time it is either fulfillable or on its timer,
    /// never both.
    /// </summary>
    public bool IsOrderFulfillable(int slotIndex, DateTime executionTime) =>
        IsVideo(slotIndex) ? !IsTimerActive(slotIndex, executionTime) : board.IsOrderFulfillable(slotIndex, executionTime);

    public bool IsTimerActive(int slotIndex, DateTime time) => IsVideo(slotIndex)
        ? !infoService.Player.VideoAdsPlacementInfo.HasAvailableVideoAd(orderBoardId, time)
        : board.IsTimerActive(slotIndex, time);

    public Dictionary<Key, BoostData> GetBuildingBoostData(int slotIndex) =>
        IsVideo(slotIndex) ? [] : board.GetBuildingBoostData(slotIndex);

    private ZoneOrderBoardSlotState GetVideoAdOrderData()
    {
        var player = infoService.Player;
        // Read once, so that the order and its cooldown process are looked up for the same moment.
        var now = timeProvider.GetDateTimeNow();
        return new ZoneOrderBoardSlotState
        {
            OrderConfigData = player.VideoAdsPlacementInfo.GetVideoAdOrderConfig(orderBoardId, now),
            CooldownProcessId = player.VideoAdsInfo.GetProcessIdForNextPossibleAdWatch(orderBoardId, now),
        };
    }

    /// <summary>
    /// With the flag off, every index goes to the board, even one that the board calls a video
    /// slot.
    /// </summary>
    private bool IsVideo(int slotIndex) => isVideoAdOrderSlotEnabled && board.IsVideoAdOrderSlot(slotIndex);
}
