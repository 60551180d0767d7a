/*
 * Carries currency changes to listeners, with a second event for hard currency that adds the
 * feature and time.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneCurrencyChangedEvent(ZoneIntData NewCurrencyValue, int Delta, int PreviousCurrencyValue) : IMessage;

public readonly record struct ZoneHardCurrencyChangedEvent(
    int NewCurrencyValue,
    int Delta,
    string FeatureMainType,
    string? FeatureSubType,
    DateTime ExecutionTime) : IMessage;
