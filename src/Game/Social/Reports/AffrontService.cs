namespace Pallmere.Game.Social;

/// <summary>Sends reports about players, guilds and chat messages, and receives the decisions about them.</summary>
public interface IAffrontService : IBaseService
{
    /// <summary>Returns whether there is a moderator's decision that the player hasn't seen.</summary>
    bool HasReportMessage();

    void SendAffrontChatMessageRequest(string messageUuid, string reporterNote);

    void SendAffrontPlayerRequest(int playerId, string reporterNote);

    void SendAffrontGuildRequest(long guildId, string reporterNote);
}

public sealed record ReportAffrontChatMessageRequest(string MessageUuid, string ReporterNote)
    : ServerRequest("/pallmere/affront/chatmessage");

public sealed record ReportAffrontPlayerRequest(long PlayerId, string ReporterNote) : ServerRequest("/pallmere/affront/player");

public sealed record ReportAffrontGuildRequest(long GuildId, string ReporterNote) : ServerRequest("/pallmere/affront/guild");

/// <inheritdoc cref="IAffrontService"/>
public sealed class AffrontService : BaseService, IAffrontService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IServerRequestService RequestService = null!;
    [Install] public IInfoService InfoService = null!;

    public bool HasReportMessage() => InfoService.Player.AffrontReportDecisionMessageInfo.HasAffrontReportDecisionMessage();

    public void SendAffrontChatMessageRequest(string messageUuid, string reporterNote) =>
        Send(new ReportAffrontChatMessageRequest(messageUuid, reporterNote));

    public void SendAffrontPlayerRequest(int playerId, string reporterNote) => Send(new ReportAffrontPlayerRequest(playerId, reporterNote));

    public void SendAffrontGuildRequest(long guildId, string reporterNote) => Send(new ReportAffrontGuildRequest(guildId, reporterNote));

    private void Send(IServerRequest report) => RequestService.Request(report, OnMessageSent, onFail: null);

    private void OnMessageSent() =>
        MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText(LocaKeys.Affront.confirmationMessage), SpawnPositions.Center));
}
