using static Modules.ZoneSimulation.Config.EventRankingType;

namespace Pallmere.Game.Tests;

public sealed class RankingTests : ServerStage
{
    private const string Two = """{"rankedPlayers":[{"points":9,"player":{"playerId":3}},{"points":4,"player":{"playerId":7}}]}""";

    private static readonly EntityId Id = new(5);

    [Theory]
    [InlineData(Normal, 20, 20)]
    [InlineData(Global, 50, 50)]
    [InlineData(Global, 50, 50, 37)]
    [InlineData(Daily, 0, 1)]
    public void Offline_the_players_own_points_stand_among_invented_rivals_who_stay_the_same(EventRankingType type, int bracket, int lines, int settled = -1)
    {
        (BracketSize, SettledRank) = (bracket, settled);
        StartOffline();
        var model = Server.ChestEventModel;
        model.RequestRanking(Id, type, Work("there"), NoteFailure);
        Pass(1.5);

        var ranking = model.GetRankingInfo(type);
        Assert.Equal(["there"], Story);
        Assert.Equal(lines, ranking.Count);
        Assert.Equal(ranking.Select(line => line.Points).OrderDescending(), ranking.Select(line => line.Points));
        Assert.Equal((Math.Max(settled, 0), 21, "Wren"),
            (model.GetOwnRank(type), ranking[model.GetOwnRank(type)].Points, ranking[model.GetOwnRank(type)].Player.Name));

        Pass(6);
        model.RequestRanking(Id, type, null, NoteFailure);
        Pass(1.5);
        Assert.Equal(ranking, model.GetRankingInfo(type));
    }

    [Fact]
    public void Offline_the_guild_and_its_members_are_ranked_and_the_best_have_looks()
    {
        StartOffline();
        var model = Server.RiftsModel;
        model.RequestRanking(Id, Team, null, NoteFailure);
        model.RequestRanking(Id, Global, null, NoteFailure);
        model.RequestContributionRanking(Id, null, NoteFailure);
        Pass(1.5);

        Assert.Equal("Offline Mode Test Guild", model.GetTeamRankingInfo()[model.GetOwnRank(Team)].GuildInfo.Name);
        Assert.Equal((16, "Wren"),
            (model.GetContributionRanking().Count, model.GetContributionRanking()[model.GetOwnParticipationRank()].Player.Name));
        Assert.Equal(3, model.GetGlobalRankingPlayerCustomizations().Count(look => look.Outfit != ZoneTypeNames.Key.None));
        Assert.Equal("Invalid Ranking type Daily", Assert.Throws<ServerModelException>(() => model.GetOwnRank(Daily)).Message);
    }

    [Fact]
    public void A_ranking_is_asked_for_once_in_five_seconds_and_each_wait_ends_once()
    {
        StartOnline();
        var model = Server.TileEventModel;
        model.RequestRanking(Id, Daily, Work("first"), NoteFailure);
        model.RequestRanking(Id, Daily, Work("joined"), NoteFailure);
        var post = Send();
        Assert.Throws<ServerModelException>(() => model.GetRankingInfo(Daily));
        post.Answer(Two);
        Pass(4);
        model.RequestRanking(Id, Daily, Work("fresh"), NoteFailure);
        Assert.False(Service.HasQueuedServerRequests());

        Pass(2);
        model.RequestRanking(Id, Daily, Work("stale"), NoteFailure);
        Send().Answer(Two);

        Assert.Equal("/pallmere/eventRanking/getDailyRanking?eventId=5&eventType=TileEvent {}", post.Wire);
        Assert.Equal(["first", "joined", "fresh", "stale"], Story);
        Assert.Equal(1, model.GetOwnRank(Daily));
        Assert.Equal(ZoneTypeNames.Key.FaceStandard, model.GetDailyRankingTopPlayerCustomization().Face);
    }

    [Fact]
    public void A_pushed_ranking_reaches_every_handle_of_its_type()
    {
        StartOnline();
        Push("EventRankingInfo", Two);

        Assert.Equal((1, 1), (Server.MazeEventModel.GetOwnRank(Normal), Server.ChestEventModel.GetOwnParticipationRank()));
    }
}
