/*
 * Moves the selection on after an action. A subclass calls SelectLater from Act with a function
 * that yields candidates, and that function runs only when the tick comes, so it sees the state of
 * that moment.
 */
namespace Pallmere.Game.Farm;

/// <summary>Succeeds and, a tick later, selects the nearest of several objects, or none.</summary>
public abstract class BaseSelectNextStateChart(string stateName) : BaseActionStateChart(stateName)
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    protected DateTime Now => TimeService.GetDateTimeNow();

    protected void SelectLater(Func<IEnumerable<EntityId>> candidates) => TickProvider.TriggerDelayed(() =>
    {
        // The object or the selection may be gone by the time the tick comes.
        if (this.IsAlive() && WorldObjectSelectionService.IsActive)
        {
            WorldObjectSelectionService.SelectGameWorldObject(
                candidates().OrderBy(SquaredDistance).FirstOrDefault(EntityId.Invalid), false);
        }
    });

    protected IEnumerable<EntityId> OthersOfType(Key type) =>
        InfoService.Stage.EntityQuery.GetAll(Has.ZoneTypeState, InfoService.Player.Stage.CurrentStage, type).Where(id => id != EntityId);

    /// <summary>
    /// Objects without a world reference sort last, but can still be chosen if no other is left.
    /// The order is the same as for true distances, so no root is needed.
    /// </summary>
    private float SquaredDistance(EntityId other) => GameWorldReferenceService.TryGetWorldReference(other, out var shown)
        ? Vector3.DistanceSquared(shown.Transform.Position, Transform.Position)
        : float.PositiveInfinity;
}
