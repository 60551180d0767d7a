namespace Pallmere.Game.World;

/// <summary>Loads the player's current stage into the world and unloads it.</summary>
public interface IStageLoadingService : IBaseService
{
    /// <summary>Adds the states that load a stage. When the chart reaches its final vertex, the stage is visible.</summary>
    void SetupStageLoadingStateChart(IStateChartEditor editor);

    /// <summary>Adds the states that unload a stage before a journey to another one.</summary>
    void SetupStageUnloadingStateChart(IStateChartEditor editor);

    /// <summary>Unloads the world before a restart.</summary>
    void UnloadGameWorldWithActivity(IStateChartDoActivity activity);

    void SetStageAssetDownloadingEnabled(bool isEnabled);

    bool IsStageLoading();

    /// <summary>Returns whether the stage was loaded since the program started.</summary>
    bool WasStageLoadedBefore(EntityId stageId);
}

public readonly record struct StageLoadingEvent : IMessage;

public readonly record struct StageLoadedEvent : IMessage;
