/*
 * Makes the inventory button of the board both a button and a drop target. The handlers are added
 * once on loading, while each opening sets the visibility and listens for the unlock. A drop only
 * publishes a message, either the move into the inventory or a notice that it is full.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Opens the inventory of the board, and stores the pieces that are dropped on it.</summary>
public sealed class MergeTwoBoardInventoryButtonView : MergeBoardPart
{
    [UiRef] public Button Button = null!;
    [UiRef(Own = true)] public PieceDropTarget DropTarget = null!;

    protected override void OnLoaded()
    {
        DropTarget.Dropped += OnDroppedOnInventoryButton;
        Button.Clicked.Add(
            () => BoardView.MergeTwoPopupService.OpenInventoryPopup(new(BoardZoneType, MergeTwoInventoryView.TabTypes.MergeItems)));
    }

    protected override void OnOpening()
    {
        SceneObject.ActiveSelf = InfoService.Player.Unlocks.IsTypeUnlocked(Key.InventoryFeature);
        // The |= can only switch the button on, so the unlock of another feature doesn't hide it
        // again.
        On<ZoneFeatureUnlockedEvent>(unlocked => SceneObject.ActiveSelf |= unlocked.ZoneType == Key.InventoryFeature);
    }

    private void OnDroppedOnInventoryButton(MergeTwoBoardItemView piece)
    {
        // A piece in a bubble can't be stored; the drop is ignored without a notice.
        if (InfoService.Player.MergeTwoItemBubbleInfo.IsInBubble(piece.Entity))
            return;

        if (InfoService.Player.MergeTwoInventoryInfo.IsInventoryFull(BoardZoneType))
        {
            MessageHub.Publish(
                new ShowNotificationTextEvent(Loca.GetText("ui.merge.inventoryFull"), SpawnPositions.Center, FloatingTime: 1));
        }
        else
        {
            MessageHub.Publish(
                new ZoneMergeTwoMoveItemToInventoryAction { Position = BoardView.PositionOf(piece.Entity), BoardZoneType = BoardZoneType });
        }
    }
}
