/*
 * Applies a pattern to the model on entering its only state, and again when an event says that
 * this animal's pattern has changed, while the child runs and decides the result.
 */
namespace Pallmere.Game.Farm;

/// <summary>Gives an animal its coat. A preview has the coat of the next animal.</summary>
public sealed class AnimalPatternStateChart : BaseStateChart
{
    public required BaseStateChart PatternApplied { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var apply = editor.State("ApplyPattern").NestWithResult(PatternApplied, success, fail);
        init.Transition().Target(apply);
        apply.Entry(ApplyPattern);
        apply.EventEffect<ZoneAnimalPatternChangedEvent>(message =>
        {
            if (message.ReferenceId == EntityId)
                ApplyPattern();
        });
    }

    /// <summary>
    /// A preview has no entity to look up, so the number of animals of its type is the index: with
    /// 2 counted, it gets index 2. A model without a switcher is left as it is.
    /// </summary>
    private void ApplyPattern() => SceneObject.GetInChildren<AnimalPatternSwitcher>()?.ApplyPattern(EntityId.IsValid
        ? InfoService.Stage.Animal.GetPatternIndex(EntityId)
        : InfoService.Stage.Animal.GetAnimalTypeCount(WorldObject.ZoneType));
}
