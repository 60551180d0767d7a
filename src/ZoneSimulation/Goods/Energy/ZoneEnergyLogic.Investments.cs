namespace Modules.ZoneSimulation.Logic.Energy;

/// <summary>The energy that world objects need, and how much was invested so far. All kinds of energy share these records.</summary>
public sealed partial class ZoneEnergyLogic
{
    public IZoneCompositeListWriteAccess<ZoneInvestedEnergyState, EntityId, EntityId> Data { get; }

    /// <summary>Returns the energy that an item is worth. An item without a price costs nothing.</summary>
    public int GetEnergyCostFor(Key item, int amount) => amount * (Design.EnergyCost.TryGet(item)?.Cost ?? 0);

    public int GetEnergyCostFor(EntityId item)
    {
        if (IsEnergyConstruction(item))
        {
            var sites = Locator.ConstructionLogic;
            return sites.IsUnderConstruction(item) ? sites.GetRequiredMaterials(item).GetFirst().Value : 0;
        }

        // Chests open for free, no matter what their loot is worth.
        if (!TakesEnergy(item))
            return 0;

        var config = Design.CollectableLoot.Get(TypeOf(item));
        return config.IsEnergyCostOverriden ? config.OverrideEnergyValue : GetEnergyCostForLootValue(item);
    }

    /// <summary>Computes the cost from the main resource of the loot only.</summary>
    public int GetEnergyCostForLootValue(EntityId entityId) =>
        Locator.LootBrellowLogic.GetTotalLootFor(entityId) is [var main, ..] ? GetEnergyCostFor(main.ZoneType, main.Value) : 0;

    public int GetInvestedEnergyIn(EntityId item) => Data.TryGet(item)?.InvestedEnergy ?? 0;

    public int GetRemainingEnergyInvestment(EntityId item) => GetEnergyCostFor(item) - GetInvestedEnergyIn(item);

    public void EnsureInvestable(EntityId item, int energy)
    {
        Locator.LootBrellowLogic.EnsureLootGrantable(item, Plan(item, energy).FinishesObject);
        if (!TakesEnergy(item))
            throw Refusal($"{NameOf(item)} takes no energy");

        if (IsEnergyConstruction(item) && Locator.ConvertZoneTypeLogic.GetConvertType(item) is var successor and not Key.None)
            Locator.ConvertZoneTypeLogic.EnsureConvertible(item, successor);
    }

    public void InvestEnergy(EntityId item, int energy)
    {
        EnsureInvestable(item, energy);
        DeductEnergy(energy);
        ReduceObjectEnergy(item, energy);
    }

    public void RemoveInvestedEnergyData(EntityId entityId) => Data.RemoveIfPresent(entityId);

    public void ReduceObjectEnergy(EntityId item, int energy)
    {
        var (stageId, finishes, lootShare) = Plan(item, energy);
        if (Data.TryGet(item, out var state))
            Data.Set(state with { InvestedEnergy = state.InvestedEnergy + energy });
        else
            Data.Add(new ZoneInvestedEnergyState { ItemId = item, InvestedEnergy = energy }, stageId);

        if (finishes)
            Locator.LootBrellowLogic.CollectRemainingLootFor(item);
        else if (lootShare > 0)
            Locator.LootBrellowLogic.CollectLootFor(item, lootShare);

        Locator.EventPassEventLogic.AddEventProgressForEnergyInvestment(item, energy, stageId);
        Locator.TimedStageEventLogic.OnEnergyInvested(stageId);
        Locator.MazeEventLogic.OnEnergyInvested(stageId);
        Locator.MultiStageEventLogic.OnEnergyInvested(item, stageId, energy);
    }

    private (EntityId StageId, bool FinishesObject, int LootShare) Plan(EntityId item, int energy)
    {
        var finishes = energy == GetRemainingEnergyInvestment(item);
        return (Locator.LocationLogic.GetStageId(item), finishes, finishes ? 0 : GetLootShare(item, energy));
    }

    /// <summary>
    /// The part of the loot's value that the player gets for this energy. It differs from the energy itself if the design sets the cost
    /// directly.
    /// </summary>
    private int GetLootShare(EntityId item, int energy)
    {
        var share = energy;
        if (!IsEnergyConstruction(item))
            share = GetEnergyCostFor(item) is var cost and not 0 ? GetEnergyCostForLootValue(item) * 100 / cost * energy / 100 : 0;

        return CurrentStage == EntityIdConstants.RiftStage ? share * Design.RiftGlobalConfig.CollectableDropModifierPercent / 100 : share;
    }

    private bool TakesEnergy(EntityId item) => ZoneKeyLookUp.GetArchetype(TypeOf(item))
        is ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType or ZoneArchetype.MultiCollectable
        or ZoneArchetype.EnergyConstructionType;

    private bool IsEnergyConstruction(EntityId item) => ZoneKeyLookUp.HasArchetypeType(TypeOf(item), ZoneArchetype.EnergyConstructionType);
}
