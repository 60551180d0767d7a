/*
 * Reports that energy has changed or run out, with EnergyType telling the kinds apart.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneEnergyChangedEvent(
    int PreviousEnergyValue,
    int NewEnergyValue,
    ItemCollectContext Context,
    Key EnergyType) : IMessage;

public readonly record struct ZoneEnergyIsZeroEvent(Key EnergyType) : IMessage;
