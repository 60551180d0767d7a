using System.Collections;
using Pallmere.ZoneSimulation.Tests.Simulation;

namespace Pallmere.ZoneSimulation.Tests.Entities;

/// <summary>
/// The real entities over the small farm's design and state. Of the features around them only the records are real.
/// The player is at level 7.
/// </summary>
internal sealed class EntityZone
{
    private readonly ZoneDataAccessFactory.DataCache _cache = new();

    public EntityZone()
    {
        var design = new Lazy<IZoneGameDesign>(() => new ZoneGameDesignAccess(World.Config));
        var player = new ZoneCharacterDataResolver(World.Player);
        Others
            .Answer("GameDesign", _ => design.Value)
            .Answer("MessageHub", World.Hub)
            .Answer("GetCurrentActionExecutionTime", World.Now)
            .Answer("CharacterState", new CharacterStateProvider(player, player))
            .Answer("LevelXpLogic.Level", 7)
            .Answer("EntityManager", new ZoneEntityManager(Locator))
            .Answer("EntityQuery", new ZoneEntityQuery(Locator))
            .Answer("ZoneTypeLogic", new ZoneTypeLogic(Locator, StageList(x => ref x.ZoneTypeData, x => x.EntityId)))
            .Answer("ParentObjectLogic", new ZoneParentObjectLogic(Locator, StageList(x => ref x.Parents, x => x.EntityId)))
            .Answer("LocationLogic", new ZoneLocationLogic(Locator, StageList(x => ref x.Locations, x => x.EntityId)))
            .Answer("UnveilLogic.GetActiveEntities", Unveiled)
            .Answer("UnveilLogic.GetActiveEntitiesInStage", x => Unveiled.Where(id => Locator.LocationLogic.GetStageId(id).Equals(x[0])))
            .Answer("UnveilLogic.IsEntityUnveiled", x => Unveiled.Contains(Locator.ParentObjectLogic.GetRootId((EntityId)x[0]!)))
            .Answer("BuildModeLogic.IsBuildByPlayer", x => World.Home.PlayerPlacedEntities.Contains((EntityId)x[0]!))
            .Answer("BuildModeLogic.GetAllBuildByPlayer", _ => World.Home.PlayerPlacedEntities);
        KeepStageRecords();
        KeepPlayerRecords();
        KeepProcesses();
        KeepConstructions();
    }

    public World World { get; } = new();

    public RecordedZone Others { get; } = new();

    public IZoneLocator Locator => Others.Locator;

    public List<EntityId> Unveiled { get; } = [];

    /// <summary>The lists of the state that hold anything.</summary>
    public IEnumerable<string> FilledLists =>
        from state in (object[])[World.Home, World.Player]
        from list in state.GetType().GetFields()
        where list.GetValue(state) is IList { Count: > 0 } && list.Name != nameof(ZonePlayerState.LevelData)
        select list.Name;

    /// <summary>An id that the design knows: reserved for what players build, or placed in the home stage.</summary>
    public EntityId Designed(int key, ZoneTypeNames.Key type, bool isPlaced = false, int constructionStage = 0)
    {
        var (id, stage) = (new EntityId(key), World.Config.Stages[0]);
        stage.ZoneTypeConfigs.Add(new() { EntityId = id, ZoneType = type });
        if (isPlaced)
        {
            stage.StageObjects.Add(new()
            {
                EntityId = id,
                StageId = stage.StageId,
                X = 10,
                Y = 10,
                FootprintRotation = 1,
                ViewRotation = 30,
                ConstructionStage = constructionStage,
            });
        }

        return id;
    }

    /// <summary>As a player builds: on a cell, and listed as built.</summary>
    public EntityId Build(ZoneTypeNames.Key type)
    {
        var id = Locator.EntityManager.BuildEntityInStage(type, EntityIdConstants.HomeStage);
        World.Home.PlayerPlacedEntities.Add(id);
        return id;
    }

    public void Remove(EntityId id)
    {
        World.Home.PlayerPlacedEntities.Remove(id);
        Locator.EntityManager.RemoveEntityFromStage(id);
    }

    private void KeepStageRecords() => Others
        .Answer("AnimalLogic.Data", StageList(x => ref x.AnimalData, x => x.EntityId))
        .Answer("AnimalLogic.GetAnimalTypeCount", x => World.Home.AnimalData.Count(y => Locator.ZoneTypeLogic.Get(y.EntityId).Equals(x[0])))
        .Answer("AnimalEncounterLogic.Data", StageList(x => ref x.AnimalEncounters, x => x.ReferenceId))
        .Answer("AnimalFeedLogic.FeedData", StageList(x => ref x.AnimalFeedData, x => x.FeedType))
        .Answer("AnimalFeedLogic.SlotData", StageList(x => ref x.StockedAnimalFeedingSlots, x => x.SlotId))
        .Answer("AutoProductionLogic.Data", StageList(x => ref x.ZoneAutoProductionData, x => x.ReferenceId))
        .Answer("ConversionBuildingLogic.Data", StageList(x => ref x.ConversionBuildingData, x => x.EntityId))
        .Answer("EnergyLogic.Data", StageList(x => ref x.InvestedEnergyData, x => x.ItemId))
        .Answer("RiftEnergyLogic.Data", StageList(x => ref x.InvestedEnergyData, x => x.ItemId))
        .Answer("MerchantBuildingLogic.Data", StageList(x => ref x.ZoneMerchantBuildingData, x => x.ReferenceId))
        .Answer("MultiCollectableLogic.Data", StageList(x => ref x.MultiCollectableStates, x => x.ReferenceId))
        .Answer("NpcHomeLogic.Data", StageList(x => ref x.NpcHomes, x => x.EntityId))
        .Answer("OneTimeRewardLogic.Data", StageList(x => ref x.OneTimeRewards, x => x.EntityId))
        .Answer("ProductionBuildingLogic.Data", StageList(x => ref x.ZoneProductionBuildingData, x => x.ReferenceId))
        .Answer("ProductionLogic.Data", StageList(x => ref x.ProductionData, x => x.ProcessId))
        .Answer("ResourceFactoryLogic.Data", StageList(x => ref x.ResourceFactory, x => x.ReferenceId));

    private void KeepPlayerRecords()
    {
        var levels = List(ref World.Player.UpgradeLevelStates, x => x.EntityId);
        Others
            .Do("UpgradeLevelLogic.Add", x => levels.Add(new() { EntityId = (EntityId)x[0]!, Level = (int)x[1]! }))
            .Do("UpgradeLevelLogic.RemoveIfPresent", x => levels.RemoveIfPresent((EntityId)x[0]!))
            .Answer("LimitedProductionBuildingLogic.Data", List(ref World.Player.LimitedProductionBuildings, x => x.EntityId))
            .Answer("BoostLogic.ProcessSpeedBoostData", List(ref World.Player.ProcessSpeedBoosts, x => x.EntityId))
            .Answer("NpcGachaNpcLogic.NpcStatesData", List(ref World.Player.NpcStates, x => x.Key));
    }

    private void KeepProcesses()
    {
        var processes = StageList(x => ref x.ProcessData, x => x.ProcessId);
        Others
            .Do("ProcessLogic.Add", x => processes.Add(new() { EntityId = (EntityId)x[0]!, ProcessId = (ProcessId)x[1]! }, (EntityId)x[2]!))
            .Do("ProcessLogic.Remove", x => processes.Remove((ProcessId)x[0]!))
            .Answer("ProcessLogic.GetProcessIds", x => ProcessesOf(x[0]))
            .Answer("ProcessLogic.GetProcessId", x => ProcessesOf(x[0]).First())
            .Answer("ProcessLogic.TryGetProcessId", x => !Equals(x[1] = ProcessesOf(x[0]).FirstOrDefault(), ProcessId.Invalid));
    }

    private void KeepConstructions()
    {
        var constructions = StageList(x => ref x.Constructions, x => x.EntityId);
        Others
            .Answer("ConstructionLogic.Data", constructions)
            .Answer("ConstructionLogic.HasConstructionSteps", true)
            .Answer("ConstructionLogic.GetConstructionStepAmount", 3)
            .Do("ConstructionLogic.RemoveIfPresent", x => constructions.RemoveIfPresent((EntityId)x[0]!));
    }

    private List<ProcessId> ProcessesOf(object? entity) =>
        [.. World.Home.ProcessData.Where(x => x.EntityId.Equals(entity)).Select(x => x.ProcessId)];

    private IZoneListWriteAccess<T, TKey> List<T, TKey>(ref List<T> list, Func<T, TKey> key)
        where T : struct
        where TKey : notnull =>
        ZoneDataAccessFactory.CreateSingleContainerListResolver(key, ref list, _cache);

    private IZoneCompositeListWriteAccess<T, TKey, EntityId> StageList<T, TKey>(
        InnerListResolver<T, ZoneStageState> list, Func<T, TKey> key)
        where T : struct
        where TKey : notnull =>
        ZoneDataAccessFactory.CreateZoneDataAccess(World.State, list, key, _cache);
}
