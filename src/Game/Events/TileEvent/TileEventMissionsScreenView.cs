namespace Pallmere.Game.Events;

/// <summary>Shows a slot for each mission that the player can have at once. Some slots need the pass, if it can be bought.</summary>
public sealed class TileEventMissionsScreenView : MapEventPart
{
    [Install] public IShopServiceWrapper ShopService = null!;
    [UiRef] public TileEventMissionSlotView[] MissionSlots = [];

    private Action _showBoard = null!;
    private Action _showPass = null!;

    public static bool IsAnyClaimable(IZoneTileEventInfo tiles, DateTime now) =>
        tiles.GetMissionsInfo(now).ActiveMissions.Exists(active => tiles.IsMissionClaimable(active.Mission));

    /// <summary>Shows the missions and keeps them up to date until the view is switched off.</summary>
    public void Open(Action showBoard, Action showPass)
    {
        _showBoard = showBoard;
        _showPass = showPass;
        On<ZoneEventPassUnlockedEvent>(Refresh);
        On<ZoneTileEventMissionClaimedEvent>(Refresh);
        On<ZoneTileEventMissionProgressEvent>(Refresh);
        On<ZoneTileEventMissionActivatedEvent>(Refresh);
        MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(OnItemChanged, this);
        Refresh();
    }

    protected override void OnLoaded()
    {
        foreach (var slot in MissionSlots)
        {
            slot.IdleGuidanceButton.Clicked.Add(() => _showBoard());
            slot.LockedGuidanceButton.Clicked.Add(() => _showPass());
        }
    }

    private void OnItemChanged(ZoneItemAddedOrRemovedEvent changed)
    {
        if (changed.ResourceType == Key.PassRewardTileEventExtraMission)
            Refresh();
    }

    private void Refresh()
    {
        var missions = Player.TileEvents.GetMissionsInfo(Now);
        var sellsPass = ShopService.IsActive;
        foreach (var (index, slot) in MissionSlots.Index())
        {
            slot.SceneObject.ActiveSelf = index < missions.AvailableSlots || sellsPass;
            slot.Refresh(missions, index);
        }
    }
}
