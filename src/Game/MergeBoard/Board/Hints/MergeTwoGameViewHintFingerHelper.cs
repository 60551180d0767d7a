/*
 * Points a hand at one target. The base class decides when to try; each attempt looks for the
 * close button, then an order that can be delivered, then a producer, and the hand follows the
 * target it found in every frame until the hint is hidden.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows a hand that taps on what a beginner should click next.</summary>
public sealed class MergeTwoGameViewHintFingerHelper : MergeBoardHint
{
    [UiRef] public SceneObject Hand = null!;

    /// <summary>The features that end the hints, because a player who has unlocked them is no longer a beginner.</summary>
    public Key ProducerHintFingerFeatureLock;
    public Key OrderHintFingerFeatureLock;

    /// <summary>
    /// Null unless the hint is showing, which lets Move use it without a check.
    /// </summary>
    public Component? Target { get; private set; }

    protected override bool IsAllowedIn(Key cinematic) => InfoService.Player.Cinematic.ShouldShowMergeHintFingerEffect(cinematic);

    protected override void OnOpening()
    {
        base.OnOpening();
        // A delivery or a new item starts the wait again, but doesn't hide a hand that is already
        // showing.
        On<MergeTwoTaskDelivered>(_ => ResetCooldown());
        On<MergeTwoBoardItemAdded>(_ => ResetCooldown());
    }

    protected override bool TryShow()
    {
        Target = FindCloseButton() ?? FindReadyOrder() ?? (Component?)FindProducer();
        if (Target == null)
            return false;

        Hand.ActiveSelf = true;
        Move();
        return true;
    }

    protected override void Move() => Hand.Transform.Position = Target!.Transform.Position;

    protected override void Hide()
    {
        Hand.ActiveSelf = false;
        Target = null;
    }

    private Button? FindCloseButton() => InfoService.Player.MergeTwoTaskInfo.GetActiveTaskCount() == 0
        && InfoService.Stage.VisualProgressionBuildingInfo.GetProgressableBuildings().Count > 0
            ? BoardView.CloseButtonView.CloseButton
            : null;

    private Button? FindReadyOrder() => InfoService.Player.Unlocks.IsTypeUnlocked(OrderHintFingerFeatureLock)
        ? null
        : BoardView.TaskView.SpawnedTasks.FirstOrDefault(static card => card.IsFulfilled())?.DeliverButton;

    private MergeTwoBoardItemView? FindProducer()
    {
        // A nudge that is already showing keeps the hand off producers, but not off the other two
        // targets.
        if (InfoService.Player.Unlocks.IsTypeUnlocked(ProducerHintFingerFeatureLock) || BoardView.NudgeHelper.IsShowing)
            return null;

        var producers = InfoService.Player.MergeTwoProducerInfo;
        var ready = BoardView.BoardItemViews.Values.Where(piece => producers.CanProduce(BoardZoneType, piece.Entity, BoardView.Now, out _))
            .ToList();
        // Follows the order of the tasks and their requirements. If the producer of the first item
        // isn't ready but that of the second is, Find gives null for the first and the second is
        // taken.
        return BoardView.TaskView.SpawnedTasks
            .SelectMany(static card => card.TaskItem.Requirements ?? [])
            .Select(item => producers.FindProducerType(item.ZoneType))
            .Select(producer => ready.Find(piece => piece.CurrentItem == producer))
            .FirstOrDefault(static piece => piece != null);
    }
}
