/*
 * Gives access to the one stored report decision.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneAffrontReportDecisionMessageInfo
{
    bool HasAffrontReportDecisionMessage();
    /// <summary>
    /// Reading empties the store, so a second call returns null.
    /// </summary>
    string? GetAffrontReportDecisionMessage();
}

public interface IZoneAffrontReportLogic : IZoneAffrontReportDecisionMessageInfo
{
    void EnqueueAffrontReportDecisionMessage(string messageLocaKey);
    void ResetAffrontReportDecisionMessages();
}
