namespace Pallmere.Game.Simulation;

/// <summary>
/// Owns the one simulation. Nobody else executes an action: views publish theirs on the hub, where this service stamps and executes
/// it inside the call. An action that answers a zone event must be published deferred.
/// </summary>
public interface IZoneSimulationService
{
    bool IsRunning { get; }

    void StartZoneSimulation(ZoneContainer zoneContainer, IViewGameDesignData viewGameDesignData);

    void StopZoneSimulation();

    void AddNewStages(IEnumerable<ZoneStageConfig> newStageConfigs, IEnumerable<ZoneStageState> newStageData);

    List<EntityId> GetLoadedStages();

    /// <summary>For what a server's answer brings, or its offline stand-in. It is never sent back.</summary>
    /// <returns>False when it was refused, or came after the simulation had stopped.</returns>
    bool ExecuteServerAction<T>(T? responseServerResponseAction) where T : IZoneAction;

    bool IsStageContainerLoaded(EntityId stageId);

    void ClearCaches();

    void InitOfflinePlayerState();

    /// <summary>Offline, what a newer design has added to visited stages has to begin here. Online the server sees to it.</summary>
    void UnveilLatecomers();

    void RemoveStage(EntityId containerKey);

    /// <summary>The whole state, as it is saved.</summary>
    string GetSimulationJsonSnapshot();
}
