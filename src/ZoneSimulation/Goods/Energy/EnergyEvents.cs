namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneEnergyChangedEvent(
    int PreviousEnergyValue,
    int NewEnergyValue,
    ItemCollectContext Context,
    ZoneTypeNames.Key EnergyType) : IMessage;

public readonly record struct ZoneEnergyIsZeroEvent(ZoneTypeNames.Key EnergyType) : IMessage;
