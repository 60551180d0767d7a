/*
 * Packs the player's boat commands as data that can be run on a locator. ExecuteOn passes the
 * action's time, and for a crate also its fields, to a single method of BoatLogic; the actions
 * hold no game rules themselves. The random states are carried along but not read here.
 */
namespace Modules.ZoneSimulation.Actions.Boat;

public struct ZoneBoatStartBoardingAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Boat;
    public readonly string FeatureSubType => "start_boarding";

    /// <summary>
    /// The boat logic gets the time stored in the action, so the countdown doesn't depend on a
    /// clock read here.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.BoatLogic.StartBoardingCountdown(ExecutionTime);
}

public struct ZoneBoatDepositCrateAction : ISinglePlayerAction
{
    public required int CrateIndex;
    public required int RequestIndex;
    public required bool UseConsumable;
    /// <summary>
    /// Not required, unlike the fields above, so an initializer that leaves it out gets false and
    /// no hard currency is offered.
    /// </summary>
    public bool UseHardCurrency;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Boat;
    public readonly string FeatureSubType => "fill_crate";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.BoatLogic.DepositCrate(ExecutionTime, CrateIndex, RequestIndex, UseConsumable, UseHardCurrency);
}

public struct ZoneBoatSendAwayAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Boat;
    public readonly string FeatureSubType => "send_away";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.BoatLogic.SendBoatAway(ExecutionTime);
}
