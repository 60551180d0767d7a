/*
 * Deletes an entity's records with the method that RemoverOf gives for its archetype, a table that
 * covers fewer archetypes than CreatorOf. RemoveEntityFromStage checks the required records, runs
 * the remover and then publishes the removal. ReplaceEntityInStage checks both the old entity and
 * the new type before it removes the one and creates the other under the same id. A remover that
 * insists on a record, by Remove and not RemoveIfPresent, needs a matching case in EnsureRecords,
 * or it could fail with half of the records gone.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Removes the records of entities, depending on their archetype. Entities of archetypes that aren't listed here can't be removed.
/// </summary>
public sealed partial class ZoneEntityManager
{
    public void EnsureRemovable(EntityId entityId)
    {
        var type = TypeOf(entityId);
        var archetype = ZoneKeyLookUp.GetArchetype(type);
        if (RemoverOf(archetype) == null)
            throw Refusal($"Cannot remove {NameOf(type)}, because a {archetype} stays for good");

        EnsureRecords(entityId, archetype);
    }

    public void RemoveEntityFromStage(EntityId entityId)
    {
        // The type is read now, because its record is gone when the event needs it.
        var type = TypeOf(entityId);
        var archetype = ZoneKeyLookUp.GetArchetype(type);
        var remove = RemoverOf(archetype) ?? throw NoSuchCase(archetype);
        EnsureRecords(entityId, archetype);

        remove(entityId);
        // Listeners are told after the removal, so they can no longer look up the deleted records
        // by the id.
        Publish(new WorldObjectRemovedEvent(entityId, type, Instant: false));
    }

    public void ReplaceEntityInStage(EntityId entityId, Key newType, EntityId stageId)
    {
        // Both sides are checked before the removal, because a type that turned out not to be
        // creatable afterwards would leave the entity deleted without a replacement.
        EnsureReplaceable(entityId, newType);
        RemoveEntityFromStage(entityId);
        CreateAfresh(entityId, newType, stageId);
    }

    public void EnsureReplaceable(EntityId entityId, Key newType)
    {
        // CreatorOf has a creator for the archetype None, so a missing type is refused here and
        // not left to EnsureCreatable.
        if (newType == Key.None)
            throw Refusal($"Cannot replace {entityId}, because there is no type to replace it with");

        EnsureCreatable(newType);
        EnsureRemovable(entityId);
    }

    /// <summary>
    /// Skips the archetype check and publishes no event. An encounter that is absent causes no
    /// error, because RemoveObject deletes only what is present.
    /// </summary>
    public void RemoveChestEncounterIfPresent(EntityId entityId) => RemoveObject(entityId);

    /// <summary>
    /// EnsureRemovable and RemoveEntityFromStage both read this table. Null marks an archetype that
    /// can't be removed, such as a production building or an animal.
    /// </summary>
    private Action<EntityId>? RemoverOf(ZoneArchetype archetype) => archetype switch
    {
        ZoneArchetype.StageExitType or ZoneArchetype.CharacterType or ZoneArchetype.Scenery or ZoneArchetype.TreasureChest
            or ZoneArchetype.DynamiteType or ZoneArchetype.WorldPuzzlePieceType => RemoveObject,
        ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType => RemoveCollectable,
        ZoneArchetype.AnimalEncounter => RemoveAnimalEncounter,
        ZoneArchetype.Decoration or ZoneArchetype.GiftableTreasure => RemoveDecoration,
        ZoneArchetype.MiniProject or ZoneArchetype.EnergyConstructionType => RemoveConstruction,
        ZoneArchetype.ImpostorTreasure => RemoveImpostor,
        ZoneArchetype.NpcHomesType => RemoveNpcHome,
        ZoneArchetype.MultiCollectable => RemoveMultiCollectable,
        ZoneArchetype.BuildableTreasure => RemoveBuildableTreasure,
        ZoneArchetype.LimitedProductionBuildingType or ZoneArchetype.UpgradeableLimitedProductionBuildingType
            => RemoveLimitedProductionBuilding,
        ZoneArchetype.AutoProduction => RemoveAutoProduction,
        _ => null,
    };

    /// <summary>
    /// Checks the records that the removers can't do without, before the first one is deleted. The
    /// results of the lookups are dropped, as they are called only so that they fail early.
    /// Archetypes without a case have removers that accept missing records.
    /// </summary>
    private void EnsureRecords(EntityId entityId, ZoneArchetype archetype)
    {
        switch (archetype)
        {
            case ZoneArchetype.ImpostorTreasure:
                Locator.ImpostorLogic.GetImitatedType(entityId);
                break;
            case ZoneArchetype.MultiCollectable:
                EnsureRecord(Locator.MultiCollectableLogic.Data, entityId);
                break;
            case ZoneArchetype.LimitedProductionBuildingType or ZoneArchetype.UpgradeableLimitedProductionBuildingType:
                Locator.ProcessLogic.GetProcessId(entityId);
                EnsureRecord(Locator.LimitedProductionBuildingLogic.Data, entityId);
                break;
            case ZoneArchetype.AutoProduction:
                EnsureRecord(Locator.AutoProductionLogic.Data, entityId);
                // RemoveProduction deletes a production record for each process of the entity, so
                // each process must have one.
                foreach (var process in Locator.ProcessLogic.GetProcessIds(entityId))
                    EnsureRecord(Locator.ProductionLogic.Data, process);

                break;
        }
    }

    private static void EnsureRecord<TRecord, TKey>(IZoneListReadAccess<TRecord, TKey> records, TKey key)
        where TRecord : struct
        where TKey : notnull
    {
        if (!records.Contains(key))
            throw ViewRefusals.NothingToRemove<TRecord>(key);
    }

    /// <summary>
    /// Either record can be absent, for example when the design supplies the type or location and
    /// nothing was stored.
    /// </summary>
    private void RemoveObject(EntityId entityId)
    {
        Locator.ZoneTypeLogic.RemoveIfPresent(entityId);
        Locator.LocationLogic.RemoveIfPresent(entityId);
    }

    private void RemoveCollectable(EntityId entityId)
    {
        Locator.ZoneTypeLogic.RemoveIfPresent(entityId);
        // A collectable with a parent is tied to it by a parent record, and only one without a
        // parent has its location removed.
        if (Locator.ParentObjectLogic.IsParented(entityId))
            Locator.ParentObjectLogic.Remove(entityId);
        else
            Locator.LocationLogic.RemoveIfPresent(entityId);

        RemoveInvestedEnergy(entityId);
    }

    /// <summary>
    /// Energy can be stored in either of two lists, and both are cleared so that a later entity
    /// with the same id doesn't inherit it.
    /// </summary>
    private void RemoveInvestedEnergy(EntityId entityId)
    {
        Locator.EnergyLogic.Data.RemoveIfPresent(entityId);
        Locator.RiftEnergyLogic.Data.RemoveIfPresent(entityId);
    }

    private void RemoveAnimalEncounter(EntityId entityId)
    {
        RemoveObject(entityId);
        RemoveInvestedEnergy(entityId);
    }

    private void RemoveDecoration(EntityId entityId)
    {
        RemoveObject(entityId);
        Locator.UpgradeLevelLogic.RemoveIfPresent(entityId);
    }

    private void RemoveConstruction(EntityId entityId)
    {
        RemoveObject(entityId);
        Locator.ConstructionLogic.RemoveIfPresent(entityId);
    }

    private void RemoveImpostor(EntityId entityId)
    {
        Locator.ImpostorLogic.RemoveImpostorState(entityId);
        RemoveObject(entityId);
    }

    private void RemoveNpcHome(EntityId entityId)
    {
        RemoveDecoration(entityId);
        // RemoveDecoration leaves the construction in place, so it is removed separately here.
        Locator.ConstructionLogic.RemoveIfPresent(entityId);
        Locator.NpcHomeLogic.RemoveIfPresent(entityId);
    }

    private void RemoveMultiCollectable(EntityId entityId)
    {
        // This call requires the record, which EnsureRecords has checked. The process is optional,
        // since the creator adds none.
        Locator.MultiCollectableLogic.Data.Remove(entityId);
        RemoveObject(entityId);
        Locator.EnergyLogic.Data.RemoveIfPresent(entityId);
        RemoveProcessOf(entityId);
    }

    private void RemoveBuildableTreasure(EntityId entityId)
    {
        RemoveObject(entityId);
        Locator.OneTimeRewardLogic.Data.RemoveIfPresent(entityId);
    }

    private void RemoveLimitedProductionBuilding(EntityId entityId)
    {
        // The process id is fetched first and kept for the last step, as the building's own state
        // doesn't hold it.
        var process = Locator.ProcessLogic.GetProcessId(entityId);
        Locator.LimitedProductionBuildingLogic.Data.Remove(entityId);
        RemoveObject(entityId);
        Locator.UpgradeLevelLogic.RemoveIfPresent(entityId);
        RemoveProcess(process);
    }

    private void RemoveAutoProduction(EntityId entityId)
    {
        Locator.AutoProductionLogic.Data.Remove(entityId);
        // The productions are found through the entity's processes, and RemoveProduction deletes
        // each record together with its process.
        foreach (var production in Locator.ProcessLogic.GetProcessIds(entityId))
            RemoveProduction(production);

        RemoveConstruction(entityId);
    }
}
