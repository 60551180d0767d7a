namespace Pallmere.Game.World;

/// <summary>Brings the player's current stage into the world, and takes it out again.</summary>
public interface IStageLoadingService : IBaseService
{
    /// <summary>The chart's final vertex means that the stage is shown.</summary>
    void SetupStageLoadingStateChart(IStateChartEditor editor);

    /// <summary>Before a journey to another stage.</summary>
    void SetupStageUnloadingStateChart(IStateChartEditor editor);

    /// <summary>Before a restart.</summary>
    void UnloadGameWorldWithActivity(IStateChartDoActivity activity);

    void SetStageAssetDownloadingEnabled(bool isEnabled);

    bool IsStageLoading();

    /// <summary>Since the program was started.</summary>
    bool WasStageLoadedBefore(EntityId stageId);
}

public readonly record struct StageLoadingEvent : IMessage;

public readonly record struct StageLoadedEvent : IMessage;
