namespace Pallmere.Game.Social;

/// <summary>
/// Remembers the guild's name on the device, because the server says nothing about a membership that has ended while the game was closed.
/// </summary>
public sealed class GuildMembershipService : BaseService, IGuildMembershipService
{
    private const float SecondsBetweenPopups = 0.5f;

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    private IGuildInfo Guild => InfoService.Server.GuildInfo;

    private string KnownGuild
    {
        get => LocalPersistenceService.GetString(Key, "");
        set => LocalPersistenceService.SetString(Key, value);
    }

    /// <summary>Several players may use the same device.</summary>
    private string Key => $"GuildOfPlayer{InfoService.Server.PlayerInfo.PlayerId}";

    protected override void StartService()
    {
        MessageHub.Subscribe<GuildInfoReadyEvent>(_ => Compare(), this);
        MessageHub.Subscribe<GuildUpdatedEvent>(_ => Remember(), this);
        MessageHub.Subscribe<GuildSettingsChangedEvent>(_ => Remember(), this);
        MessageHub.Subscribe<RemovedFromGuildEvent>(removal => Tell("ui.guild.removed", removal.GuildName), this);
    }

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    private void Compare()
    {
        if (!Guild.IsInGuild() && KnownGuild is { Length: > 0 } lost)
            Tell("ui.guild.noLongerMember", lost);
        Remember();
    }

    private void Remember() => KnownGuild = Guild.CurrentGuildInfo.Name ?? "";

    /// <summary>Waits while another popup is open, because the new one would take its place.</summary>
    private void Tell(string text, string guild)
    {
        if (UiService.IsUiOpen(SystemPopupService.IsViewANonClosablePopUp))
            TimedTaskService.AddTask(SecondsBetweenPopups, _ => Tell(text, guild));
        else if (IsActive)
            SystemPopupService.Tell(text, parameter: guild);
    }
}
