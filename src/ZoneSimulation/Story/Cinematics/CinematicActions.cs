/*
 * Player actions that end cinematics. Both do their work in ExecuteOn, which passes the request to
 * the cinematic logic: one finishes a particular cinematic for a particular entity, the other
 * clears the waiting list.
 */
namespace Modules.ZoneSimulation.Actions.Cinematic;

public struct ZoneCinematicFinishedAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required ZoneTypeEntityTouple Cinematic;

    public readonly MainFeature FeatureMainType => MainFeature.Cinematic;
    public readonly string FeatureSubType => "cinematic_finished";

    /// <summary>
    /// The type and entity must match the waiting entry for it to be removed; the stored reference
    /// is turned into an EntityId for the call.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.CinematicLogic.SetCinematicFinished(Cinematic.ZoneType, new EntityId(Cinematic.EntityId));
}

public struct ZoneSkipCinematicAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Cinematic;
    public readonly string FeatureSubType => "cinematic_finished";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.CinematicLogic.SkipCinematics();
}
