/*
 * Counts how often each object has been collected and decides what happens at the last collection.
 * Collect runs its checks, takes the energy, raises the stored count and pays out the loot, and
 * then converts or removes the object if the limit of its type is reached. The count lives in the
 * states list under the entity's id, while the limit comes from the design.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Objects that give their whole loot several times, each time for energy, and then disappear or turn into something else.
/// </summary>
public sealed class ZoneMultiCollectableLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneMultiCollectableState, EntityId, EntityId> states)
    : ZoneLogic(locator), IZoneMultiCollectableLogic
{
    public IZoneCompositeListWriteAccess<ZoneMultiCollectableState, EntityId, EntityId> Data => states;

    IZoneListReadAccess<ZoneMultiCollectableState, EntityId> IZoneMultiCollectableInfo.Data => states;

    /// <summary>
    /// With a limit of 3 and one collection made this gives 2. A limit of 0, which Collect doesn't
    /// enforce, gives zero or less.
    /// </summary>
    public int GetRemainingCollectionCycles(EntityId entityId) => GetLimit(entityId) - states.Get(entityId).TotalCollectionAmount;

    public void Collect(EntityId entityId)
    {
        var limit = GetLimit(entityId);
        var state = states.Get(entityId);
        if (limit > 0 && state.TotalCollectionAmount >= limit)
            throw Refusal("No remaining collections left");

        // With a limit of 3 and a count of 2 this is the last collection, as 2 + 1 = 3. The
        // successor matters only then.
        var isLast = state.TotalCollectionAmount + 1 == limit;
        var successor = isLast ? Locator.ConvertZoneTypeLogic.GetConvertType(entityId) : Key.None;
        if (successor != Key.None)
            Locator.ConvertZoneTypeLogic.EnsureConvertible(entityId, successor);

        // The checks that refuse come before the energy is deducted, so a refusal by them leaves
        // energy and count as they were. The flag is true in each cycle, because each one pays out
        // the whole loot.
        Locator.LootBrellowLogic.EnsureLootGrantable(entityId, isLastInstalment: true);
        Locator.EnergyLogic.DeductEnergy(Locator.EnergyLogic.GetEnergyCostFor(entityId));

        states.Set(state with { TotalCollectionAmount = state.TotalCollectionAmount + 1 });
        Locator.LootBrellowLogic.CollectRemainingLootFor(entityId);
        if (successor != Key.None)
            Locator.ConvertZoneTypeLogic.ConvertEntity(entityId, selectAfterCreation: false);
        else if (isLast)
            Locator.CollectLogic.OnObjectRemoved(entityId, isCollectable: false);
    }

    private int GetLimit(EntityId entityId) => Design.MultiCollectableConfig.Get(TypeOf(entityId)).LifeTimeProductionLimit;
}
