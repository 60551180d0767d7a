/*
 * Runs one of two children, depending on IsCollectable, and listens for two ripening messages
 * while the waiting child runs.
 */
namespace Pallmere.Game.World;

/// <summary>Used for things that ripen. The wait succeeds when the crop or the animal becomes ready by itself.</summary>
[Spare]
public sealed class CanCollectChoiceStateChart : BaseCollectChoiceStateChart
{
    public required BaseStateChart NotCollectableStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var collectable = editor.State("Collectable").NestWithResult(CollectableStateChart, success, fail);
        var notCollectable = editor.State("NotCollectable").NestWithResult(NotCollectableStateChart, success, fail);
        Choose(init, "CollectableChoice", IsCollectable, collectable, notCollectable);
        // The events belong to the state around the child, so they can end the wait while the
        // child is still running. They lead to success and not to the collectable state, so the
        // node must be entered again to offer the collection.
        notCollectable.Event<AnimalProcessFinishedEvent>(IsValidAnimal).Target(success);
        notCollectable.Event<FarmCropGrownEvent>(IsValidFarmPlot).Target(success);
    }

    /// <summary>
    /// Messages about other entities or skipped processes are ignored, and the wait goes on.
    /// </summary>
    private bool IsValidAnimal(AnimalProcessFinishedEvent message) => !message.WasSkipped && message.EntityId == EntityId;

    private bool IsValidFarmPlot(FarmCropGrownEvent message) => !message.WasSkipped && message.EntityId == EntityId;
}
