namespace Pallmere.Game.Events;

/// <summary>The maze event's requests to the server.</summary>
public interface IMazeEventModel
{
    bool IsFinishMazeEventStageRequestInProgress();

    /// <param name="onFail">Gets the error's code.</param>
    void RequestFinishMazeEventStage(EntityId stageId, Action? onSuccess, Action<int>? onFail);
}
