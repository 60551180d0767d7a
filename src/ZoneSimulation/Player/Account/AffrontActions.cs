/*
 * Stores or clears the decision on a report through the affront report logic. Enqueuing is a
 * multiplayer action that carries the text, and acknowledging is a single-player action without
 * data of its own.
 */
namespace Modules.ZoneSimulation.Actions.Affront;

public class ZoneEnqueueAffrontReportDecisionMessageAction : IMultiplayerAction
{
    /// <summary>
    /// Null would be stored too, but it reads as no decision at all.
    /// </summary>
    public required string Message;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.AffrontReport;
    public string FeatureSubType => "enqueue_affront_report_decision_message";

    public void ExecuteOn(IZoneLocator locator) => locator.AffrontReportLogic.EnqueueAffrontReportDecisionMessage(Message);
}

public struct ZoneAcknowledgeReportDecisionMessageAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.AffrontReport;
    public readonly string FeatureSubType => "acknowledge_report_decision_message";

    /// <summary>
    /// Reading the message clears it as well, so there may be nothing left to clear here, which
    /// changes nothing.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.AffrontReportLogic.ResetAffrontReportDecisionMessages();
}
