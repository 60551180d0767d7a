namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>How far a vertex has come in its life.</summary>
internal enum InnerStates : byte
{
    Inactive,

    /// <summary>The target of a transition of the current step.</summary>
    Entering,

    /// <summary>Passed through: the next completion step moves on.</summary>
    WaitingCompletion,

    /// <summary>Its activities run.</summary>
    Doing,

    /// <summary>Its sub-chart runs.</summary>
    CompositeDoing,

    Done,

    /// <summary>Being left while its activities run.</summary>
    Aborting,

    /// <summary>Has taken its transition to a fork or join, which still waits for others.</summary>
    SyncExiting,

    /// <summary>A fork or join that waits for its sources.</summary>
    Synchronizing,
}
