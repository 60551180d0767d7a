/*
 * Skips the timer of one entity on the player's request, with the payment choice passed on to the
 * skip timer logic.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneSkipTimerAction : ISinglePlayerAction, IEntityReference, IZoneDynamicFeatureSubType
{
    public required EntityId Id { get; set; }
    public required bool PayWithHardCurrency;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.SkipTimer;
    public string? FeatureSubType { get; set; }

    /// <summary>
    /// The subtype is the name of the entity's type, which has to be looked up in the zone, so it
    /// can't be a constant.
    /// </summary>
    public readonly string GetDynamicFeatureSubType(IZoneLocator locator) => GameEnum.GetName(locator.ZoneTypeLogic.Get(Id));

    public readonly void ExecuteOn(IZoneLocator locator) => locator.SkipTimerLogic.SkipTimer(Id, PayWithHardCurrency);
}
