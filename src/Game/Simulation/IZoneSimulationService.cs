namespace Pallmere.Game.Simulation;

/// <summary>
/// Contains the only simulation, and is the only place where actions are executed. Views publish actions on the hub, and this service sets
/// their time and executes them before the publisher's call returns. An action that answers an event of the simulation must be published
/// later.
/// </summary>
public interface IZoneSimulationService
{
    bool IsRunning { get; }

    void StartZoneSimulation(ZoneContainer zoneContainer, IViewGameDesignData viewGameDesignData);

    void StopZoneSimulation();

    void AddNewStages(IEnumerable<ZoneStageConfig> newStageConfigs, IEnumerable<ZoneStageState> newStageData);

    List<EntityId> GetLoadedStages();

    /// <summary>Executes an action that comes from a server or from what replaces it offline. It is never sent back.</summary>
    /// <returns>False when it was refused, or came after the simulation had stopped.</returns>
    bool ExecuteServerAction<T>(T? responseServerResponseAction) where T : IZoneAction;

    bool IsStageContainerLoaded(EntityId stageId);

    void ClearCaches();

    void InitOfflinePlayerState();

    /// <summary>Adds objects that a newer design has placed on stages which the player has visited. Online, the server does this.</summary>
    void UnveilLatecomers();

    void RemoveStage(EntityId containerKey);

    /// <summary>Returns the whole state in the form in which it is saved.</summary>
    string GetSimulationJsonSnapshot();
}
