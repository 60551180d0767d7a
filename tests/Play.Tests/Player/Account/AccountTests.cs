using System.Text.Json.Nodes;
using Pallmere.TestServer;
using static Pallmere.Game.Player.SettingsView;

namespace Pallmere.Play.Tests;

public sealed class AccountTests
{
    private const string Mail = "rosa@pallmere.example";
    private const string Login = "/core/api/account/play";

    internal static readonly Action<GameServer> WithAccounts =
        server => server.World.Flags[nameof(GameFeatureFlags.ENABLE_BROWSER_ACCOUNT_LINKING)] = true;

    [Fact]
    public void A_guest_signs_up_and_changes_the_password_with_which_the_next_start_logs_in()
    {
        Player.PlayOnline(Script, arrange: WithAccounts);

        static IEnumerator Script(Player player)
        {
            player.Server.Portal.AddAccount().Email = "taken@pallmere.example";
            yield return ManageAccount<SignUpLoginPopupView>(player);
            var form = player.Screen<SignUpLoginPopupView>().SignUpForm;
            yield return Send(player, form, "taken@pallmere.example", "first secret");
            Assert.Contains(Loca.GetText("PortalError.NEW_CREDENTIALS_INVALID"), Player.TextsOf(form));
            Assert.DoesNotContain("first secret", Player.TextsOf(form));
            yield return player.Picture("sign-up");
            yield return Send(player, form, Mail, "first secret");
            yield return player.Picture("sign-up-confirm");
            yield return player.RestartingBy(player.Click<AccountConfirmationPopupView>("ConfirmButton"));
            Assert.Equal(("", Mail), (form.SecondField.Text, player.Server.Account.Email));

            player.Server.Account.RequestedEmail = "new@pallmere.example";
            yield return ManageAccount<AccountSettingsPopupPresenter>(player);
            yield return player.Picture("account-settings");
            yield return player.Click<AccountSettingsPopupPresenter>("OpenEmailChangePopup");
            yield return player.ReadPopup("n***@pallmere.example. Please confirm it in the message that we sent to r***");
            yield return player.Click<AccountSettingsPopupPresenter>("ResendConfirmationButton");
            yield return player.ReadPopup("a new message to n***@pallmere.example");

            yield return player.Click<AccountSettingsPopupPresenter>("OpenPasswordChangePopup");
            yield return player.UntilOpen<ChangePasswordPopupView>();
            form = player.Screen<ChangePasswordPopupView>().Form;
            yield return player.Fill(form.FirstField, "second secret");
            yield return player.Fill(form.SecondField, "second secret");
            yield return player.Fill(form.FirstField, "second secret, changed");
            Assert.False(form.ConfirmButton.Interactable);
            yield return player.Picture("change-password");
            yield return player.RestartingBy(Send(player, form, "third secret", "third secret"));

            yield return player.Restart();
            Assert.Equal("guest1:third secret", player.Server.RequestsTo(Login)[^1].Text("token"));
            player.Server.Account.RequestedEmail = null;
            yield return ManageAccount<AccountSettingsPopupPresenter>(player);
            yield return player.Click<AccountSettingsPopupPresenter>("OpenEmailChangePopup");
            yield return player.UntilOpen<ChangeEmailPopupView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("change-email");
            form = player.Screen<ChangeEmailPopupView>().Form;
            yield return Send(player, form, "wren@pallmere.example", "wrong secret");
            yield return player.UntilOpen<GenericPopupView>();
            yield return player.Wait(0.5f);
            player.Robot.Hit(KeyCode.Enter);
            yield return player.UntilClosed<GenericPopupView>();
            yield return player.RestartingBy(Send(player, form, "wren@pallmere.example", "third secret"));
            Assert.Equal("wren@pallmere.example", player.Server.Account.RequestedEmail);
        }
    }

    [Fact]
    public void After_a_wrong_password_or_token_the_game_plays_on_and_the_right_ones_load_their_accounts_on_any_market()
    {
        Player.PlayOnline(Script, OnlinePlayTests.WithWheat, WithAccounts);

        static IEnumerator Script(Player player)
        {
            var second = player.Server.Portal.AddAccount();
            var third = player.Server.Portal.AddAccount();
            second.Email = Mail;
            var host = player.Server.Address;
            var other = player.Server.Address.Replace("127.0.0.1", "localhost");
            File.WriteAllText(
                ServerSettings.FilePath, $$"""{ "host": "{{host}}", "markets": [{ "id": "Eu", "url": "{{other}}", "group": "Production" }] }""");
            yield return player.Restart();
            yield return ManageAccount<SignUpLoginPopupView>(player);
            var view = player.Screen<SignUpLoginPopupView>();
            yield return player.Click(view.Tabs.Tabs[1]);
            yield return player.Choose(view.RegionDropdown, "Eu");
            yield return Send(player, view.LoginForm, Mail, "wrong secret");
            yield return player.Picture("leave-farm");
            yield return player.ReadPopup("This farm (Farmer, level 1) has no account yet");
            Assert.Empty(player.Server.RequestsTo(Login).Where(request => request.Text("token")!.Contains("wrong secret")));
            yield return player.Click(view.LoginForm.ConfirmButton);
            yield return Leave(player);
            yield return player.ReadPopup(Loca.GetText("PortalError.CREDENTIALS_INVALID"));
            yield return AssertPlaysOn(player);
            player.Server.FailNext(Login, Fault.Answers(400, """{"error":"{0} <size=900>"}"""));
            yield return player.Click(view.LoginForm.ConfirmButton);
            yield return Leave(player);
            yield return player.ReadPopup(Loca.GetText(PublicErrorScreenView.UsualLocaKey));
            yield return player.Picture("log-in");
            yield return Send(player, view.LoginForm, Mail, second.Password);
            yield return player.RestartingBy(Leave(player));
            yield return player.Restart();
            Assert.Equal(("2", other), (player.Services.NetworkService.AccountId, player.Services.NetworkService.ConnectedMasterUrl));

            yield return player.OpenSettings(TabType.Data);
            yield return player.Picture("settings-online-data");
            yield return player.Click<SettingsView>("AccountRecoveryButton");
            yield return Recover("localhost3:guessed");
            yield return player.ReadPopup(Loca.GetText("ui.GenericNotifications.recoverTokenInvalid"));
            yield return player.Picture("recovery");
            yield return AssertPlaysOn(player);
            Assert.Equal("2", player.Services.NetworkService.AccountId);
            player.Server.FailNext(Login, Fault.CutBeforeWork);
            yield return Recover(third.RecoveryToken);
            yield return player.ReadPopup("Pallmere can't be reached.");
            yield return AssertPlaysOn(player);
            yield return player.RestartingBy(Recover($" {third.RecoveryToken} "));
            Assert.Equal("3", player.Services.NetworkService.AccountId);

            IEnumerator Recover(string token)
            {
                yield return player.UntilOpen<AccountRecoveryView>();
                yield return player.Fill(player.Screen<AccountRecoveryView>().TokenField, token);
                yield return player.Click<AccountRecoveryView>("ConfirmButton");
            }
        }
    }

    [Theory]
    [InlineData("/core/api/account/portal/update")]
    [InlineData(Login)]
    public void After_a_lost_answer_to_a_sign_up_or_a_new_password_the_next_start_opens_the_farm(string path)
    {
        Player.PlayOnline(Script, OnlinePlayTests.WithWheat, WithAccounts);

        IEnumerator Script(Player player)
        {
            yield return ManageAccount<SignUpLoginPopupView>(player);
            player.Server.FailNext(path, Fault.CutAfterWork);
            yield return Send(player, player.Screen<SignUpLoginPopupView>().SignUpForm, Mail, "first secret");
            Assert.Equal("first secret", player.Server.Account.Password);
            yield return player.Restart();
            yield return AssertPlaysOn(player);

            yield return ManageAccount<AccountSettingsPopupPresenter>(player);
            yield return player.Click<AccountSettingsPopupPresenter>("OpenPasswordChangePopup");
            yield return player.UntilOpen<ChangePasswordPopupView>();
            player.Server.FailNext(path, Fault.CutAfterWork);
            yield return Send(player, player.Screen<ChangePasswordPopupView>().Form, "second secret", "second secret");
            Assert.Equal("second secret", player.Server.Account.Password);
            yield return player.Restart();
            yield return AssertPlaysOn(player);
            Assert.Single(player.Server.Portal.Accounts);
        }
    }

    [Fact]
    public void The_settings_file_of_the_README_gives_a_login_and_a_shop()
    {
        var readme = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "README.md"));
        var example = readme.Split("```json")[1].Split("```")[0];
        Player.PlayOnline(Script, PurchaseTests.WithShop, WithAccounts);

        IEnumerator Script(Player player)
        {
            var address = player.Server.Address.Replace("127.0.0.1", "localhost");
            var other = player.Server.Portal.AddAccount();
            other.Email = Mail;
            File.WriteAllText(ServerSettings.FilePath, example.Replace("https://eu.example.org", address));
            yield return player.Restart();
            yield return player.OpenShop();
            Assert.Contains(Player.TextsOf(player.Screen<CashShopView>()), text => text.Contains('$'));
            yield return player.Escape();

            yield return ManageAccount<SignUpLoginPopupView>(player);
            var view = player.Screen<SignUpLoginPopupView>();
            yield return player.Click(view.Tabs.Tabs[1]);
            Assert.Equal(["Europe"], view.RegionDropdown.Options);
            yield return Send(player, view.LoginForm, Mail, other.Password);
            yield return player.RestartingBy(Leave(player));
            Assert.Equal("2", player.Services.NetworkService.AccountId);
        }
    }

    [Fact]
    public void Linking_a_social_account_that_has_a_farm_offers_the_switch()
    {
        using var platform = new SignInPlugin();
        Player.PlayOnline(Script);

        static IEnumerator Script(Player player)
        {
            var other = player.Server.Portal.AddAccount();
            other.Networks["GOOGLE_PLAY"] = SignInPlugin.Token;
            player.Server.World.FarmOf(other).Run(new ZoneChangeNicknameAction { Name = "Wren" });
            yield return player.OpenSettings(TabType.Data);

            player.Server.FailNext("/core/api/account/social/connect", Fault.Answers(409, """{"error":"ACCOUNT_CONFLICT"}"""));
            yield return player.Click<SettingsView>("ConnectAccountsButton");
            yield return player.ReadPopup(Loca.GetText(PublicErrorScreenView.UsualLocaKey));
            Assert.False(player.Services.NetworkService.IsAccountLinkedWithSocialNetwork());

            yield return player.Click<SettingsView>("ConnectAccountsButton");
            yield return player.UntilOpen<SwitchAccountPopupView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("switch-account");
            yield return player.Escape();
            Assert.True(player.Services.NetworkService.IsSsoDisabled);

            yield return player.Click<SettingsView>("ConnectAccountsButton");
            yield return player.RestartingBy(player.Click<SwitchAccountPopupView>("SwitchButton"));
            Assert.Equal("2", player.Services.NetworkService.AccountId);

            yield return player.OpenSettings(TabType.Data);
            yield return player.Click<SettingsView>("DisconnectAccountsButton");
            yield return player.Click<GenericPopupView>("RedButton");
            yield return player.Until(() => player.Screen<SettingsView>().DisconnectContent.ActiveSelf);
            Assert.Empty(other.Networks);
        }
    }

    [Fact]
    public void A_ban_of_two_seconds_ends_by_itself_and_one_without_details_stays()
    {
        Player.PlayOnline(Script);

        static IEnumerator Script(Player player)
        {
            var account = player.Server.Account;
            (account.IsBanned, account.BanDetails) = (true, new JsonObject { ["banReason"] = "{0} <b>Rude", ["banDuration"] = 2000 });
            player.Publish(new RestartGameAction());
            yield return player.UntilOpen<BanPopupView>();
            account.IsBanned = false;
            Assert.Equal("{0} <b>Rude", player.Screen<BanPopupView>().BanReasonText.Text);
            yield return player.Wait(0.5f);
            yield return player.Picture("ban");
            yield return player.UntilPlayable();
            Assert.False(player.IsOpen<BanPopupView>());

            account.IsBanned = true;
            account.BanDetails = null;
            player.Publish(new RestartGameAction());
            yield return player.UntilOpen<BanPopupView>();
            yield return player.Skip(TimeSpan.FromDays(1));
            Assert.True(player.Screen<BanPopupView>().BannedHeadline.ActiveSelf);
        }
    }

    internal static IEnumerator ManageAccount<TView>(Player player) where TView : UiPresenter
    {
        yield return player.OpenSettings(TabType.Data);
        yield return player.Click<SettingsView>("AccountManagement");
        yield return player.UntilOpen<TView>();
        yield return player.Wait(0.5f);
    }

    /// <summary>Gives up the guest's farm, which a second hasty click on the button behind the question can't do.</summary>
    internal static IEnumerator Leave(Player player)
    {
        yield return player.UntilOpen<GenericPopupView>();
        var leave = player.Screen<GenericPopupView>().RedButton;
        Assert.False(leave.Interactable);
        yield return player.Until(() => leave.Interactable);
        yield return player.Click(leave);
        yield return player.Wait(0.6f);
    }

    private static IEnumerator AssertPlaysOn(Player player)
    {
        OnlinePlayTests.SellOneWheat(player);
        yield return player.UntilDelivered();
        Assert.False(player.Services.NetworkInfoService.IsInNetworkErrorState());
        player.AssertServerAgrees();
    }

    internal static IEnumerator Send(Player player, AccountForm form, string first, string second)
    {
        yield return player.Fill(form.FirstField, first);
        yield return player.Fill(form.SecondField, second);
        player.Robot.Hit(KeyCode.Enter);
        yield return player.Wait(0.6f);
    }
}
