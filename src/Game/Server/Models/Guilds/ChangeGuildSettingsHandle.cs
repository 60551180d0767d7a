/*
 * Answers a change of settings offline with the sample guild, whatever settings were requested.
 */
namespace Pallmere.Game.Server;

internal sealed class ChangeGuildSettingsHandle(ServerModelContext context)
    : ServerOperationHandle<ChangeGuildSettingsRequest, GuildInfo>(context)
{
    protected override GuildInfo CreateDummyData() => SampleGuilds.CreateDebugGuildInfo(CreateGuildHandle.SampleId);
}
