/*
 * Shows one album item either as a clickable wrapped sticker or as the plain item. SetData stores
 * the item's key, and the state is read from the player's collection info at each use. A click
 * publishes the collect action, starts the flying reward and then chooses between the two roots
 * again.
 */
using ItemState = Modules.ZoneSimulation.State.ZoneMergeTwoCollectionsState.ItemState;

namespace Pallmere.Game.MergeBoard;

/// <summary>Shows one sticker. A new sticker is wrapped, and the player gets its reward by clicking it.</summary>
public sealed class MergeTwoCollectionSlotItemView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    [UiRef] public Button CollectableRoot = null!;
    [UiRef] public MergeTwoChainInfoItemSlotView ItemRoot = null!;

    private Key _zoneType;

    public bool IsNew => State == ItemState.Known;

    private ItemState State => InfoService.Player.MergeTwoCollectionsInfo.GetState(_zoneType);

    public void SetData(Key zoneType, bool hasFollowUp)
    {
        _zoneType = zoneType;
        ItemRoot.SetData(zoneType, isSelected: false, State, hasFollowUp);
        ShowState();
    }

    protected override void OnCreated() => CollectableRoot.Clicked.Add(CollectSticker);

    private void ShowState()
    {
        CollectableRoot.SceneObject.ActiveSelf = IsNew;
        ItemRoot.SceneObject.ActiveSelf = !IsNew;
    }

    private void CollectSticker()
    {
        // The roots change only in ShowState, so the button can still be visible after the state
        // has moved on.
        if (!IsNew)
            return;

        // Published before ShowState, which rereads the state and unwraps the sticker only if it
        // is no longer Known.
        MessageHub.Publish(new ZoneCollectMergeTwoCollectionRewardAction { Item = _zoneType });
        FlyingResourceUtilities.Spawn([new ZoneIntData(Key.HardCurrency, 1)], (Rectangle)Transform, MessageHub, startDelayFactor: 0);
        ShowState();
    }
}
