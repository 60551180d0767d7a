/*
 * A choice asks the simulation for the phase and enters the state with the matching child. If
 * production is over but its object isn't in the world yet, two more states create the object and
 * load its asset before the finished state begins. The node doesn't move from one phase to the
 * next itself: it succeeds, and the phase is read again when it next starts. The entries of the
 * phases also set the look of the building's view.
 */
namespace Pallmere.Game.Farm;

/// <summary>
/// Handles one phase of a factory: empty, growing, or holding a grown object. The node succeeds when the phase is over, and makes the
/// simulation create the finished object in the world.
/// </summary>
public sealed class ResourceFactoryStateChoice : BaseStateChart
{
    /// <summary>
    /// Set by SetupView before the phase is chosen, so each state can use it.
    /// </summary>
    private ResourceFactoryBuildingView _buildingView = null!;

    [Install] public ITimeProvider TimeService = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;

    public required BaseStateChart IsEmptyStateChart { get; init; }

    public required BaseStateChart IsProducingStateChart { get; init; }

    public required BaseStateChart IsFinishedStateChart { get; init; }

    private IZoneResourceFactoryLogicInfo Factories => InfoService.Stage.ResourceFactory;

    /// <summary>
    /// Looked up at each use, because the object may be created only while this node runs.
    /// </summary>
    private EntityId ResourceItem => Factories.GetResourceItemId(EntityId);

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var phase = editor.Choice("PhaseChoice");
        var empty = editor.State("IsEmptyState").NestWithResult(IsEmptyStateChart, success, fail);
        var producing = editor.State("IsProducingState").NestWithResult(IsProducingStateChart, success, fail);
        var finished = editor.State("IsFinishedState").NestWithResult(IsFinishedStateChart, success, fail);
        var spawn = editor.State("SpawnResourceState");
        var attach = editor.State("AttachResourceToView");

        // The step fetches the view first, since the entry of the next state already needs it.
        init.Transition().Target(editor.Step("ResourceFactoryBuildingState", phase, SetupView));
        phase.Transition().Condition(() => Factories.IsEmpty(EntityId, TimeService.GetDateTimeNow())).Target(empty);
        phase.Transition().Condition(() => Factories.HasResourceInProduction(EntityId, TimeService.GetDateTimeNow())).Target(producing);
        phase.Transition().Condition(() => Factories.HasSpawnedResource(EntityId)).Target(finished);
        // Reached when the factory is neither empty nor producing and has no object in the world,
        // so the object must be created now.
        phase.Transition().ElseCondition().Target(spawn);

        empty.Entry(() => _buildingView.SetIdle());
        // The production may start after the factory's screen has closed, when the child is already waiting for the next click.
        empty.EventDelayed<ZoneProductionStartedEvent>(message => message.ProductionState.EntityId == EntityId).Target(success);
        // The view needs the item to show what is growing.
        producing.Entry(() => _buildingView.SetInProduction(Factories.GetProducedItem(EntityId)));
        // Skipping the timer ends the phase just as the regular finish does.
        producing.Event<ZoneSkipTimerAction>(message => message.Id == EntityId).Target(success);
        producing.Event<ProductionFinishedEvent>(message => message.EntityId == EntityId).Target(success);

        // Deferred, so that the action isn't handled in the middle of this entry and its answer
        // finds the state ready to listen.
        spawn.Entry(() => MessageHub.PublishDeferred(new ZoneResourceFactorySpawnAction { Id = EntityId }));
        spawn.Event<ZoneResourceFactoryItemSpawnedEvent>(message => message.EntityId == EntityId).Target(attach);
        // The finished state hands the object to the view on entry, so its asset is loaded first.
        attach.Do(activity => WorldAssetService.LoadAsset(ResourceItem, activity));
        attach.Transition().Target(finished);

        finished.Entry(() => _buildingView.SetProductionComplete(ResourceItem));
        // Once the grown object has left the world, the factory no longer holds anything and the
        // phase is over.
        finished.Event<WorldObjectRemovedEvent>(message => message.EntityId == ResourceItem).Target(success);
        finished.Event<ZoneProductionStartedEvent>(message => message.ProductionLocation == WorldObject.ZoneType).Target(success);
    }

    /// <summary>
    /// The building's asset must be loaded by now and carry this view, as neither is checked.
    /// </summary>
    private void SetupView() => _buildingView = WorldObject.LoadedView!.Get<ResourceFactoryBuildingView>()!;
}
