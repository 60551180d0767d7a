using static Pallmere.Game.Server.PallmereErrorCode;

namespace Pallmere.Game.Tests;

public sealed class GuildModelTests : ServerStage
{
    private const string Details = """{"guild":{"guildId":3,"name":"Larks","membersCount":2},"members":[{"player":{"playerId":7}}]}""";

    private IGuildInfo Guild => Server.GuildInfo;

    [Theory]
    [InlineData(null, true, "Larks")]
    [InlineData(NOT_FOUND, true, null)]
    [InlineData(NOT_ALLOWED, false, null)]
    public void The_first_details_say_which_guild_is_the_players_and_always_end_the_wait(
        PallmereErrorCode? error, bool isKnown, string? name)
    {
        StartOnline();
        var ready = Heard<GuildInfoReadyEvent>();
        var failed = Heard<GuildInfoFetchingFailedEvent>();
        Service.SetInitialGuildId(3);
        Guild.GetPlayerGuildDetailsInfo(Work("ended"));

        if (error is { } code)
            Send().Fail(code);
        else
            Send().Answer(Details);

        Assert.Equal(["ended"], Story);
        Assert.Equal(
            (isKnown, isKnown, !isKnown, name), (Guild.HasGuildInfo, ready.Count == 1, failed.Count == 1, Guild.CurrentGuildInfo.Name));
    }

    [Fact]
    public void A_request_is_shared_only_for_the_same_guild()
    {
        StartOnline();
        var first = Guild.GetGuildDetailsInfo(3, null);
        var other = Guild.GetGuildDetailsInfo(4, null);
        var again = Guild.GetGuildDetailsInfo(3, null);
        Send().Answer(Details);

        Assert.Same(first, again);
        Assert.Equal((7, RequestState.InProgress), (first.Result.Members[0].Player.PlayerId, other.RequestState));
        Assert.Equal(new GetGuildDetailsInfoRequest(4), Send().Request);
    }

    [Fact]
    public void The_guild_follows_a_join_its_settings_and_the_loss_of_its_chat()
    {
        StartOnline();
        var updates = Heard<GuildUpdatedEvent>();
        Service.RequestJoinGuild(new JoinGuildRequest(3), _ => Story.Add(Guild.IsInGuild()), NoteFailure);
        Send().Answer(Details);
        Push("GuildSettingsChangedMessage", """{"name":"Owls","restricted":true}""");
        Assert.Equal(
            ("Owls", true, 2), (Guild.CurrentGuildInfo.Name, Guild.CurrentGuildInfo.IsRestricted, Guild.CurrentGuildInfo.MembersCount));

        foreach (var channel in new[] { "guild-4", "guild-3", "guild-0" })
            Hub.Publish(new ChatChannelLeftEvent(channel));

        Assert.Equal([true], Story);
        Assert.Equal([3, 0], updates.Select(update => update.GuildInfo.GuildId));
        Assert.False(Guild.IsInGuild());
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Who_loses_the_guilds_chat_was_removed_unless_they_are_leaving(bool isRefused, int removals)
    {
        StartOnline();
        var removed = Heard<RemovedFromGuildEvent>();
        Service.RequestJoinGuild(new JoinGuildRequest(3), null, NoteFailure);
        Send().Answer(Details);
        Service.RequestLeaveGuild(new LeaveGuildRequest(), null, NoteFailure);
        var leave = Send();
        if (isRefused)
            leave.Fail(NOT_ALLOWED);
        Hub.Publish(new ChatChannelLeftEvent("guild-3"));

        Assert.Equal(removals, removed.Count);
    }

    [Fact]
    public void Offline_a_search_finds_a_sample_settings_cost_nothing_and_a_ranking_ends_its_wait()
    {
        StartOffline();
        var found = Guild.GetGuildsContainingName("any");
        Guild.GetGuildRanking(Work("ended")).Failed += NoteFailure;
        Pass(1.5);
        Guild.RequestChangeGuild(Guild.CurrentGuildInfo, Note("saved"), NoteFailure);
        Pass(1.5);

        Assert.Equal("Guild104", Assert.Single(found.Result).Name);
        Assert.Equal([NO_INTERNET_CONNECTION, "ended", "saved"], Story);
    }
}
