namespace Pallmere.Game.Social;

/// <summary>
/// Remembers the guild's name on the device, because the server says nothing about a membership that has ended while the game was closed.
/// </summary>
public sealed class GuildMembershipService : BaseService, IGuildMembershipService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;

    private IGuildInfo Guild => InfoService.Server.GuildInfo;

    /// <summary>The name of the guild that the player expects to be in, or an empty text.</summary>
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
        MessageHub.Subscribe<ServerActionRequestSuccessEvent>(ForgetAfterLeaving, this);
    }

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    private void Compare()
    {
        if (!Guild.IsInGuild() && KnownGuild is { Length: > 0 } lost)
            Tell("ui.guild.noLongerMember", lost);
        Remember();
    }

    private void Remember()
    {
        if (Guild.CurrentGuildInfo.Name is { Length: > 0 } name)
            KnownGuild = name;
    }

    private void ForgetAfterLeaving(ServerActionRequestSuccessEvent success)
    {
        if (success.ServerRequestAction is LeaveGuildRequest)
            KnownGuild = "";
    }

    private void Tell(string text, string guild)
    {
        SystemPopupService.Tell(text, parameter: guild);
        KnownGuild = "";
    }
}
