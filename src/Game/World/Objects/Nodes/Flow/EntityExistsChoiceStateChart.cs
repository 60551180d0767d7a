/*
 * Loops between a choice, which asks the zone simulation about the entity, and a state that nests
 * the child.
 */
namespace Pallmere.Game.World;

/// <summary>Runs its child repeatedly, whatever its results, and succeeds when the entity no longer exists.</summary>
public sealed class EntityExistsChoiceStateChart : BaseStateChart
{
    public required BaseStateChart Exists { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("ExistChoice");
        init.Transition().Target(choice);
        // Both results of the child lead back to the choice, so an entity that vanishes during a
        // run is noticed only when the child ends. A child that ends at once would keep the loop
        // spinning while the entity exists.
        choice.Transition().Condition(IsExistingInZoneSimulation).Target(editor.State("Exists").NestWithResult(Exists, choice, choice));
        choice.Transition().ElseCondition().Target(success);
    }

    private bool IsExistingInZoneSimulation() => InfoService.Stage.EntityQuery.Exists(EntityId, StageLoadingService.ObjectFilter);
}
