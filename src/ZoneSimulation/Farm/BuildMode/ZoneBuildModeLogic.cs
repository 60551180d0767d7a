/*
 * Brings buildings into the world in a fixed order: check, prepare the payment, place, then pay.
 * PurchaseBuilding runs the whole path, while PlaceBuilding uses only the placement checks and
 * Place. The shared set playerPlaced maps each entity that the player placed to its stage; Place
 * and OnBuildingAdded fill it, and OnBuildingRemoved empties it again. Rewards, stored buildings
 * and new purchases differ in their starting level and in what is taken from the player.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Places buildings that the player buys, takes from the inventory or was given, and remembers which entities the player has placed.
/// </summary>
public sealed class ZoneBuildModeLogic(IZoneLocator locator, IZoneCompositeSetWriteAccess<EntityId, EntityId> playerPlaced)
    : ZoneLogic(locator), IZoneBuildModeLogic
{
    public bool IsBuildByPlayer(EntityId entityId) => playerPlaced.Contains(entityId);

    /// <summary>
    /// An invalid stage id means no filter, so the buildings of all stages are returned.
    /// </summary>
    public IEnumerable<EntityId> GetAllBuildByPlayer(EntityId stageId) =>
        playerPlaced.Where(id => stageId.IsInvalid || Locator.LocationLogic.GetStageId(id) == stageId);

    public int GetFreeAmount(Key zoneType) => Locator.BuildingInventoryLogic.GetInventoryAmount(zoneType);

    /// <summary>
    /// Looks for the level in the same order in which a building is taken: reward, inventory, new.
    /// A new building starts at 0, except for the limited production archetype, which starts at 1.
    /// </summary>
    public int GetEntityLevel(bool placedFromRewards, Key buildingToBuild)
    {
        if (placedFromRewards)
            return Locator.RewardOverviewLogic.GetHighestLevelOfReward(buildingToBuild);

        if (GetFreeAmount(buildingToBuild) > 0)
            return Locator.BuildingInventoryLogic.GetHighestLevelOfBuilding(buildingToBuild);

        return ZoneKeyLookUp.HasArchetypeType(buildingToBuild, ZoneArchetype.LimitedProductionBuildingType) ? 1 : 0;
    }

    public void PurchaseBuilding(
        Key zoneType, EntityId stageId, int cellX, int cellY, int footprintRotation, bool useHardCurrency, bool buildingIsRewards)
    {
        // The caller's flag isn't enough; the reward must really be there. Without it, the
        // building is treated as stored or bought.
        var isReward = buildingIsRewards && HasReward(zoneType);
        // A reward or a stored building may be placed even if its type isn't unlocked.
        if (!isReward && GetFreeAmount(zoneType) == 0 && !Locator.UnlockLogic.IsTypeUnlocked(zoneType))
            throw Refusal($"The building '{NameOf(zoneType)}' is not unlocked");

        // Everything that can be refused is checked before the entity is created, so that a
        // refusal doesn't leave an unpaid building in the world.
        EnsurePlaceable(zoneType, stageId, cellX, cellY, footprintRotation);
        var pay = PreparePayment(zoneType, useHardCurrency, isReward);

        // The reward or the stored building is removed only after placing, because it decides the new building's level.
        var entityId = Place(zoneType, stageId, cellX, cellY, footprintRotation, buildingIsRewards);
        pay();

        Locator.QuestSystems.ActionPerformed(Key.QuestActionBuildingPlaced, zoneType, CurrentStage, entityId, 1);
        Publish(new ZoneConstructionStartedEvent(entityId, zoneType));
    }

    /// <summary>
    /// Places a building without an unlock check, a payment or a construction event. The caller has
    /// to settle those.
    /// </summary>
    public EntityId PlaceBuilding(Key zoneType, EntityId stageId, int cellX, int cellY, int footprintRotation, bool buildingIsReward)
    {
        EnsurePlaceable(zoneType, stageId, cellX, cellY, footprintRotation);
        return Place(zoneType, stageId, cellX, cellY, footprintRotation, buildingIsReward);
    }

    /// <summary>
    /// Gives a new entity its start: animals get feed shared out, and automatic producers have
    /// their first products ready. A producer under construction gets nothing here.
    /// </summary>
    public void PrepareNewEntity(EntityId entityId, Key zoneType)
    {
        if (ZoneKeyLookUp.HasArchetypeType(zoneType, ZoneArchetype.Animals))
        {
            Locator.AnimalLogic.DistributeFeed(zoneType);
            Locator.QuestSystems.AnimalBought(entityId, zoneType);
        }
        else if (Design.AutoProductionConfig.Contains(zoneType) && !Locator.ConstructionLogic.IsUnderConstruction(entityId))
        {
            Locator.AutoProductionLogic.SetFirstProductionsReady(entityId);
        }
    }

    /// <summary>
    /// Registers an entity that was added by other means than Place, which does its own
    /// registration. An entity that is already registered is refused.
    /// </summary>
    public void OnBuildingAdded(EntityId entityId, EntityId stageId)
    {
        if (IsBuildByPlayer(entityId))
            throw Refusal($"Cannot add entity: {entityId} to player placed entities, because it already exists");

        playerPlaced.Add(entityId, stageId);
    }

    /// <summary>
    /// A true result means only that the entity isn't pre-placed. It doesn't tell whether it was in
    /// the set.
    /// </summary>
    public bool OnBuildingRemoved(EntityId entityId)
    {
        if (IsPrePlaced(entityId))
            return false;

        playerPlaced.Remove(entityId);
        return true;
    }

    public void PermanentlyRemoveWorldObject(EntityId entityId)
    {
        if (Locator.EntityQuery.DoesNotExists(entityId, Has.ZoneTypeState))
            throw Refusal($"Can't remove {NameOf(entityId)}, because it is not in the world");

        Locator.CollectLogic.OnObjectRemoved(entityId, isCollectable: false);
    }

    private bool IsPrePlaced(EntityId entityId) => Locator.EntityQuery.Exists(entityId, Include.PrePlacedAndUnveiled);

    /// <summary>
    /// Needs both the build mode placement and at least one such reward at its highest level, which
    /// is also the level that GetEntityLevel gives the building.
    /// </summary>
    private bool HasReward(Key type) =>
        Locator.RewardOverviewLogic.IsPlacedInBuildMode(type)
        && Locator.RewardOverviewLogic.HasItem(type, 1, Locator.RewardOverviewLogic.GetHighestLevelOfReward(type));

    /// <summary>
    /// Collects the checks for the steps in Place and changes nothing itself. Animals are tested
    /// for feeding because PrepareNewEntity distributes feed, and treasures for construction steps
    /// because SetFirstLevel sets one.
    /// </summary>
    private void EnsurePlaceable(Key type, EntityId stageId, int cellX, int cellY, int footprintRotation)
    {
        Locator.GridLogic.CheckGrid(type, stageId, cellX, cellY, footprintRotation);
        Locator.EntityManager.EnsureCreatable(type);
        if (!Locator.IsStageContainerLoaded(stageId))
            throw ViewRefusals.NoContainer(stageId);

        if (ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.Animals))
            Locator.AnimalLogic.EnsureFeedable(type);

        if (ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.BuildableTreasure) && !Locator.ConstructionLogic.HasConstructionSteps(type))
            throw Refusal($"Cannot construct building: {NameOf(type)}, because it has no construction steps");
    }

    /// <summary>Refuses what the player can't pay. The returned action then removes the reward, the stored building or the price.</summary>
    private Action PreparePayment(Key type, bool useHardCurrency, bool isReward)
    {
        var inventory = Locator.BuildingInventoryLogic;
        // The order decides what is used up: a reward first, then a stored building, and money
        // only if neither is available.
        if (isReward)
        {
            return () =>
            {
                Locator.RewardOverviewLogic.RemovePlacedBuildingReward(type, 1, level: 0);
                // Counts the gift without storing it. With one gift and none stored,
                // GetGiftedObjectsInZone gives 1, which is the building now in the world.
                inventory.IncreaseGiftedAmount(type, level: 0);
            };
        }

        if (inventory.IsBuildingInventoryArchetype(ZoneKeyLookUp.GetArchetype(type)) && inventory.GetInventoryAmount(type) > 0)
        {
            inventory.EnsureStored(new ZoneIntData(type, 1));
            return () => inventory.RemoveFromInventory(new ZoneIntData(type, 1));
        }

        // Restrictions apply only to new purchases, because the branches for rewards and stored
        // buildings have already returned.
        if (Locator.RestrictionLogic.IsRestricted(type))
            throw Refusal($"The building '{NameOf(type)}' is restricted");

        // The costs are looked up once and kept for the returned action, so the amount that was
        // checked is the amount deducted after placing.
        var costs = Locator.PricingLogic.GetPrice(type).Costs;
        Locator.ItemLogic.EnsurePayable(costs, useHardCurrency);
        return () =>
        {
            Locator.ItemLogic.Deduct(costs, useHardCurrency);
            // Only bought buildings raise this counter. Gifts are counted in the inventory
            // instead.
            Locator.PurchaseHistoryLogic.IncrementCounter(type);
        };
    }

    private EntityId Place(Key type, EntityId stageId, int cellX, int cellY, int footprintRotation, bool isReward)
    {
        var entityId = Locator.EntityManager.BuildEntityInStage(type, stageId);
        // Pre-placed entities stay out of the set, which matches OnBuildingRemoved, where they are
        // skipped too.
        if (!IsPrePlaced(entityId))
            playerPlaced.Add(entityId, stageId);

        // The level is set before the steps below, because for a treasure it sets the construction
        // step, and those steps ask whether the entity is under construction.
        SetFirstLevel(entityId, type, GetEntityLevel(isReward, type));
        Locator.LocationLogic.ChangeLocation(entityId, cellX, cellY, footprintRotation);
        Locator.GridLogic.InvalidateCache();
        PrepareNewEntity(entityId, type);

        // A building that still has to be constructed isn't reported to the quests as completed.
        if (!Locator.ConstructionLogic.IsUnderConstruction(entityId))
        {
            Locator.QuestSystems.ActionPerformed(Key.QuestActionBuildingCompleted, type, CurrentStage, entityId, 1);
            Locator.QuestSystems.BuildingBuilt(entityId, type);
        }

        return entityId;
    }

    /// <summary>
    /// The one number means different things: an upgrade level for limited production buildings and
    /// decorations, a construction step for treasures. A treasure stored at step 2 therefore
    /// continues at step 2. Other archetypes ignore it.
    /// </summary>
    private void SetFirstLevel(EntityId entityId, Key type, int level)
    {
        switch (ZoneKeyLookUp.GetArchetype(type))
        {
            case ZoneArchetype.LimitedProductionBuildingType:
                Locator.UpgradeLevelLogic.ResetLevel(entityId, level);
                break;
            case ZoneArchetype.BuildableTreasure:
                Locator.ConstructionLogic.SetConstructionStep(entityId, level);
                break;
            case ZoneArchetype.Decoration:
                Locator.EntityManager.CreateUpgradeLevelState(entityId, level);
                break;
        }
    }
}
