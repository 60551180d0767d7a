/*
 * Holds the boat's record, with its two timers and the current and waiting orders, and the
 * contents of each crate.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneBoatState
{
    public EntityId Entity;
    public ProcessId TravelProcess;
    public ProcessId BoardingProcess;
    public ZoneBoatOrderConfig OrderConfig;
    public ZoneBoatOrderConfig NextOrderConfig;
    /// <summary>
    /// Position in the level's order list from which the next waiting order is taken. It wraps at
    /// the list's end.
    /// </summary>
    public int CurrentOrderIndex;
    public bool RewardsApplicationPending;
    public bool FinishedTutorialOrder;

    public readonly override string ToString() =>
        $"BoatState: {nameof(CurrentOrderIndex)} = {CurrentOrderIndex}, "
        + $"{nameof(RewardsApplicationPending)} = {RewardsApplicationPending}, "
        + $"{nameof(FinishedTutorialOrder)} = {FinishedTutorialOrder}";
}

[JsonRecord]
public struct ZoneBoatCrateState
{
    /// <summary>
    /// Delivered amounts, at the same positions as the order's requests; 0 means nothing was
    /// delivered.
    /// </summary>
    public List<int> FilledRequest;
}
