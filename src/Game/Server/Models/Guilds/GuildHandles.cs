/*
 * Supplies the offline answers for founding a guild, changing its settings and changing a member's
 * role. All three answers use SampleId, so a guild that was founded offline keeps its id through
 * later changes.
 */
namespace Pallmere.Game.Server;

internal sealed class CreateGuildHandle(ServerModelContext context) : ServerOperationHandle<CreateGuildRequest, GuildInfo>(context)
{
    /// <summary>The id of the guild that the player founds without a server.</summary>
    public const long SampleId = 12345;

    protected override GuildInfo CreateDummyData() => SampleGuilds.CreateDebugGuildInfo(SampleId);

    protected override IMultiplayerAction CreateDummyResponseAction(GuildInfo answer) => new CreateGuildAction();
}

internal sealed class ChangeGuildSettingsHandle(ServerModelContext context)
    : ServerOperationHandle<ChangeGuildSettingsRequest, GuildInfo>(context)
{
    /// <summary>
    /// The requested settings aren't used: the answer is again the guild named "Guild12345".
    /// </summary>
    protected override GuildInfo CreateDummyData() => SampleGuilds.CreateDebugGuildInfo(CreateGuildHandle.SampleId);
}

internal sealed class ChangePlayerRoleHandle(ServerModelContext context)
    : ServerOperationHandle<ChangeGuildMemberRoleRequest, GuildDetailsInfo>(context)
{
    /// <summary>
    /// Ignores the requested target and role.
    /// </summary>
    protected override GuildDetailsInfo CreateDummyData() =>
        SampleGuilds.CreateDebugGuildDetailsInfo(CreateGuildHandle.SampleId, playerId: 1);
}
