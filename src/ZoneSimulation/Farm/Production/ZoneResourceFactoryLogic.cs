/*
 * Leads a building through a cycle of growing, finished and spawned. StartProductionAt pays for
 * and starts a single batch, and SpawnResourceAt later turns the finished batch into an item in
 * the world and removes the production. The cycle's state is therefore split: the production tells
 * about the first two stages, and ResourceItemId together with the item's existence tells about
 * the third. IsEmpty combines all three and guards the next start. The good leaves as a world
 * item, so the production logic's Collect isn't used here.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>A building that grows one world object at a time. It can't grow another until that object was collected.</summary>
public sealed class ZoneResourceFactoryLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneResourceFactoryState, EntityId, EntityId> data)
    : ZoneLogic(locator), IZoneResourceFactoryLogic
{
    public IZoneCompositeListWriteAccess<ZoneResourceFactoryState, EntityId, EntityId> Data => data;

    private IZoneProductionLogic Productions => Locator.ProductionLogic;

    public bool IsEmpty(EntityId entityId, DateTime atTime) =>
        !HasResourceInProduction(entityId, atTime) && !HasFinishedResource(entityId, atTime) && !HasSpawnedResource(entityId);

    /// <summary>
    /// Whether something is growing. This is also true before its start, which can happen when the clock is set back: a second production
    /// would break the building for good.
    /// </summary>
    public bool HasResourceInProduction(EntityId entityId, DateTime atTime) =>
        Productions.TryGetProduction(entityId) is { } production && !Productions.IsFinished(production, atTime);

    /// <summary>
    /// An uninitialized production is left out even if its process has ended, because
    /// SpawnResourceAt needs a good to create the item from.
    /// </summary>
    public bool HasFinishedResource(EntityId entityId, DateTime atTime) =>
        Productions.TryGetProduction(entityId) is { } production
        && Productions.IsFinished(production, atTime)
        && !Productions.IsUninitialized(production);

    /// <summary>
    /// Looks for the item itself instead of a flag. Once the item is gone the building is free
    /// again, although the old id is still in its state.
    /// </summary>
    public bool HasSpawnedResource(EntityId entityId) =>
        Locator.EntityQuery.Exists(GetResourceItemId(entityId), Include.ResourceFactoryItems);

    public Key GetProducedItem(EntityId entityId) => Productions.GetTypeOfProduction(Productions.GetProduction(entityId));

    public bool IsResourceFactory(EntityId entityId) => data.Contains(entityId);

    public EntityId GetResourceItemId(EntityId worldObjectEntityId) => data.Get(worldObjectEntityId).ResourceItemId;

    /// <summary>
    /// The stored state is checked first, so the type is only looked up for entities that are
    /// factories.
    /// </summary>
    public bool IsFarmedCollectableResourceFactory(EntityId entityId) =>
        IsResourceFactory(entityId) && Locator.ZoneTypeLogic.TryGet(entityId, out var type) && IsFarmedCollectableResourceFactory(type);

    /// <summary>
    /// False both for a type without a config and for a config whose AutoProduction is Key.None.
    /// </summary>
    public bool IsFarmedCollectableResourceFactory(Key zoneKey) =>
        Design.ResourceFactoryConfigs.TryGet(zoneKey) is { AutoProduction: not Key.None };

    public Key GetInitialProductionRecipe(EntityId farmedCollectableEntityId) =>
        Design.ResourceFactoryConfigs.Get(TypeOf(farmedCollectableEntityId)).AutoProduction;

    public void StartProduction(EntityId entityId, Key resourceType) => StartProductionAt(entityId, resourceType, Now);

    public void StartProductionAt(EntityId entityId, Key resourceType, DateTime productionStartTime)
    {
        if (!ZoneKeyLookUp.IsInGroup(resourceType, Group.ResourceFactoryItem))
            throw Refusal($"EntityType '{NameOf(resourceType)}' is not in the {Group.ResourceFactoryItem} group.");

        // Emptiness is judged at the production's start and not at the present, so a caller that
        // passes another time gets the answer for that time.
        if (!IsEmpty(entityId, productionStartTime))
            throw Refusal($"Factory '{entityId}' is not ready yet.");

        var stageId = Locator.LocationLogic.GetStageId(entityId);
        Productions.PayAndStart(entityId, stageId, resourceType, productionStartTime, useHardCurrency: false);
        // Reported last, so that a start that was refused or couldn't be paid doesn't count for a
        // quest.
        Locator.QuestSystems.ActionPerformed(Key.QuestActionResourceFactoryStarted, resourceType, stageId, entityId, amount: 1);
    }

    public void SpawnResource(EntityId entityId) => SpawnResourceAt(entityId, Now);

    /// <summary>
    /// Needs a batch that is finished at the given time. Returns the new item, which SpawnResource
    /// drops.
    /// </summary>
    public EntityId SpawnResourceAt(EntityId entityId, DateTime executionTime)
    {
        if (!HasFinishedResource(entityId, executionTime))
            throw Refusal($"Factory '{entityId}' has no finished resources");

        var factory = data.Get(entityId);
        var stageId = Locator.LocationLogic.GetStageId(entityId);

        // The type of the item comes from the production, so this has to happen before the
        // production is removed.
        var item = Locator.EntityManager.CreateResourceFactoryItemEntityInStage(GetProducedItem(entityId), entityId, stageId);
        // From here on HasSpawnedResource finds the item, which keeps the building occupied after
        // its production is gone.
        data.Set(factory with { ResourceItemId = item });
        // If the production stayed, the building would still count as finished and could spawn the
        // same batch again.
        Productions.RemoveProduction(Productions.GetProduction(entityId));
        Publish(new ZoneResourceFactoryItemSpawnedEvent(entityId));
        return item;
    }

    public void SkipTimer(EntityId entityId) => Productions.SkipTimer(entityId);

    public void SetupInitialProduction(EntityId entityId)
    {
        var good = GetInitialProductionRecipe(entityId);
        if (good == Key.None)
            throw Refusal($"No initial production recipe set for {NameOf(TypeOf(entityId))}");

        // One cycle, since the building holds a single production. It is started and then dated
        // back: with a recipe of 10 seconds it is moved by 11, so it ended a second ago and can be
        // spawned at once.
        Productions.SetupInitialProduction(entityId, new() { EntityId = entityId, ProducedGood = good, ProductionCycles = 1 });
    }
}
