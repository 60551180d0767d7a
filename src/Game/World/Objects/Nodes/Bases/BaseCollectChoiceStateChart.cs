/*
 * Gives choice nodes a condition that asks the simulation, at each call, whether the entity can be
 * collected from at the current time.
 */
namespace Pallmere.Game.World;

public abstract class BaseCollectChoiceStateChart : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart CollectableStateChart { get; init; }

    protected bool IsCollectable() =>
        InfoService.Stage.Collect.IsCollectable(EntityId, TimeService.GetDateTimeNow(), ignoreUnsupportedTypes: false);
}
