/*
 * Pays out an object's loot in two phases and remembers in the granted list what has been paid.
 * CollectLootFor turns invested energy into instalments of the first loot entry.
 * CollectRemainingLootFor pays the total minus those instalments, forgets the record and rolls the
 * random find. Both start from GetActualLoot, which applies the boost of the moment and the rift's
 * percentage, so the total can change between calls.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>An obstacle gives part of its main resource while energy is invested, and everything else when it is cleared.</summary>
public sealed class ZoneLootBrellowLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneResourcesGrantedState, EntityId, EntityId> granted)
    : ZoneLogic(locator), IZoneLootBrellowLogic
{
    /// <summary>The share of the invested energy's value that the player gets before the obstacle is cleared.</summary>
    private const int InstalmentPercent = 90;

    public IZoneCompositeListWriteAccess<ZoneResourcesGrantedState, EntityId, EntityId> Data => granted;

    public List<ZoneIntData> GetTotalLootFor(EntityId entityId)
    {
        var type = TypeOf(entityId);
        var construction = Locator.ConstructionLogic;
        // An energy construction has one reward, that of its current step. Other types use their
        // configured loot, where a missing list counts as empty.
        return ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.EnergyConstructionType)
            ? [construction.GetConstructionStepReward(type, construction.GetConstructionStep(entityId))]
            : [.. (Design.CollectableLoot.Get(type).Loot ?? []).Select(loot => new ZoneIntData(loot.Resource, loot.DefaultValue))];
    }

    public void EnsureLootGrantable(EntityId entityId, bool isLastInstalment)
    {
        var loot = GetRemainingLoot(entityId);
        // Peeking leaves the find in place for CollectRandomLoot.
        if (isLastInstalment && Locator.RandomLootLogic.PeekNextLoot(TypeOf(entityId)) is { } find)
            loot.Add(new ZoneIntData(find.Key, find.Amount));

        Locator.ItemLogic.EnsureGrantable(loot);
    }

    public void CollectLootFor(EntityId entityId, int energy)
    {
        var loot = GetActualLoot(entityId);
        // The record must exist before AddLootToGrantedResources reads it. It is created even if
        // this energy turns out to be worth nothing.
        if (!granted.Contains(entityId))
            granted.Add(new ZoneResourcesGrantedState { EntityId = entityId, Resources = [] }, Locator.LocationLogic.GetStageId(entityId));

        // Instalments come from the first entry; further entries wait until the obstacle is
        // cleared.
        if (loot is not [var main, ..])
            return;

        // At least one unit is kept until the obstacle is cleared.
        var worth = GetLootAmountForEnergy(energy, Design.EnergyCost.TryGet(main.ZoneType)?.Cost ?? 0);
        // With 10 units in total and 6 granted, at most 3 are paid now. The result can be 0 or
        // negative, which the next check catches.
        var instalment = main with { Value = Math.Min(worth, main.Value - GetGrantedResources(entityId, main.ZoneType) - 1) };
        if (instalment.Value < 1)
            return;

        AddLootToGrantedResources(entityId, instalment);
        Gather(entityId, instalment, ItemCollectContext.Stage);
    }

    public void CollectRemainingLootFor(EntityId entityId)
    {
        // Has to be read before the record is removed, or the instalments would be paid a second
        // time.
        var remaining = GetRemainingLoot(entityId);
        granted.RemoveIfPresent(entityId);
        foreach (var loot in remaining)
            Gather(entityId, loot, ItemCollectContext.Undefined);

        CollectRandomLoot(entityId);
    }

    private void CollectRandomLoot(EntityId entityId)
    {
        if (Locator.RandomLootLogic.RetrieveRandomLoot(TypeOf(entityId)) is { } find)
            GrantLoot(entityId, AddLootBoost(new ZoneIntData(find.Key, find.Amount)));
    }

    /// <summary>
    /// Callers pass amounts of at least 1, so no empty loot is published or counted for tasks.
    /// </summary>
    private void Gather(EntityId entityId, ZoneIntData loot, ItemCollectContext context)
    {
        Locator.ItemLogic.Add(loot, context, EntityId.Invalid);
        PublishLoot(entityId, loot);
        Locator.UpdateTaskLogic.UpdateTasks(ZoneTaskType.GatherResources, loot.ZoneType, loot.Value);
    }

    /// <summary>
    /// Returns the loot that is left. There may be none, because a boost that has ended can have made the instalments larger than the whole
    /// loot.
    /// </summary>
    private List<ZoneIntData> GetRemainingLoot(EntityId entityId) =>
        GetActualLoot(entityId)
            .GroupBy(loot => loot.ZoneType, loot => loot.Value)
            .Select(amounts => new ZoneIntData(amounts.Key, amounts.Sum() - GetGrantedResources(entityId, amounts.Key)))
            .FilteredList(loot => loot.Value > 0);

    /// <summary>
    /// The boost comes before the rift's percentage, and both round. With 5 units, a 50% boost and
    /// a rift at 50%, this gives 8 and then 4; the other order would give 2 and then 3.
    /// </summary>
    private List<ZoneIntData> GetActualLoot(EntityId entityId) => AddRiftLoot(entityId, GetTotalLootFor(entityId).ConvertAll(AddLootBoost));

    private ZoneIntData AddLootBoost(ZoneIntData loot)
    {
        var percent = Locator.BoostLogic.GetStageResourceLootBoost(loot.ZoneType, Now);
        // Rounds up, so a small boost still adds a unit: 10% on 1 gives 1.1 and therefore 2.
        return loot with { Value = (int)Math.Ceiling(percent / 100.0 * loot.Value + loot.Value) };
    }

    private List<ZoneIntData> AddRiftLoot(EntityId entityId, List<ZoneIntData> loot)
    {
        if (ZoneKeyLookUp.GetArchetype(TypeOf(entityId)) is not (ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType)
            || Locator.LocationLogic.GetStageId(entityId) != EntityIdConstants.RiftStage)
        {
            return loot;
        }

        var percent = Design.RiftGlobalConfig.CollectableDropModifierPercent;
        // Integer division rounds down, and the minimum of 1 keeps small loot from vanishing: 50%
        // of 1 would be 0.
        return loot.ConvertAll(item => item with { Value = Math.Max(1, percent * item.Value / 100) });
    }

    /// <summary>
    /// Energy 20 at a cost of 2 gives 1800 / 200 = 9. Fractions are dropped on each call, so 1
    /// energy at a cost of 1 gives 0. A cost of 0 means no instalments and would otherwise divide
    /// by zero.
    /// </summary>
    private static int GetLootAmountForEnergy(int energy, int resourceFactor) =>
        resourceFactor == 0 ? 0 : energy * InstalmentPercent / (resourceFactor * 100);

    /// <summary>
    /// Gives 0 without a record or an entry. Since the record is per type, GetRemainingLoot sums
    /// the loot per type before subtracting: entries of 5 and 5 with 4 granted leave 6, not 1 and
    /// 1.
    /// </summary>
    private int GetGrantedResources(EntityId entityId, Key lootType) =>
        granted.TryGet(entityId)?.Resources?.Find(loot => loot.ZoneType == lootType).Value ?? 0;

    /// <summary>
    /// Keeps one entry per type, because GetGrantedResources reads just the first match.
    /// Instalments of 3 and 4 become a single entry of 7.
    /// </summary>
    private void AddLootToGrantedResources(EntityId entityId, ZoneIntData loot)
    {
        var resources = granted.Get(entityId).Resources ?? [];
        if (resources.TryFindIndex(item => item.ZoneType == loot.ZoneType, out var index))
            resources[index] = loot with { Value = resources[index].Value + loot.Value };
        else
            resources.Add(loot);

        granted.Set(new ZoneResourcesGrantedState { EntityId = entityId, Resources = resources });
    }
}
