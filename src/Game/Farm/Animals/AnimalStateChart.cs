/*
 * Builds a chart around one choice, which reads the animal's state from the simulation and enters
 * the chart state registered for it. An animal without a valid entity goes to the preview until it
 * is adopted, and then the choice runs again. Each state updates the model on entry and passes on
 * its child's result. An event can also end a state early: finished production ends the whole
 * chart with success, while distributed feed leads back to the choice.
 */
namespace Pallmere.Game.Farm;

using static GameWorldOverlayService;
using static ZoneAnimalInfo;

/// <summary>Follows the state of an animal. It runs the child for that state, shows the bubble and sets the animation.</summary>
public sealed class AnimalStateChart : BaseOverlayStateChart, IOverlayOffset
{
    /// <summary>The child that runs while the player is placing the animal, which has no entity yet.</summary>
    public required BaseStateChart Preview { get; init; }

    public required BaseStateChart Collectable { get; init; }

    public required BaseStateChart Producing { get; init; }

    public required BaseStateChart NoFeed { get; init; }

    public required BaseStateChart GiftReady { get; init; }

    public required BaseStateChart Sleeping { get; init; }

    public required IReadOnlyDictionary<AnimalState, AnimatorActivityDescription> Activities { get; init; }

    public required AnimatorActivityDescription PreviewActivity { get; init; }

    /// <summary>
    /// Worked out anew for the current time at each read, so the conditions of the choice and the
    /// animation don't rely on a stored value.
    /// </summary>
    private AnimalState State => InfoService.Stage.Animal.GetInfo(EntityId, Now).State;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("StateChoice");
        var preview = editor.State("Preview").NestWithResult(Preview, success, fail);
        init.Transition().Target(choice);
        choice.Transition().Condition(() => !EntityId.IsValid).Target(preview);
        preview.Entry(UpdateVisualState);
        preview.Event<ZoneConstructionStartedEvent>(WorldObject.TryAdopt).Target(choice);

        // The bubble counts further goods by itself.
        Add(AnimalState.Collectable, WithBubble("Collectable"), Collectable);
        // A skipped process doesn't leave this state through the event.
        Add(AnimalState.Producing, editor.State("Producing"), Producing)
            .Event<AnimalProcessFinishedEvent>(message => message.EntityId == EntityId && !message.WasSkipped).Target(success);
        // The event names a kind of animal and not one entity, so each hungry animal of that kind
        // goes back to the choice and checks whether it was fed.
        Add(AnimalState.NoFeed, WithBubble("NoFood"), NoFeed)
            .Event<ZoneFeedDistributedEvent>(message => message.AnimalType == WorldObject.ZoneType).Target(choice);
        Add(AnimalState.GiftReady, WithBubble("GiftReady"), GiftReady);
        Add(AnimalState.Sleeping, WithBubble("Sleeping"), Sleeping);

        IStateChartStateEditor WithBubble(string name) => StateWithOverlay(editor, name, GameWorldOverlayType.AnimalFeedback);

        // Ties a simulation state to a chart state, and returns the chart state so that the caller
        // can add its own events.
        IStateChartStateEditor Add(AnimalState animalState, IStateChartStateEditor state, BaseStateChart child)
        {
            choice.Transition().Condition(() => State == animalState).Target(state);
            state.Entry(UpdateVisualState);
            return state.NestWithResult(child, success, fail);
        }
    }

    private void UpdateVisualState()
    {
        // The model may not be loaded yet, and then there is nothing to update.
        if (WorldObject.LoadedView?.GetInChildren<AnimalView>() is not { } view)
            return;
        // Activities needs an entry for each state that an animal can have, because a missing key
        // throws.
        view.ApplyActivity(EntityId.IsValid ? Activities[State] : PreviewActivity);
        view.SetBoosted(EntityId.IsValid && InfoService.Stage.Animal.IsBoosted(EntityId, Now));
    }
}
