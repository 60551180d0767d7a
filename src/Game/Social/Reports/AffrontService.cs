/*
 * Turns a report about a player, a guild or a chat message into a server request and tells the
 * player how it went. The three public send methods differ just in the record they build; Send
 * does the rest for them. On either outcome it first informs the player, by notification or by
 * popup, and then calls onEnded, which AffrontView uses to close itself or to let the player edit
 * the note again.
 */
namespace Pallmere.Game.Social;

/// <summary>Sends reports about players, guilds and chat messages, and receives the decisions about them.</summary>
public interface IAffrontService : IBaseService
{
    /// <summary>Returns whether there is a moderator's decision that the player hasn't seen.</summary>
    bool HasReportMessage();

    /// <param name="onEnded">Called with whether the server has received the report. The player has already been told.</param>
    void SendAffrontChatMessageRequest(string messageUuid, string reporterNote, Action<bool> onEnded);

    /// <inheritdoc cref="SendAffrontChatMessageRequest"/>
    void SendAffrontPlayerRequest(int playerId, string reporterNote, Action<bool> onEnded);

    /// <inheritdoc cref="SendAffrontChatMessageRequest"/>
    void SendAffrontGuildRequest(long guildId, string reporterNote, Action<bool> onEnded);
}

public sealed record ReportAffrontChatMessageRequest(string MessageUuid, string ReporterNote)
    : PromptRequest("/pallmere/affront/chatmessage");

/// <summary>
/// PlayerId is a long although SendAffrontPlayerRequest takes an int; the value widens without
/// loss.
/// </summary>
public sealed record ReportAffrontPlayerRequest(long PlayerId, string ReporterNote) : PromptRequest("/pallmere/affront/player");

public sealed record ReportAffrontGuildRequest(long GuildId, string ReporterNote) : PromptRequest("/pallmere/affront/guild");

/// <inheritdoc cref="IAffrontService"/>
public sealed class AffrontService : BaseService, IAffrontService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IServerRequestService RequestService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;

    /// <summary>
    /// Reads the player's current data without a null check, so a player has to be loaded before
    /// this is called.
    /// </summary>
    public bool HasReportMessage() => InfoService.Player.AffrontReportDecisionMessageInfo.HasAffrontReportDecisionMessage();

    public void SendAffrontChatMessageRequest(string messageUuid, string reporterNote, Action<bool> onEnded) =>
        Send(new ReportAffrontChatMessageRequest(messageUuid, reporterNote), onEnded);

    public void SendAffrontPlayerRequest(int playerId, string reporterNote, Action<bool> onEnded) =>
        Send(new ReportAffrontPlayerRequest(playerId, reporterNote), onEnded);

    public void SendAffrontGuildRequest(long guildId, string reporterNote, Action<bool> onEnded) =>
        Send(new ReportAffrontGuildRequest(guildId, reporterNote), onEnded);

    /// <summary>
    /// Both outcomes are told from here rather than from the view, so the player hears of them even
    /// after closing the view that sent the report.
    /// </summary>
    private void Send(IServerRequest report, Action<bool> onEnded)
    {
        RequestService.Request(report, OnSent, OnFailed);

        void OnSent()
        {
            MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText(LocaKeys.Affront.confirmationMessage), SpawnPositions.Center));
            onEnded(true);
        }

        // The error code isn't looked at: whatever the reason, the player sees the same popup, and
        // the caller gets false and may send again.
        void OnFailed(PallmereErrorCode code)
        {
            SystemPopupService.Tell("ui.report.failed");
            onEnded(false);
        }
    }
}
