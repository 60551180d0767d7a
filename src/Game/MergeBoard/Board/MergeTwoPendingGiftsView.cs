/*
 * Keeps the pending gift stack in step with the player's data and turns a tap on it into a claim.
 * Opening the board and each added or consumed gift lead to RefreshGiftDisplay, which redraws
 * everything and restarts the reminder. A claim only publishes an action; the picture changes when
 * the consumed message comes back.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows the stack of items that wait for a free place on the board.</summary>
public sealed class MergeTwoPendingGiftsView : MergeBoardPart
{
    [UiRef] public SceneObject PendingGiftContainer = null!;
    [UiRef] public Label PendingGiftAmountText = null!;
    [UiRef] public ZoneTypeImage NextPendingGiftImage = null!;
    [UiRef] public Button ClaimNextPendingGiftButton = null!;
    [UiRef] public AnimatorLight AnimatorLight = null!;

    public float PendingGiftReminderDelay = 2;

    public bool IsVisible { get; private set; }

    private IZoneMergeTwoPendingGiftsInfo Gifts => InfoService.Player.MergeTwoPendingGiftsInfo;

    protected override void OnLoaded() => ClaimNextPendingGiftButton.Clicked.Add(OnClaimClicked);

    protected override void OnOpening()
    {
        On<MergeTwoPendingGiftAdded>(_ => RefreshGiftDisplay(giftAdded: true));
        On<MergeTwoPendingGiftConsumed>(_ => RefreshGiftDisplay(giftAdded: false));
        RefreshGiftDisplay(giftAdded: false);
    }

    private void RefreshGiftDisplay(bool giftAdded)
    {
        // Ends the reminder of the previous refresh, so that the delay counts from the latest
        // change.
        StopAllRoutines();
        // Visibility is set before the margin is updated, and the margin is updated even when the
        // stack has just become empty.
        PendingGiftContainer.ActiveSelf = IsVisible = Gifts.TryGetNextPendingGift(BoardZoneType, out var gift);
        BoardView.UpdateLeftMargin();
        if (!IsVisible)
            return;

        var amount = Gifts.GetPendingGiftAmount(BoardZoneType);
        NextPendingGiftImage.ZoneType = gift.GiftType;
        PendingGiftAmountText.Text = $"{amount}";
        // The first gift makes the whole container appear, so only a second or later one plays the
        // extra animation.
        if (giftAdded && amount > 1)
            AnimatorLight.SetAnimationStateImmediately("NewGift");
        AnimatorLight.AnimationState = "Normal";
        StartRoutine(Remind());
    }

    private IEnumerator Remind()
    {
        yield return new WaitForSeconds(PendingGiftReminderDelay);
        AnimatorLight.SetAnimationStateImmediately("GiftUpdate");
    }

    private void OnClaimClicked()
    {
        if (BoardView.Board.IsBoardFull(BoardZoneType))
        {
            MessageHub.Publish(new ShowNotificationTextEvent(
                Loca.GetText("ui.merge.boardFull"), SpawnPositions.Top, DiscardDuplicates: true, FloatingTime: 1));
        }
        else if (Gifts.GetPendingGiftAmount(BoardZoneType) > 0)
        {
            MessageHub.Publish(new ZoneMergeTwoConsumeNextPendingGiftAction { BoardZoneType = BoardZoneType });
        }
    }
}
