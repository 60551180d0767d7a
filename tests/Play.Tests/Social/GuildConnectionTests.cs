using Pallmere.TestServer;
using static Pallmere.Play.Tests.GuildTests;

namespace Pallmere.Play.Tests;

public sealed class GuildConnectionTests
{
    [Fact]
    public void Lists_say_what_they_wait_for_and_fill_when_the_server_is_back()
    {
        Player.PlayOnline(Script, AtGuildLevel);

        static IEnumerator Script(Player player)
        {
            player.Server.Guilds.Found("Mill Folk");
            yield return OpenChat(player);
            yield return player.UntilDelivered();
            player.Disturb(Fault.CutBeforeWork);
            yield return Open<JoinGuildPresenter>(player, Chat(player).ShowGuildButton);
            var join = player.Screen<JoinGuildPresenter>();
            var excuse = join.SuggestedGuilds.LoadingSpinner.Get<ServerWaitView>()!.Excuse;
            Assert.False(excuse.ActiveSelf);
            yield return player.Until(() => excuse.ActiveSelf, seconds: 6);
            yield return player.Picture("guild-waiting");

            player.Disturb(null);
            yield return UntilListed(player, join.SuggestedGuilds, ["Mill Folk"]);
        }
    }

    [Fact]
    public void A_report_that_the_server_does_not_get_stays_open_and_can_be_sent_again()
    {
        Player.PlayOnline(Script, AtGuildLevel);

        static IEnumerator Script(Player player)
        {
            player.Server.Guilds.Found("Mill Folk");
            yield return OpenChat(player);
            yield return Open<JoinGuildPresenter>(player, Chat(player).ShowGuildButton);
            var join = player.Screen<JoinGuildPresenter>();
            yield return UntilListed(player, join.SuggestedGuilds, ["Mill Folk"]);
            yield return player.Click(join.SuggestedGuilds.Rows.First().Button);
            yield return Open<AffrontView>(player, join.ContextMenu.ReportButton);
            var report = player.Screen<AffrontView>();
            yield return Write(player, report.InputFieldPlayerNote, "They ate my plums");

            player.Disturb(Fault.Silence);
            yield return player.Click(report.ReportButton.Button);
            yield return player.Wait(1);
            yield return player.Picture("report-waiting");
            yield return Confirm(player, "The server hasn't confirmed your report. Please try again later.");
            Assert.Equal("They ate my plums", report.InputFieldPlayerNote.Text);
            Assert.Empty(player.Server.Guilds.Reports);

            player.Disturb(null);
            yield return player.Click(report.ReportButton.Button);
            yield return player.UntilClosed<AffrontView>();
            Assert.Equal("They ate my plums", Assert.Single(player.Server.Guilds.Reports).Text("reporterNote"));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_chat_line_on_a_silent_connection_comes_back_to_the_field_unless_it_has_arrived(bool arrives)
    {
        Player.PlayOnline(Script, AtGuildLevel);

        IEnumerator Script(Player player)
        {
            var (server, guild) = (player.Server, player.Server.Guilds.Found("Mill Folk"));
            server.Guilds.Admit(server.Account, guild);
            yield return player.Restart();
            yield return OpenChat(player);
            var field = Chat(player).ChatMessageInputField;
            yield return player.Until(() => field.Interactable);
            yield return Say("Good morning!");
            yield return player.Until(() => Said(player) is ["Good morning!"]);

            player.Disturb(Fault.Silence);
            yield return Say("Who has eggs?");
            Assert.Equal("", field.Text);
            yield return player.Until(() => field.Text == "Who has eggs?", seconds: 5);
            Assert.False(field.Interactable);
            yield return player.Wait(6);
            yield return player.Picture("chat-silent");
            if (arrives)
                server.Chat.Say(guild.Channel, server.Account.Id, ChatMessageHandler.Write(new TextChatMessage("Who has eggs?") { Player = new(server.Account.Id, "Guest") }));

            player.Disturb(null);
            yield return player.Until(() => field.Interactable && Said(player).Count == (arrives ? 2 : 1));
            Assert.Equal(arrives ? "" : "Who has eggs?", field.Text);
            if (!arrives)
                yield return player.Click(Chat(player).SendButton);
            yield return player.Until(() => Said(player).Count == 2);
            yield return player.Wait(4);
            Assert.Equal((true, ""), (field.Interactable, field.Text));
            Assert.Equal(["Good morning!", "Who has eggs?"], Said(player));

            IEnumerator Say(string line)
            {
                yield return Write(player, field, line);
                yield return player.Click(Chat(player).SendButton);
            }
        }
    }
}
