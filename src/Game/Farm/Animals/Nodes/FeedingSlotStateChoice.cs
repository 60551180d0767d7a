/*
 * Links the trough's view to its entity, then asks the simulation whether the slot is stocked and
 * enters the filled or the empty state. Each state sets the view on entry and runs its child. A
 * change in the stock of this feed leads back to the choice from both states by way of an extra
 * delayed state, and a finished animal process does so directly from the filled one.
 */
namespace Pallmere.Game.Farm;

/// <summary>Shows whether there is feed in a trough, and runs the child for that state.</summary>
public sealed class FeedingSlotStateChoice : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart EmptySlot { get; init; }

    public required BaseStateChart FilledSlot { get; init; }

    private FeedingSlotView? SlotView => WorldObject.LoadedView?.Get<FeedingSlotView>();

    private Key FeedType => InfoService.Stage.AnimalFeed.GetRecipeForSlot(WorldObject.ZoneType).ProducedGood;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var getView = editor.State("GetFeedingSlotViewState");
        var filled = editor.State("SlotFilled").NestWithResult(FilledSlot, success, fail);
        var empty = editor.State("SlotEmpty").NestWithResult(EmptySlot, success, fail);
        var delayed = editor.State("FeedingSlotStateDelayedChoice");
        var choice = Choose(getView, "FeedingSlotStateChoice", IsStocked, filled, empty);

        init.Transition().Target(getView);
        // The view needs its entity before the states below call SetState, which looks up the
        // rotation by it.
        getView.Entry(() => SlotView?.Init(EntityId));
        foreach (var state in new[] { filled, empty })
        {
            state.Entry(() => SlotView?.SetState(hasFeed: state == filled));
            state.EventDelayed<ZoneItemAddedOrRemovedEvent>(message => message.ResourceType == FeedType).Target(delayed);
        }

        filled.EventDelayed<AnimalProcessFinishedEvent>(EatsHere).Target(choice);
        delayed.TransitionDelayed(choice);
    }

    private bool IsStocked() => InfoService.Stage.AnimalFeed.IsSlotStocked(EntityId, FeedType, TimeService.GetDateTimeNow());

    /// <summary>
    /// The event names the animal and not its trough, so each filled trough with that animal's feed
    /// checks its stock again.
    /// </summary>
    private bool EatsHere(AnimalProcessFinishedEvent message) =>
        InfoService.Stage.Animal.GetFeedType(InfoService.Stage.ZoneType.Get(message.EntityId)) == FeedType;
}
