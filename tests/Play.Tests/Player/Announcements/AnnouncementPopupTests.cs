/*
 * Plays the news popup against a game server whose announcement route keeps answering with the
 * same two entries. One script opens the popup from the HUD, checks the list, reads an entry and
 * follows its link, then lets the server push one addition and one removal. A restart at the end
 * shows which marks have gone. The helpers look the popup up afresh on each call, so they also
 * work after the restart, when the earlier screen objects are no longer the ones to ask.
 */
using System.Text.Json.Nodes;
using Pallmere.Engine.Canvas.Pictures;

namespace Pallmere.Play.Tests;

public sealed class AnnouncementPopupTests
{
    private const string LongBody = "Bring your finest sunflowers to the green.\nThe judges arrive at noon, and so does Wilma's plum cake.";

    [Fact]
    public void The_button_lists_the_news_and_reading_one_removes_its_mark_for_good()
    {
        using var links = new OpenedLinks();
        Player.PlayOnline(Script, arrange: server => server.MapGame("/pallmere/announcement", (_, _) => GameServer.Data(new JsonObject
        {
            ["announcements"] =
                new JsonArray(News(1, "<b>A new {0} ferry", "It sails on Monday.", "unknown"), News(2, "The flower fair", LongBody)),
        })));
        // Checked once the script has finished: only entry 2 had its link button clicked, so
        // exactly one address may have been opened.
        Assert.Equal(["https://pallmere.example/news/2"], links);

        static IEnumerator Script(Player player)
        {
            yield return OpenNews(player);
            var view = player.Screen<AnnouncementPopupPresenter>();
            var items = Items(player);
            // The later date comes first, so entry 2 (2 May) precedes entry 1 (1 May). The tag and
            // the {0} in the header must reach the text unchanged, neither stripped nor filled in.
            Assert.Equal(["The flower fair", "<b>A new {0} ferry"], items.Select(item => item.HeaderText.Text));
            Assert.Equal([Icons.Find("sunflower"), Icons.Find("mail")], items.Select(item => item.IconImage.Sprite));
            // The list shows line breaks as spaces and cuts the body after 80 characters, while
            // the detail view below shows the whole text.
            Assert.Equal(LongBody.Replace('\n', ' ')[..80] + "...", items[0].DescriptionText.Text);
            Assert.Equal("Thursday, 2 May 2030", items[0].MessageDateText.Text);
            yield return player.Picture("news");

            yield return player.Click(items[0].DetailsButton);
            Assert.Equal(LongBody, view.DetailView.DescriptionText.Text);
            yield return player.Click(view.DetailView.UrlButton);
            yield return player.Picture("news-detail");
            yield return player.Escape();

            yield return player.UntilConnected();
            var server = player.Server;
            var account = player.Server.Account;
            server.Push(account, "AnnouncementAddedPush", new JsonObject { ["announcementDTO"] = News(3, "Just in", "") }.ToJsonString());
            server.Push(account, "AnnouncementRemovedPush", """{"announcementId":1}""");
            // Pushes arrive in their own time, so wait for the result: 3 added in front, 1
            // removed, 2 left.
            yield return player.Until(() => Items(player).Select(item => item.AnnouncementVO.Id).SequenceEqual([3, 2]));

            yield return player.Restart();
            yield return OpenNews(player);
            // After the restart the route again answers with entries 1 and 2, listed as 2, 1.
            // Entry 2 was read and has lost its mark; entry 1 was never opened and still has it.
            Assert.Equal([false, true], Items(player).Select(item => item.BadgeNew.SceneObject.ActiveSelf));
        }
    }

    private static IEnumerator OpenNews(Player player)
    {
        yield return player.UntilDelivered();
        yield return player.ClickHud("HudAnnouncementButton");
        yield return player.UntilOpen<AnnouncementPopupPresenter>();
        yield return player.Wait(0.5f);
    }

    private static List<AnnouncementListItemView> Items(Player player) =>
        player.Screen<AnnouncementPopupPresenter>().SceneObject.GetAllInChildren<AnnouncementListItemView>();

    /// <summary>
    /// The id doubles as the day of the month, so it must be a single digit from 1 to 9. The answer
    /// asks for a badge every time, so a missing one must come from the game's own memory of what
    /// was read.
    /// </summary>
    private static JsonObject News(int id, string header, string body, string icon = "ICN_cm_flowers") => new()
    {
        ["id"] = id, ["assetId"] = icon, ["announcedAt"] = $"2030-05-0{id}T08:00:00Z", ["showBadgeNotification"] = true,
        ["locales"] = new JsonObject
        {
            ["en_DK"] = new JsonObject { ["header"] = header, ["body"] = body, ["buttonLink"] = $"https://pallmere.example/news/{id}" },
        },
    };
}
