namespace Pallmere.Game.Tests;

public sealed class AnnouncementTests : ServerStage
{
    private IEnumerable<int> Shown => Server.AnnouncementModel.GetTargetGroupAnnouncements().Select(announcement => announcement.Id);

    [Theory]
    [InlineData("", true)]
    [InlineData(""" "platforms":["ios"], """, false)]
    [InlineData(""" "platforms":["ios","android"], """, true)]
    [InlineData(""" "filters":[{"type":"player-id","value":"1,x, 7"}], """, true)]
    [InlineData(""" "filters":[{"type":"player-id","value":"1,x"}], """, false)]
    [InlineData(""" "filters":[{"type":"level","value":"1"}], """, true)]
    public void News_is_shown_to_whom_it_is_meant_for_but_the_zone_hears_of_all(string fields, bool isShown)
    {
        var available = Heard<ZoneAvailableAnnouncementsReceivedAction>();
        var received = Heard<AnnouncementReceivedEvent>();
        StartOnline($"[{News(1, fields)}]");

        Assert.Equal((isShown, isShown ? 1 : 0), (Shown.Any(), received.Count));
        Assert.Equal([1], Assert.Single(available).ReceivedAnnouncements);
    }

    [Fact]
    public void Pushes_keep_the_list_by_date_with_priority_last()
    {
        const string Priority = """ "priority":true, """;
        StartOnline($"[{News(4, Priority)},{News(9)},{News(2, Priority)},{News(6)}]");
        var received = Heard<AnnouncementReceivedEvent>();
        var deleted = Heard<AnnouncementDeletedEvent>();
        Assert.Equal([6, 9, 2, 4], Shown);

        Push("AnnouncementAddedPush", $$"""{"announcementDTO":{{News(7)}}}""");
        Push("AnnouncementAddedPush", $$"""{"announcementDTO":{{News(7, Priority)}}}""");
        Push("AnnouncementUpdatedPush", $$"""{"announcementDTO":{{News(4)}}}""");
        Push("AnnouncementRemovedPush", """{"announcementId":9}""");

        Assert.Equal([4, 6, 7, 2], Shown);
        Assert.Equal([7, 4], received.Select(message => message.AnnouncementVO.Id));
        Assert.Equal(9, Assert.Single(deleted).AnnouncementId);
    }

    [Fact]
    public void The_samples_follow_the_language_and_come_back_after_a_restart()
    {
        StartOffline();
        Assert.Equal([-4, -2, -1, -3], Shown);

        Language = Locale.de_DE;
        Hub.Publish(new CorePlayerLocaleChangedEvent());
        Pass(1.5);
        Assert.Equal("Allgemeine Information", Server.AnnouncementModel.GetTargetGroupAnnouncements()[1].Header);

        Service.PurgeServerModel();
        Hub.Publish(new GameRestartedEvent());
        Pass(1.5);
        Assert.Equal(4, Shown.Count());
    }

    private static string News(int day, string fields = "") =>
        $$"""{"id":{{day}},{{fields}}"announcedAt":"2026-01-0{{day}}T00:00:00Z","locales":{"en_DK":{"header":"Hello"} } }""";
}
