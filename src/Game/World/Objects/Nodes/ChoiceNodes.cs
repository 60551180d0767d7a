/*
 * Branches an object's chart on a condition. Choose puts a choice between the initial state and
 * two targets, and the nodes derived from its class supply the condition and nest one child for
 * each branch. EntityExistsChoiceStateChart builds its choice itself, because its child leads back
 * to the choice and so forms a loop.
 */
namespace Pallmere.Game.World;

/// <summary>Runs one of two children and has the same result as that child.</summary>
public abstract class BaseChoiceStateChart : BaseStateChart
{
    /// <returns>The choice, so that other transitions can lead back to it.</returns>
    protected static IStateChartVertexEditor Choose(
        IStateChartStateEditor init, string name, StateChartConditionDelegate condition,
        IStateChartVertexEditor ifSo, IStateChartVertexEditor ifNot)
    {
        // The condition is passed as a delegate, so it is evaluated when the running chart reaches
        // the choice, not while the chart is built.
        var choice = init.StateChartEditor.Choice(name, condition, ifSo, ifNot);
        init.Transition().Target(choice);
        return choice;
    }
}

public abstract class BaseCollectChoiceStateChart : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart CollectableStateChart { get; init; }

    /// <summary>
    /// Reads the current time at each call, so the answer for the same entity can change between
    /// two runs of the node.
    /// </summary>
    protected bool IsCollectable() =>
        InfoService.Stage.Collect.IsCollectable(EntityId, TimeService.GetDateTimeNow(), ignoreUnsupportedTypes: false);
}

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
        // These two transitions end the node while the child is still running. If this is entity
        // 7, an event for 7 that was not skipped leads to success, while one for 8, or a skipped
        // one for 7, leaves the child running. CollectableStateChart is not started from here;
        // that takes another run of the node.
        notCollectable.Event<AnimalProcessFinishedEvent>(IsValidAnimal).Target(success);
        notCollectable.Event<FarmCropGrownEvent>(IsValidFarmPlot).Target(success);
    }

    private bool IsValidAnimal(AnimalProcessFinishedEvent message) => !message.WasSkipped && message.EntityId == EntityId;

    private bool IsValidFarmPlot(FarmCropGrownEvent message) => !message.WasSkipped && message.EntityId == EntityId;
}

/// <summary>Used for things that are collected once and remain afterwards.</summary>
public sealed class CollectableChoiceStateChart : BaseCollectChoiceStateChart
{
    public required BaseStateChart CollectedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "CanBeCollectedChoice", IsCollectable,
        editor.State("CanBeCollectedState").NestWithResult(CollectableStateChart, success, fail),
        editor.State("IsCollectedState").NestWithResult(CollectedStateChart, success, fail));
}

[Spare]
public sealed class FeatureFlagEnabledStateChart : BaseChoiceStateChart
{
    [Install] public IFeatureFlagService FeatureFlagService = null!;

    public required GameFeatureFlags FeatureFlag { get; init; }

    public required BaseStateChart IsEnabledStateChart { get; init; }

    public required BaseStateChart IsDisabledStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "EnabledChoice", IsEnabled,
        editor.State("EnabledState").NestWithResult(IsEnabledStateChart, success, fail),
        editor.State("DisabledState").NestWithResult(IsDisabledStateChart, success, fail));

    /// <summary>
    /// NONE counts as enabled, so a node without a flag runs the enabled child and the service is
    /// not asked.
    /// </summary>
    private bool IsEnabled() => FeatureFlag == GameFeatureFlags.NONE || FeatureFlagService.IsFeatureEnabled(FeatureFlag);
}

/// <summary>Runs its child repeatedly, whatever its results, and succeeds when the entity no longer exists.</summary>
public sealed class EntityExistsChoiceStateChart : BaseStateChart
{
    public required BaseStateChart Exists { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("ExistChoice");
        init.Transition().Target(choice);
        // Both results of the child lead back to the choice, so existence is checked again after
        // each run. If the child fails while the entity exists, it starts again; if the entity has
        // gone by then, the node succeeds. A removal during a run is noticed here only once the
        // child has ended.
        choice.Transition().Condition(IsExistingInZoneSimulation).Target(editor.State("Exists").NestWithResult(Exists, choice, choice));
        choice.Transition().ElseCondition().Target(success);
    }

    /// <summary>
    /// An entity that the filter leaves out counts as gone and ends the loop.
    /// </summary>
    private bool IsExistingInZoneSimulation() => InfoService.Stage.EntityQuery.Exists(EntityId, StageLoadingService.ObjectFilter);
}
