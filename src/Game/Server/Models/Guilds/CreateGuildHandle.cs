namespace Pallmere.Game.Server;

internal sealed class CreateGuildHandle(ServerModelContext context) : ServerOperationHandle<CreateGuildRequest, GuildInfo>(context)
{
    /// <summary>The id of the guild that the player founds without a server.</summary>
    public const long SampleId = 12345;

    protected override GuildInfo CreateDummyData() => SampleGuilds.CreateDebugGuildInfo(SampleId);

    protected override IMultiplayerAction CreateDummyResponseAction(GuildInfo answer) => new CreateGuildAction();
}
