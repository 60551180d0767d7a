/*
 * Holds state chart nodes that choose or wait for the right child of a plot and that move the
 * selection on after an action. The choice nodes read the plot's state when they are entered and
 * then react to the message that the crop has grown. The results of the children mostly become the
 * results of the nodes. The selecting nodes work differently: they collect their candidates a tick
 * later and hand the nearest one to the selection service.
 */
namespace Pallmere.Game.Farm;

/// <summary>The base class of the nodes for plots.</summary>
public abstract class BaseFarmPlotStateChart : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    /// <summary>
    /// Looked up anew on each read, so a condition sees the state at the moment it is checked and
    /// not the one at creation.
    /// </summary>
    protected ZoneFarmPlotInfo Plot => InfoService.Stage.FarmPlot.GetInfo(EntityId, TimeService.GetDateTimeNow());

    /// <summary>
    /// The message can concern another plot, so nodes must filter by their own entity.
    /// </summary>
    protected bool IsThisPlot(FarmCropGrownEvent message) => message.EntityId == EntityId;
}

/// <summary>
/// Runs the child that fits an empty, growing or ripe plot and passes its result on. A plot that
/// ripens meanwhile switches from the growing child to the harvestable one.
/// </summary>
public sealed class FarmPlotStateChoice : BaseFarmPlotStateChart
{
    public required BaseStateChart PlantableState { get; init; }

    public required BaseStateChart GrowingState { get; init; }

    public required BaseStateChart HarvestableState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("ReadyForPlantingChoice");
        var ripe = editor.State("ReadyToHarvest").NestWithResult(HarvestableState, success, fail);
        var growing = editor.State("IsGrowing").NestWithResult(GrowingState, success, fail);

        init.Transition().Target(choice);
        choice.Transition().Condition(() => Plot.State == FarmPlotState.Empty)
            .Target(editor.State("ReadyForPlanting").NestWithResult(PlantableState, success, fail));
        choice.Transition().Condition(() => Plot.State == FarmPlotState.Completed).Target(ripe);
        // Has no condition and therefore takes what the two checks before it leave, such as
        // Producing. It has to stay the last one.
        choice.Transition().Target(growing);
        // Attached to the growing state alone, so the message has no effect while one of the other
        // children runs.
        growing.EventDelayed<FarmCropGrownEvent>(IsThisPlot).Target(ripe);
    }
}

/// <summary>
/// Checks once, on entry, whether the crop is growing, and runs one of two children. A third one
/// takes over if the growing time runs out.
/// </summary>
[Spare]
public sealed class IsGrowingChoiceStateChart : BaseFarmPlotStateChart
{
    public required BaseStateChart GrowingStateChart { get; init; }

    /// <summary>The child for a crop that has ripened by itself. The node succeeds after it, whatever its result is.</summary>
    public required BaseStateChart TimerRunOutStateChart { get; init; }

    public required BaseStateChart NotGrowingStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var growing = editor.State("Growing").NestWithResult(GrowingStateChart, success, fail);
        var notGrowing = editor.State("NotGrowing").NestWithResult(NotGrowingStateChart, success, fail);
        Choose(init, "GrowingChoice", () => Plot.State == FarmPlotState.Producing, growing, notGrowing);
        // A crop that was finished by skipping doesn't lead to this child, so the growing child
        // stays in charge then.
        growing.Event<FarmCropGrownEvent>(message => IsThisPlot(message) && !message.WasSkipped)
            .Target(editor.State("TimerRunOut").NestWithResult(TimerRunOutStateChart, success, success));
    }
}

/// <summary>Runs its child when the plot was sown, and waits again if the child fails.</summary>
[Spare]
public sealed class WaitForSeedActionStateChart : BaseStateChart
{
    public required BaseStateChart SeedActionReceived { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var waiting = editor.State("WaitingForSeedActionState");
        init.Transition().Target(waiting);
        // A failed child leads back to waiting, and nothing here targets fail, so the node ends
        // only with success.
        waiting.Event<ZoneEntitySeededEvent>(message => message.EntityId == EntityId)
            .Target(editor.State("SwipedState").NestWithResult(SeedActionReceived, success, waiting));
    }
}

/// <summary>Succeeds and, a tick later, selects the nearest of several objects, or none.</summary>
public abstract class BaseSelectNextStateChart(string stateName) : BaseActionStateChart(stateName)
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    protected DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>
    /// Takes a function rather than a list, so that the candidates are gathered after the tick,
    /// when the action has changed the stage.
    /// </summary>
    protected void SelectLater(Func<IEnumerable<EntityId>> candidates) => TickProvider.TriggerDelayed(() =>
    {
        // The node or the selection service may have ended during the tick.
        if (this.IsAlive() && WorldObjectSelectionService.IsActive)
        {
            // With no candidates, the invalid id is passed on, which stands for no selection.
            WorldObjectSelectionService.SelectGameWorldObject(
                candidates().OrderBy(SquaredDistance).FirstOrDefault(EntityId.Invalid), false);
        }
    });

    /// <summary>
    /// Limited to the player's current stage. The own entity is left out, as it would win with a
    /// distance of 0.
    /// </summary>
    protected IEnumerable<EntityId> OthersOfType(Key type) =>
        InfoService.Stage.EntityQuery.GetAll(Has.ZoneTypeState, InfoService.Player.Stage.CurrentStage, type).Where(id => id != EntityId);

    /// <summary>
    /// The square is enough for ordering and saves the root. Objects that aren't shown get
    /// infinity, so they come last but can still be chosen if there is nothing else.
    /// </summary>
    private float SquaredDistance(EntityId other) => GameWorldReferenceService.TryGetWorldReference(other, out var shown)
        ? Vector3.DistanceSquared(shown.Transform.Position, Transform.Position)
        : float.PositiveInfinity;
}

/// <summary>Selects the nearest plot with the same crop, or else with any crop.</summary>
public sealed class SelectNextFarmPlotStateChart() : BaseSelectNextStateChart("SelectNextFarmPlotState")
{
    protected override void Act()
    {
        var productions = InfoService.Stage.Production;
        // Read at once and not in the callback, because the production of this plot may be gone a
        // tick later.
        var good = productions.GetProductionLoot(EntityId).ZoneType;
        SelectLater(() =>
        {
            // Goes through the location types that can make the good and keeps plots with an
            // active process, so that the recipe is asked only for those. The list is built once
            // because it is used twice below.
            var busy = InfoService.GameDesign.Recipes.GetProductionLocations(good).SelectMany(OthersOfType)
                .Where(plot => productions.GetActiveProductionProcess(plot, Now) != ProcessId.Invalid).ToList();
            // If no busy plot makes the same good, all busy ones are candidates, and if that list
            // is empty too, nothing is selected.
            return busy.FindAll(plot => productions.GetProductionRecipeConfig(plot).ProducedGood == good) is [_, ..] same ? same : busy;
        });
    }
}
