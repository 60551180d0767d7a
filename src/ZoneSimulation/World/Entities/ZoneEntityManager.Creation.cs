/*
 * Turns a type into the stored records of a new entity by picking a creator method for its
 * archetype. CreateEntityInStage takes the creator from CreatorOf, runs it, and then hands out
 * initial feed and sets up initial productions. The creators write type and location and add the
 * archetype's own records, processes and construction. EnsureCreatable uses the same table and
 * reads design rows, so that callers can refuse before anything has changed. HasRecords looks for
 * the records that the creators add, so a new archetype with a record of its own needs an entry
 * there as well as in CreatorOf.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Creates the records that entities of each archetype need.</summary>
public sealed partial class ZoneEntityManager
{
    /// <summary>
    /// An archetype without a creator is treated as a programming error here and throws before
    /// anything is written. Callers that want a refusal with a readable reason call EnsureCreatable
    /// first.
    /// </summary>
    public void CreateEntityInStage(EntityId entityId, Key objType, EntityId stageId)
    {
        var archetype = ZoneKeyLookUp.GetArchetype(objType);
        var create = CreatorOf(archetype) ?? throw NoSuchCase(archetype);
        create(objType, entityId, stageId);

        // This comes after the creator, so the slot and the state of its feed exist when the feed
        // is shared out.
        if (archetype == ZoneArchetype.FeedingSlot)
            Locator.AnimalFeedLogic.DistributeInitialFeedToSlots(entityId);

        // This runs for all archetypes and comes last, when the records of the entity, such as the
        // state of a resource factory, are in place.
        UpdateProduction(entityId);
    }

    /// <summary>
    /// Refuses in two steps: first an archetype for which CreatorOf has no method, then a type
    /// without its design row. A creator that reads another design row needs a case here, or the
    /// missing row would only show up during the creation.
    /// </summary>
    public void EnsureCreatable(Key zoneType)
    {
        var archetype = ZoneKeyLookUp.GetArchetype(zoneType);
        if (CreatorOf(archetype) == null)
            throw Refusal($"Cannot create {NameOf(zoneType)}, because a {archetype} is no world object");

        // Reading these rows refuses a type for which the design has none.
        switch (archetype)
        {
            case ZoneArchetype.ProductionBuilding:
                Design.ProductionBuildings.Get(zoneType);
                break;
            // CreateLimitedProductionBuilding takes the number of cycles from the first row and
            // the duration from the second, so both must exist.
            case ZoneArchetype.LimitedProductionBuildingType or ZoneArchetype.UpgradeableLimitedProductionBuildingType:
                Design.LimitedAutoProductionBuildings.Get(zoneType);
                Design.MultiProductions.Get(zoneType);
                break;
            case ZoneArchetype.MerchantBuildingType:
                Design.MerchantBuildingConfig.Get(zoneType);
                break;
            // The creator gets the feed of the slot from this recipe and can't add the feed's
            // state without it.
            case ZoneArchetype.FeedingSlot:
                Locator.AnimalFeedLogic.GetRecipeForSlot(zoneType);
                break;
        }
    }

    /// <summary>
    /// Checks the record that is particular to the archetype. The remaining archetypes fall to the
    /// last case, where only a construction can be missing: a scenery object without construction
    /// steps counts as complete, while a decoration with steps that is created unfinished gives
    /// false until its construction was started.
    /// </summary>
    public bool HasRecords(EntityId entityId) => ZoneKeyLookUp.GetArchetype(TypeOf(entityId)) switch
    {
        ZoneArchetype.Animals => Locator.AnimalLogic.Data.Contains(entityId),
        ZoneArchetype.ConversionBuilding => Locator.ConversionBuildingLogic.Data.Contains(entityId),
        ZoneArchetype.AutoProduction => Locator.AutoProductionLogic.Data.Contains(entityId),
        ZoneArchetype.ProductionBuilding or ZoneArchetype.FeedingSlot => Locator.ProductionBuildingLogic.Data.Contains(entityId),
        ZoneArchetype.ResourceFactoryType => Locator.ResourceFactoryLogic.Data.Contains(entityId),
        ZoneArchetype.ProgressionBuilding => Locator.VisualProgressionBuildingLogic.TryGet(entityId, out _),
        ZoneArchetype.AnimalEncounter => Locator.AnimalEncounterLogic.Data.Contains(entityId),
        ZoneArchetype.MultiCollectable => Locator.MultiCollectableLogic.Data.Contains(entityId),
        ZoneArchetype.BuildableTreasure => Locator.OneTimeRewardLogic.Data.Contains(entityId),
        ZoneArchetype.LimitedProductionBuildingType or ZoneArchetype.UpgradeableLimitedProductionBuildingType
            => Locator.LimitedProductionBuildingLogic.Data.Contains(entityId),
        ZoneArchetype.MerchantBuildingType => Locator.MerchantBuildingLogic.Data.Contains(entityId),
        ZoneArchetype.NpcHomesType => Locator.NpcHomeLogic.Data.Contains(entityId),
        _ => Locator.ConstructionLogic.WasStarted(entityId) || !IsCreatedUnfinished(entityId, out _),
    };

    /// <summary>
    /// Creates an entity whose id may have been in the world before, because some removals leave its construction behind.
    /// </summary>
    private void CreateAfresh(EntityId entityId, Key type, EntityId stageId)
    {
        // This has to come before the creation, because afterwards it would delete the
        // construction that the new entity has just started. RemoveDecoration and
        // RemoveBuildableTreasure are examples of removals that leave one behind.
        Locator.ConstructionLogic.RemoveIfPresent(entityId);
        CreateEntityInStage(entityId, type, stageId);
    }

    /// <summary>
    /// Both CreateEntityInStage and EnsureCreatable read this table, so they agree on what can be
    /// created. Archetypes that need only type and location share CreateObject, and those that only
    /// add a construction share CreateBuilding. Null means that the archetype can't be created on a
    /// stage.
    /// </summary>
    private Action<Key, EntityId, EntityId>? CreatorOf(ZoneArchetype archetype) => archetype switch
    {
        ZoneArchetype.None or ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType or ZoneArchetype.Blocker
            or ZoneArchetype.TreasureChest or ZoneArchetype.LockableTreasure or ZoneArchetype.ImpostorTreasure or ZoneArchetype.TotemPole
            or ZoneArchetype.Scenery or ZoneArchetype.SpawnPoint or ZoneArchetype.HintObject or ZoneArchetype.DynamiteType
            or ZoneArchetype.StageExitType or ZoneArchetype.CharacterType or ZoneArchetype.AdventureNpcType
            or ZoneArchetype.ProductionBuildingNpcType or ZoneArchetype.TeamTaskWorldObjectType
            or ZoneArchetype.StageResourceLootBoostBuildingType or ZoneArchetype.RiftMissionType
            or ZoneArchetype.WorldPuzzlePieceType => CreateObject,
        ZoneArchetype.ServiceBuilding or ZoneArchetype.FarmPlotType or ZoneArchetype.Decoration or ZoneArchetype.GiftableTreasure
            or ZoneArchetype.MiniProject or ZoneArchetype.EnergyConstructionType => CreateBuilding,
        ZoneArchetype.Animals => CreateAnimal,
        ZoneArchetype.ConversionBuilding => CreateConversionBuilding,
        ZoneArchetype.AutoProduction => CreateAutoProduction,
        ZoneArchetype.ProductionBuilding => CreateProductionBuilding,
        ZoneArchetype.ResourceFactoryType => CreateResourceFactory,
        ZoneArchetype.ProgressionBuilding => CreateProgressionBuilding,
        ZoneArchetype.AnimalEncounter => CreateAnimalEncounter,
        ZoneArchetype.MultiCollectable => CreateMultiCollectable,
        ZoneArchetype.BuildableTreasure => CreateBuildableTreasure,
        ZoneArchetype.LimitedProductionBuildingType => CreateLimitedProductionBuilding,
        ZoneArchetype.UpgradeableLimitedProductionBuildingType => CreateUpgradeableLimitedProductionBuilding,
        ZoneArchetype.MerchantBuildingType => CreateMerchantBuilding,
        ZoneArchetype.BoatType => CreateBoat,
        ZoneArchetype.FeedingSlot => CreateAnimalFeedingSlot,
        ZoneArchetype.NpcHomesType => CreateNpcHome,
        _ => null,
    };

    /// <summary>
    /// Builds the error for callers that skipped EnsureCreatable or EnsureRemovable, which refuse
    /// the same archetypes with a message that names the type.
    /// </summary>
    private static ArgumentOutOfRangeException NoSuchCase(ZoneArchetype archetype) =>
        new(paramName: null, $"Invalid switch case value: {nameof(ZoneArchetype)}.{archetype}");

    /// <summary>
    /// Two independent sources can set up production: the kind of factory, and a design row for
    /// this entity. The rows are looked up by entity id and not by type, so such a row affects one
    /// entity only.
    /// </summary>
    private void UpdateProduction(EntityId entityId)
    {
        if (Locator.ResourceFactoryLogic.IsFarmedCollectableResourceFactory(entityId))
            Locator.ResourceFactoryLogic.SetupInitialProduction(entityId);

        if (Design.InitialProductions.TryGet(entityId, out var production))
            Locator.ProductionLogic.SetupInitialProduction(entityId, production);
    }

    /// <summary>
    /// Both calls store only what the design doesn't already give, so an entity that the design has
    /// placed can come out of this without a new record.
    /// </summary>
    private void CreateObject(Key type, EntityId entityId, EntityId stageId)
    {
        Locator.ZoneTypeLogic.AddIfNeeded(entityId, stageId, type);
        Locator.LocationLogic.AddIfNeeded(entityId, stageId);
    }

    /// <summary>
    /// The object comes first, because CreateConstructionState looks up the type by the entity's
    /// id.
    /// </summary>
    private void CreateBuilding(Key type, EntityId entityId, EntityId stageId)
    {
        CreateObject(type, entityId, stageId);
        CreateConstructionState(entityId, stageId);
    }

    /// <summary>
    /// Starts a construction only if steps are left. An entity without a construction record after
    /// its creation is therefore finished or has no steps at all, and HasRecords relies on that.
    /// </summary>
    private void CreateConstructionState(EntityId entityId, EntityId stageId)
    {
        if (!IsCreatedUnfinished(entityId, out var step))
            return;

        Locator.ConstructionLogic.Start(
            new ZoneConstructionState { EntityId = entityId, CurrentConstructionStep = step, LastPlayerLevel = Locator.LevelXpLogic.Level },
            stageId);
    }

    /// <summary>
    /// Takes the number of steps from the entity's type and the starting step from the design row
    /// of its id. For a type with 3 steps, an object that the design places at stage 1 is
    /// unfinished and starts at step 1, and one placed at stage 3 is finished. An entity that the
    /// design hasn't placed is unfinished whenever its type has steps.
    /// </summary>
    private bool IsCreatedUnfinished(EntityId entityId, out int step)
    {
        var construction = Locator.ConstructionLogic;
        var type = TypeOf(entityId);
        var isPrePlaced = Design.StageObjects.TryGet(entityId, out var stageObject);
        step = stageObject.ConstructionStage;
        return construction.HasConstructionSteps(type) && !(isPrePlaced && step >= construction.GetConstructionStepAmount(type));
    }

    private void CreateAnimal(Key type, EntityId entityId, EntityId stageId)
    {
        CreateObject(type, entityId, stageId);

        // The count is read before the animal's own state is added, and serves as both name suffix
        // and pattern: a count of 2 gives a name ending in 2 and pattern 2.
        var count = Locator.AnimalLogic.GetAnimalTypeCount(type);
        Locator.AnimalLogic.Data.Add(new ZoneAnimalState { EntityId = entityId, Name = $"{type}{count}", Pattern = count }, stageId);
    }

    private void CreateConversionBuilding(Key type, EntityId entityId, EntityId stageId)
    {
        CreateObject(type, entityId, stageId);
        // The process is created while the state is built, so the state never refers to a missing
        // one. It is only added here and not started.
        Locator.ConversionBuildingLogic.Data.Add(
            new ZoneConversionBuildingState { EntityId = entityId, CooldownProcess = CreateProcess(entityId, stageId) }, stageId);
        CreateConstructionState(entityId, stageId);
        Locator.VideoAdsLogic.AddIfNeeded(entityId);
    }

    private void CreateAutoProduction(Key type, EntityId entityId, EntityId stageId)
    {
        CreateObject(type, entityId, stageId);
        // The record starts without productions. RemoveAutoProduction later finds them through the
        // processes of the entity.
        Locator.AutoProductionLogic.Data.Add(new ZoneAutoProductionState { ReferenceId = entityId }, stageId);
        CreateConstructionState(entityId, stageId);
    }

    private void CreateProductionBuilding(Key type, EntityId entityId, EntityId stageId)
    {
        // Reading the design row first means that a missing row stops the creation before any
        // record is written.
        var slots = Design.ProductionBuildings.Get(type).InitialSlotAmount;
        CreateObject(type, entityId, stageId);
        CreateProductionBuildingState(entityId, slots, stageId);
        CreateConstructionState(entityId, stageId);
    }

    /// <summary>
    /// Feeding slots use this too, which is why HasRecords treats both archetypes alike.
    /// </summary>
    private void CreateProductionBuildingState(EntityId entityId, int slots, EntityId stageId) =>
        Locator.ProductionBuildingLogic.Data.Add(
            new ZoneProductionBuildingState { ReferenceId = entityId, UnlockedSlots = slots }, stageId);

    private void CreateResourceFactory(Key type, EntityId entityId, EntityId stageId)
    {
        CreateObject(type, entityId, stageId);
        Locator.ResourceFactoryLogic.Data.Add(new ZoneResourceFactoryState { ReferenceId = entityId }, stageId);
        CreateConstructionState(entityId, stageId);
    }

    private void CreateProgressionBuilding(Key type, EntityId entityId, EntityId stageId)
    {
        CreateObject(type, entityId, stageId);
        Locator.VisualProgressionBuildingLogic.PlaceBuilding(type, entityId, stageId);
    }

    private void CreateAnimalEncounter(Key type, EntityId entityId, EntityId stageId)
    {
        CreateObject(type, entityId, stageId);
        Locator.AnimalEncounterLogic.Data.Add(new ZoneAnimalEncounterState { ReferenceId = entityId }, stageId);
    }

    private void CreateMultiCollectable(Key type, EntityId entityId, EntityId stageId)
    {
        CreateObject(type, entityId, stageId);
        // The count of collections starts at 0, so an entity that is converted into this type has
        // all its cycles ahead.
        Locator.MultiCollectableLogic.Data.Add(new ZoneMultiCollectableState { ReferenceId = entityId }, stageId);
    }

    private void CreateBuildableTreasure(Key type, EntityId entityId, EntityId stageId)
    {
        CreateBuilding(type, entityId, stageId);
        Locator.OneTimeRewardLogic.Data.Add(new ZoneOneTimeRewardState { EntityId = entityId }, stageId);
    }

    /// <summary>
    /// The two archetypes share one creation and differ only in the starting level: 1 here, and 0
    /// for buildings that can be upgraded.
    /// </summary>
    private void CreateLimitedProductionBuilding(Key type, EntityId entityId, EntityId stageId) =>
        CreateLimitedProductionBuilding(type, entityId, stageId, upgradeLevel: 1);

    private void CreateUpgradeableLimitedProductionBuilding(Key type, EntityId entityId, EntityId stageId) =>
        CreateLimitedProductionBuilding(type, entityId, stageId, upgradeLevel: 0);

    private void CreateLimitedProductionBuilding(Key type, EntityId entityId, EntityId stageId, int upgradeLevel)
    {
        // Both design rows are read before the first record is written, so a missing one leaves
        // nothing half created.
        var cycles = Design.LimitedAutoProductionBuildings.Get(type).LifeTimeProductionLimit;
        var duration = TimeSpan.FromSeconds(Design.MultiProductions.Get(type).ProductionTimeInSeconds);

        Locator.ZoneTypeLogic.AddIfNeeded(entityId, stageId, type);
        var process = CreateProcess(entityId, stageId);
        // This record stores the cycles that are left, starting at the full limit, whereas a multi
        // collectable stores the collections already made.
        Locator.LimitedProductionBuildingLogic.Data.Add(
            new ZoneLimitedProductionBuildingState { EntityId = entityId, RemainingHarvestCycles = cycles });
        // CreateProcess only adds the process, so it has to be started here. A production time of
        // 90 seconds makes it run for one and a half minutes from now.
        Locator.ProcessLogic.Start(process, Now, duration);
        CreateUpgradeLevelState(entityId, upgradeLevel);
        Locator.LocationLogic.AddIfNeeded(entityId, stageId);
    }

    private void CreateMerchantBuilding(Key type, EntityId entityId, EntityId stageId)
    {
        CreateBuilding(type, entityId, stageId);
        Locator.MerchantBuildingLogic.Data.Add(
            new ZoneMerchantBuildingState { ReferenceId = entityId, ShopOpenProcess = CreateProcess(entityId, stageId), Offers = [] },
            stageId);
        // The schedule is given only the entity's id, so the state that holds the process for the
        // opening must be stored before this call.
        Locator.MerchantBuildingLogic.ScheduleNextShopOpen(entityId, Now);
    }

    private void CreateBoat(Key type, EntityId entityId, EntityId stageId)
    {
        CreateObject(type, entityId, stageId);
        Locator.BoatLogic.InitializeData(entityId);
    }

    /// <summary>
    /// When this is called directly and not through CreateEntityInStage, no initial feed is handed
    /// out and no initial production is set up.
    /// </summary>
    public void CreateAnimalFeedingSlot(Key feedingSlotType, EntityId entityId, EntityId stageId)
    {
        var feed = Locator.AnimalFeedLogic.GetRecipeForSlot(feedingSlotType).ProducedGood;
        CreateObject(feedingSlotType, entityId, stageId);
        Locator.AnimalFeedLogic.SlotData.Add(new ZoneAnimalFeedingSlotState { SlotId = entityId }, stageId);
        // The state of a feed is stored by feed type and shared by the slots that produce it. The
        // first slot adds it, and a second slot for the same feed must not add it again.
        if (!Locator.AnimalFeedLogic.FeedData.Contains(feed))
            Locator.AnimalFeedLogic.FeedData.Add(new ZoneAnimalFeedState { FeedType = feed }, stageId);

        CreateProductionBuildingState(entityId, slots: 1, stageId);
    }

    /// <summary>
    /// The home gets two processes under the same entity id, so they can only be told apart by the
    /// process ids kept in its state.
    /// </summary>
    private void CreateNpcHome(Key type, EntityId entityId, EntityId stageId)
    {
        CreateBuilding(type, entityId, stageId);
        Locator.NpcHomeLogic.Data.Add(
            new ZoneNpcHomeState
            {
                EntityId = entityId,
                NpcAssignmentCooldown = CreateProcess(entityId, stageId),
                FriendShipProduction = CreateProcess(entityId, stageId),
            },
            stageId);
    }
}
