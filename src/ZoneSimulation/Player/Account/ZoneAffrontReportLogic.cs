namespace Modules.ZoneSimulation.Logic;

/// <summary>The decision on a report of bad behaviour. Only one is kept, and a newer one replaces it.</summary>
public sealed class ZoneAffrontReportLogic(IZoneLocator locator, IAffrontReportDecisionDataResolver data)
    : ZoneLogic(locator), IZoneAffrontReportLogic
{
    public bool HasAffrontReportDecisionMessage() => data.ReportDecisionMessageState.Message != null;

    /// <summary>Returns the message and removes it.</summary>
    public string? GetAffrontReportDecisionMessage()
    {
        var message = data.ReportDecisionMessageState.Message;
        ResetAffrontReportDecisionMessages();
        return message;
    }

    public void EnqueueAffrontReportDecisionMessage(string messageLocaKey)
    {
        data.ReportDecisionMessageState = new AffrontReportDecisionMessageState { Message = messageLocaKey };
        Publish(new ZoneAffrontReportDecisionMessageEnqueuedEvent());
    }

    public void ResetAffrontReportDecisionMessages() => data.ReportDecisionMessageState = default;
}
