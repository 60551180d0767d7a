namespace Modules.ZoneSimulation;

/// <summary>The zone of one player: its state, its rules, and the only way to change it, <see cref="ExecuteZoneAction{T}"/>.</summary>
public sealed partial class ZoneSimulation : IZoneLocator, IZoneStageDataProvider, IZonePlayerInfo
{
    private readonly ZoneStateContainer _container;
    private readonly ZoneDataAccessFactory.DataCache _dataAccessCache = new();

    public ZoneCharacterDataResolver ZoneCharacterDataResolver { get; }

    public Version? ClientVersion { get; }

    public IMessageHubService MessageHub { get; }

    public IZoneGameDesign GameDesign { get; }

    public ZoneStateContainer GetStateContainer() => _container;

    public bool IsStageContainerLoaded(EntityId containerKey) => _container.GetStage(containerKey) != null;

    public void RemoveStageContainer(EntityId stageId)
    {
        RemoveFirst(_container.Stages, stage => stage.EntityId == stageId);
        RemoveFirst(_container.ProceduralStageConfigs, stage => stage.StageId == stageId);
        ClearCaches();
    }

    public void AddProceduralStageConfig(ZoneStageConfig config) => _container.ProceduralStageConfigs.Add(config);

    public void ClearCaches()
    {
        // The views are reset first, because the grid reads through them which areas are unveiled.
        ZoneDataAccessFactory.InvalidateCaches(_dataAccessCache);
        UnveilLogic.ClearCaches();
    }

    /// <summary>Creates what the design of a new player can't contain: feed for the animals and goods that are ready at once.</summary>
    public void InitializeNewPlayerState(string playerName, DateTime now)
    {
        CurrentZoneActionExecutionTime = now;

        if (LevelXpLogic.Level > 1)
            throw new ZoneSimulationException("Not allowed to initialize state again");

        foreach (var animal in ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.Animals))
            AnimalLogic.DistributeFeed(animal);

        // The loop uses a copy, because productions that start change the records.
        foreach (var production in AutoProductionLogic.Data.ToArray())
            AutoProductionLogic.SetFirstProductionsReady(production.ReferenceId);
    }

    private static void RemoveFirst<T>(List<T> list, Predicate<T> match)
    {
        var position = list.FindIndex(match);
        if (position >= 0)
            list.RemoveAt(position);
    }
}
