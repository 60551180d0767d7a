namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>The phases in the life of a vertex.</summary>
internal enum InnerStates : byte
{
    Inactive,

    /// <summary>The vertex is the target of a transition in the current step.</summary>
    Entering,

    /// <summary>The vertex doesn't rest, so the next completion step leaves it.</summary>
    WaitingCompletion,

    /// <summary>The activities of the state are running.</summary>
    Doing,

    /// <summary>The sub-chart of the state is running.</summary>
    CompositeDoing,

    Done,

    /// <summary>The state is being left while its activities are still running.</summary>
    Aborting,

    /// <summary>The state has taken its transition to a fork or join, which is still waiting for others.</summary>
    SyncExiting,

    /// <summary>The vertex is a fork or join that is waiting for its sources.</summary>
    Synchronizing,
}
