namespace Modules.ZoneSimulation;

/// <summary>One player's zone: its state, its rules, and the one way to change it, <see cref="ExecuteZoneAction{T}"/>.</summary>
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
        // The views first: what is unveiled is read through them.
        ZoneDataAccessFactory.InvalidateCaches(_dataAccessCache);
        UnveilLogic.ClearCaches();
    }

    /// <summary>Sets up what a new player's design can't hold: feed for the animals and goods that are ready at once.</summary>
    public void InitializeNewPlayerState(string playerName, DateTime now)
    {
        CurrentZoneActionExecutionTime = now;

        if (LevelXpLogic.Level > 1)
            throw new ZoneSimulationException("Not allowed to initialize state again");

        foreach (var animal in ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.Animals))
            AnimalLogic.DistributeFeed(animal);

        // A copy, because productions that start change the records behind the view.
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
