/*
 * Signals a change of the waiting rewards; it has no data, so listeners must query them.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneRewardsOverviewChangedEvent : IMessage;
