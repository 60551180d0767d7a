/*
 * Supplies the base handle with the request to send and with sample announcements to use in place
 * of an answer. The samples differ in age, type, length, link and platform, and are built from
 * small helpers that fill in the texts first and the locale last.
 */
namespace Pallmere.Game.Server;

/// <summary>Requests the news. Offline, the answer consists of four samples.</summary>
internal sealed class GetAllPlayerAnnouncementsHandle(ServerModelContext context, string sampleLink)
    : ServerStateHandle<GetAllPlayerAnnouncementsResponse>(context)
{
    private const string Filler = "Lorem ipsum dolor sit amet, consetetur sadipscing elitr, sed diam nonumy eirmod tempor invidunt ut "
        + "labore et dolore magna aliquyam erat, sed diam voluptua. ";

    /// <summary>
    /// The filler has 156 characters, so 2340 is exactly 15 repetitions. The 16 joined here give
    /// 2496, and a shorter filler that brought them below 2340 would make the slice throw.
    /// </summary>
    private static readonly string LoremIpsum = string.Concat(Enumerable.Repeat(Filler, 16))[..2340];

    protected override IServerRequest CreateServerRequest() => new GetAllPlayerAnnouncements();

    protected override GetAllPlayerAnnouncementsResponse CreateDummyData() => new() { Announcements = CreateGenericAnnouncements() };

    /// <summary>
    /// The locale stays empty here because Sample sets it for each language.
    /// </summary>
    private static AnnouncementLocaleDTO Texts(string header, string body, string button = "", string link = "") =>
        new(header, Description: null, body, button, link, Locale: "");

    private static AnnouncementLocaleDTO Described(AnnouncementLocaleDTO texts) => texts with { Description = texts.Header };

    /// <summary>
    /// The negative ids are distinct, because AnnouncementModel removes and replaces entries by id.
    /// None of the samples has priority, so that model sorts them by date alone: -4, -2, -1, -3.
    /// </summary>
    private AnnouncementDTO[] CreateGenericAnnouncements() =>
    [
        Sample(-1, daysAgo: 1, AnnouncementType.Important,
            Described(Texts("Important Announcement", "There is nothing to Announce! - One day ago\n" + LoremIpsum, "Don't Click", "no")),
            Described(Texts(
                "Wichtige Ankündigung", "Es gibt nichts zu verkünden! - Vor einem Tag\n" + LoremIpsum, "Nicht klicken", "nein"))),
        Sample(-2, daysAgo: 2, AnnouncementType.Info,
            Texts("General Information", "Nothing new! - from two days ago", "Don't Click"),
            Texts("Allgemeine Information", "Nichts neues! - von vor zwei Tagen", "Nicht klicken")),
        Sample(-3, daysAgo: 0, AnnouncementType.Info,
            Texts("Test Icon Service", "Has this Announcement a flower icon? \n" + LoremIpsum, "Don't Click"),
            Texts("Test Icon Service", "Hat diese Ankündigung ein Blumen-Icon? \n" + LoremIpsum, "Nicht klicken"))
            with { AssetId = "ICN_cm_flowers", Platforms = [AnnouncementModel.PlatformName] },
        Sample(-4, daysAgo: 30, AnnouncementType.Important,
            Texts("Important Announcement", "Old entry from 30 days ago", link: sampleLink),
            Texts("Wichtige Ankündigung", "Alter Eintrag von vor 30 Tagen", link: sampleLink)),
    ];

    /// <summary>
    /// The date is relative to the current time, so a sample keeps its age whenever it is created.
    /// The English texts serve two locales. The dictionary is keyed by locale name, which must
    /// match the name of the current language, so in any other language AnnouncementModel shows
    /// none of the samples.
    /// </summary>
    private AnnouncementDTO Sample(
        int id, int daysAgo, AnnouncementType type, AnnouncementLocaleDTO english, AnnouncementLocaleDTO german) =>
        new()
        {
            Id = id,
            AssetId = "asset.id",
            AnnouncedAt = Context.Now.AddDays(-daysAgo),
            Type = type,
            Locales = new[] { english with { Locale = "en_US" }, english with { Locale = "en_DK" }, german with { Locale = "de_DE" } }
                .ToDictionary(texts => texts.Locale),
        };
}
