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
    public void A_refused_change_says_so_and_leads_back_to_where_it_was_asked_for()
    {
        Player.PlayOnline(Script, AtGuildLevel);

        static IEnumerator Script(Player player)
        {
            var server = player.Server;
            var guilds = player.Server.Guilds;
            var guild = guilds.Found("Mill Folk", server.Account);
            guilds.Admit(server.Portal.AddAccount(), guild);
            yield return player.Restart();
            yield return OpenMembers(player);
            var overview = player.Screen<GuildOverviewPresenter>();
            yield return Refused("changeRole", player.Click(overview.ContextMenu.PromoteButton), opensMenu: true);
            yield return Refused("kick", Remove(player), opensMenu: true);
            yield return player.Click(overview.MembersOverview.InfoButton);
            yield return player.Click(overview.InfoPopup.LeaveButton);
            yield return Refused("leave", player.Click(overview.LeaveGuildPopup.YesButton));
            Assert.Equal([GuildRole.GUILD_LEADER, GuildRole.GUILD_MEMBER], guild.Members.Values);

            yield return player.Until(() => overview.MembersOverview.InfoButton.Interactable);
            yield return player.Click(overview.MembersOverview.InfoButton);
            yield return Open<GuildSettingsPresenter>(player, overview.InfoPopup.EditButton);
            var settings = player.Screen<GuildSettingsPresenter>();
            yield return Write(player, settings.MainPanel.NameField, "s");
            yield return Refused("changeSettings", player.Click(settings.EditGuildButton.Button));
            Assert.Equal("Mill Folks", settings.MainPanel.NameField.Text);
            yield return Open<GuildOverviewPresenter>(player, settings.CancelButton);

            yield return player.Until(() => overview.MembersOverview.InfoButton.Interactable);
            yield return player.Click(overview.MembersOverview.InfoButton);
            yield return player.Click(overview.InfoPopup.LeaveButton);
            yield return player.Click(overview.LeaveGuildPopup.YesButton);
            yield return OpenChat(player);
            yield return Open<JoinGuildPresenter>(player, Chat(player).ShowGuildButton);
            yield return Open<GuildSettingsPresenter>(player, player.Screen<JoinGuildPresenter>().CreateGuildButton);
            yield return Open<JoinGuildPresenter>(player, settings.CancelButton);
            var suggestions = player.Screen<JoinGuildPresenter>().SuggestedGuilds;
            yield return UntilListed(player, suggestions, ["Mill Folk"]);
            yield return Open<GuildOverviewPresenter>(player, suggestions.Rows.Single().ViewGuildButton);
            var join = overview.MembersOverview.JoinButton.Button;
            yield return player.Until(() => join.Interactable);
            yield return Refused("join", player.Click(join));
            yield return player.Until(() => join.Interactable);

            IEnumerator Refused(string request, IEnumerator deed, bool opensMenu = false)
            {
                if (opensMenu)
                    yield return player.Click(overview.MembersOverview.List.Rows.Last().Button);
                server.FailNext($"/pallmere/guilds/{request}", Fault.Answers(400, """{"errorCode":5}"""));
                yield return deed;
                yield return Confirm(player, "The server hasn't accepted this, so nothing has changed. Please try again later.");
                yield return player.Until(() => !overview.IsOpen || overview.MembersOverview.List.Rows.Any());
            }
        }
    }

    [Fact]
    public void While_the_server_changes_a_role_the_list_shows_that_it_waits_and_takes_no_other_change()
    {
        Player.PlayOnline(Script, AtGuildLevel);

        static IEnumerator Script(Player player)
        {
            var server = player.Server;
            var guild = player.Server.Guilds.Found("Mill Folk", player.Server.Account);
            server.Guilds.Admit(server.Portal.AddAccount(), guild);
            yield return player.Restart();
            yield return OpenMembers(player);
            var overview = player.Screen<GuildOverviewPresenter>();
            var list = overview.MembersOverview.List;
            yield return player.Click(list.Rows.Last().Button);
            player.Disturb(Fault.Slow(3));
            yield return player.Click(overview.ContextMenu.PromoteButton);
            yield return player.Wait(0.5f);
            yield return player.Picture("guild-changing");
            yield return player.Click(list.Rows.Last().Button);
            Assert.Equal((true, false), (list.LoadingSpinner.IsActive, overview.ContextMenu.IsRunning));

            player.Disturb(null);
            yield return player.Until(() => !list.IsLoading);
            Assert.Equal(GuildRole.GUILD_COLEADER, list.Rows.Last().Data.Role);
            Assert.True(overview.MembersOverview.InfoButton.Interactable);
        }
    }

    [Fact]
    public void Members_and_settings_change_once_though_the_answers_are_lost()
    {
        Player.PlayOnline(Script, AtGuildLevel);

        static IEnumerator Script(Player player)
        {
            var server = player.Server;
            var guilds = player.Server.Guilds;
            var guild = guilds.Found("Mill Folk", server.Account);
            guilds.Admit(server.Portal.AddAccount(), guild);
            yield return player.Restart();

            yield return OpenMembers(player);
            var overview = player.Screen<GuildOverviewPresenter>();
            yield return player.Click(overview.MembersOverview.List.Rows.Last().Button);
            yield return player.LoseAnswer("/pallmere/guilds/changeRole", player.Click(overview.ContextMenu.PromoteButton));
            yield return OpenMembers(player);
            overview = player.Screen<GuildOverviewPresenter>();
            Assert.Equal(GuildRole.GUILD_COLEADER, overview.MembersOverview.List.Rows.Last().Data.Role);

            yield return player.Click(overview.MembersOverview.List.Rows.Last().Button);
            yield return player.LoseAnswer("/pallmere/guilds/kick", Remove(player));
            yield return OpenMembers(player);
            overview = player.Screen<GuildOverviewPresenter>();
            Assert.Single(overview.MembersOverview.List.Rows);

            yield return player.Click(overview.MembersOverview.InfoButton);
            yield return Open<GuildSettingsPresenter>(player, overview.InfoPopup.EditButton);
            var settings = player.Screen<GuildSettingsPresenter>();
            yield return Write(player, settings.MainPanel.NameField, "s");
            yield return player.LoseAnswer("/pallmere/guilds/changeSettings", player.Click(settings.EditGuildButton.Button));
            yield return OpenChat(player);
            yield return player.Until(() => Chat(player).GuildNameLabel.Text == "Mill Folks");
        }
    }

    [Fact]
    public void Who_was_removed_from_the_guild_while_away_is_told_once()
    {
        Player.PlayOnline(Script, AtGuildLevel);

        static IEnumerator Script(Player player)
        {
            var server = player.Server;
            var guild = player.Server.Guilds.Found("Mill Folk");
            server.Guilds.Admit(server.Account, guild);
            yield return player.Restart();
            yield return OpenChat(player);
            yield return player.UntilDelivered();

            server.Sockets.CutAll();
            server.Guilds.Remove(server.Account, guild, kicker: guild.Members.GetAt(0).Key);
            yield return player.Restart();
            yield return Confirm(player, "You are no longer a member of Mill Folk.");

            yield return player.Restart();
            yield return OpenChat(player);
            Assert.True(Chat(player).NotInAGuildPlaceholder.ActiveSelf);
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
            var server = player.Server;
            var guild = player.Server.Guilds.Found("Mill Folk");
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
            {
                var question = new TextChatMessage("Who has eggs?") { Player = new(server.Account.Id, "Guest") };
                server.Chat.Say(guild.Channel, server.Account.Id, ChatMessageHandler.Write(question));
            }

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

    private static IEnumerator OpenMembers(Player player)
    {
        yield return OpenChat(player);
        yield return Open<GuildOverviewPresenter>(player, Chat(player).GuildInfoButton);
        yield return player.Until(() => player.Screen<GuildOverviewPresenter>().MembersOverview.InfoButton.Interactable);
    }

    private static IEnumerator Remove(Player player)
    {
        var overview = player.Screen<GuildOverviewPresenter>();
        yield return player.Click(overview.ContextMenu.KickButton);
        yield return player.Click(overview.KickPlayerPopupHint.YesButton);
    }
}
