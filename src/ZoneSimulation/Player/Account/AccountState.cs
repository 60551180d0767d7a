/*
 * Holds one report decision, where a null message means none.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct AffrontReportDecisionMessageState
{
    public string Message;
}
