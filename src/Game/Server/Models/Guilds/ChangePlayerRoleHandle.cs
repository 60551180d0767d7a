/*
 * Answers a role change offline with the sample guild, whose only member is player 1.
 */
namespace Pallmere.Game.Server;

internal sealed class ChangePlayerRoleHandle(ServerModelContext context)
    : ServerOperationHandle<ChangeGuildMemberRoleRequest, GuildDetailsInfo>(context)
{
    protected override GuildDetailsInfo CreateDummyData() =>
        SampleGuilds.CreateDebugGuildDetailsInfo(CreateGuildHandle.SampleId, playerId: 1);
}
