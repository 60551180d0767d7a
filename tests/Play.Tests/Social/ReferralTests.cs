/*
 * Plays the invitation of friends through the real screens against a test server: the reminder
 * after two weeks, sharing a link, the reward for the inviter, the gift for the invited and the
 * card in the kitchen. Each test hands Player.PlayOnline a coroutine, a setup derived from
 * WithLinks and SwitchOn, which enables the feature on the server. The scripts wait for a screen,
 * act on it and go on. Those that change the farm end by waiting for delivery and comparing client
 * and server.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class ReferralTests
{
    /// <summary>
    /// The account is created on the setup's default date, so its age in a test is whatever that
    /// test adds to Date: adding 14 days makes it two weeks old.
    /// </summary>
    private static readonly PlaySetup WithLinks = new()
    {
        Level = 9,
        NewGame = game => game.Player.CreationTime = new PlaySetup().Date,
        Configure = services => services.TrackingService.Attribution = new(ShortLinkHost: "invite.pallmere.example"),
    };

    [Fact]
    public void An_account_of_two_weeks_is_reminded_once()
    {
        Player.PlayOnline(Script, WithLinks with { Date = WithLinks.Date.AddDays(14), WaitsForGame = false }, SwitchOn);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilOpen<FriendReferralReminderPopupView>();
            yield return player.Wait(1);
            yield return player.Escape();
            yield return player.UntilMainHud();
            // The two minutes leave time for another reminder to fall due, which the closed popup
            // must have prevented.
            yield return player.Skip(TimeSpan.FromMinutes(2));
            Assert.False(player.Services.TimedReminderService.ShouldOpenFriendReferralPopup());
        }
    }

    [Fact]
    public void Without_an_address_for_invitations_nothing_asks_for_them()
    {
        // Clearing Configure leaves the tracking service without the host for short links, while
        // the date still makes the reminder due.
        Player.PlayOnline(Script, WithLinks with { Date = WithLinks.Date.AddDays(14), Configure = null }, SwitchOn);

        static IEnumerator Script(Player player)
        {
            yield return player.Wait(2);
            // The reminder being due shows that the main HUD is not free of the popup merely
            // because it is too early.
            Assert.True(player.Services.TimedReminderService.ShouldOpenFriendReferralPopup());
            Assert.True(player.IsInMainHud);
            yield return player.Ask(nameof(SettingsView));
            Assert.False(player.Screen<SettingsView>().Tabs.Tabs[(int)SettingsView.TabType.FriendReferral].IsRunning);
        }
    }

    [Fact]
    public void The_player_shares_a_link_is_told_of_a_friend_and_claims_the_milestone()
    {
        Player.PlayOnline(Script, WithLinks, SwitchOn);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.Ask(nameof(FriendReferralReminderPopupView));
            yield return player.Picture("referral-reminder");
            yield return player.Click<FriendReferralReminderPopupView>("ShareLinkButton");
            yield return player.UntilOpen<SettingsView>();
            yield return player.Wait(0.5f);
            yield return player.Click(Page(player).ShareLinkButton);
            Assert.Contains("https://invite.pallmere.example/", Clipboard.Text);
            // The link carries URL-encoded JSON: for account 5 the text is
            // referringAccountId%22%3A5%2C, which decodes to referringAccountId":5, and so on. The
            // closing comma keeps account 5 from matching 51.
            Assert.Contains($"referringAccountId%22%3A{player.Server.Account.Id}%2C", Clipboard.Text);
            // Before a friend has joined, no milestone may be claimable yet.
            Assert.All(Page(player).SpawnedItems, milestone => Assert.Equal(MilestoneViewState.Default, milestone.ViewState));
            yield return player.Escape();
            yield return player.UntilMainHud();

            // Taken before the reward, so that the final check compares differences and does not
            // depend on what the farm starts with.
            var diamonds = player.AmountOf(HardCurrency);
            var coins = player.AmountOf(SoftCurrency);
            // The friend's success is placed on the server's farm only; the client has to learn of
            // it by itself before the popup opens.
            player.Server.Farm.AddPending(new ZoneFriendReferralSuccessAction { ReferringAccountId = 77 });
            // The friend's account contains no looks, so their assets are missing.
            player.Tolerate("Missing Asset");
            yield return player.Until(player.IsOpen<FriendReferralRewardPopupView>);
            var popup = player.Screen<FriendReferralRewardPopupView>();
            player.Hover(popup.ClaimButton.SceneObject);
            // The headline is awaited rather than asserted, as the popup can be open before it
            // shows the friend's name.
            yield return player.Until(() => popup.Headline.Text == "Robin has followed your invitation!");
            yield return player.Wait(1);
            yield return player.Picture("referral-reward");
            yield return player.Click(popup.ClaimButton);
            yield return player.UntilMainHud();

            yield return player.Ask(nameof(SettingsView), new SettingsView.UiData(SettingsView.TabType.FriendReferral));
            yield return player.Picture("referral-page");
            // Single also checks the count: it throws unless exactly one milestone has become
            // claimable.
            yield return player.Click(
                Page(player).SpawnedItems.Single(milestone => milestone.ViewState == MilestoneViewState.Claimable).ClaimButton);
            yield return player.ClaimRewards();
            Assert.Equal((diamonds + 20, coins + 500), (player.AmountOf(HardCurrency), player.AmountOf(SoftCurrency)));
            // The client's actions must have reached the server before the two farms are compared.
            yield return player.UntilDelivered();
            player.AssertServerAgrees();
        }
    }

    [Fact]
    public void A_new_account_that_came_by_a_link_names_its_friend_to_the_server_and_gets_its_gift()
    {
        // Takes only the creation date from WithLinks; level, date and tracking keep the setup's
        // defaults.
        Player.PlayOnline(Script, new PlaySetup { NewGame = WithLinks.NewGame }, SwitchOn);

        static IEnumerator Script(Player player)
        {
            const string Path = "/pallmere/friendReferral/setReferrer";
            var invitation = new PallmerePassthroughLink(77, player.Services.NetworkService.ConnectedMarketId);
            // Hands the link straight to the handler, marked as deferred, in place of a link
            // resolved by the attribution SDK.
            player.Services.TrackingService.AttributionSdk.LinkHandler!.OnLinkResolved("link", invitation.ToJson(), isDeferred: true);
            yield return player.Until(() => player.Server.RequestsTo(Path).Count > 0);
            // Single fails if the referrer was sent twice, where the wait above accepts any number
            // above zero.
            Assert.Equal(77, (int?)player.Server.RequestsTo(Path).Single().Json["referredByPlayerId"]);
            yield return player.UntilDelivered();

            // The same step runs on the server's farm, under its lock and with its clock, and then
            // on the client through Arrange. Leaving out either one would make the two farms
            // differ at the final comparison.
            player.Server.Locked(() => player.Server.Farm.Zone.ExecuteZoneAction(
                new Pipeline.SetUpAction(ReachLevelOfGift) { ExecutionTime = player.Server.World.Clock() }));
            player.Arrange(ReachLevelOfGift);
            // The friend's account contains no looks, so their assets are missing.
            player.Tolerate("Missing Asset");
            yield return player.Until(player.IsOpen<FriendReferralRewardPopupView>);
            var popup = player.Screen<FriendReferralRewardPopupView>();
            yield return player.Until(() => popup.Headline.Text == "A gift for you and Robin, who invited you!");
            yield return player.Wait(1);
            yield return player.Click(popup.ClaimButton);
            yield return player.UntilMainHud();
            yield return player.UntilDelivered();
            player.AssertServerAgrees();
        }
    }

    [Fact]
    public void The_kitchen_advertises_inviting()
    {
        var setup = WithLinks with { AfterQuest = "MendWindmill", Level = 14 };
        Player.PlayOnline(Script, setup, SwitchOn);

        static IEnumerator Script(Player player)
        {
            yield return player.Build(SweetShop);
            yield return player.Wait(2);
            var kitchen = player.EntitiesOf(SweetShop).Single();
            yield return player.Open<ConversionScreenView>(kitchen);
            yield return player.Wait(1);
            yield return player.Picture("referral-card");
            yield return player.Click(player.Screen<ConversionScreenView>().FriendReferralCardView.ShareLinkButton);
            yield return player.UntilOpen<SettingsView>();
            yield return player.Wait(0.5f);
            // The card's button must lead to the page for inviting, not just to the settings.
            Assert.True(Page(player).ShareLinkButton.SceneObject.IsActive);
        }
    }

    /// <summary>
    /// Reports the level that the design's configuration demands, so the test follows the
    /// configuration if that level changes.
    /// </summary>
    private static void ReachLevelOfGift(IZoneLocator game) =>
        game.FriendReferralLogic.OnPlayerLevelUp(game.GameDesign.ZoneFriendReferralConfig.ReferralConditionPlayerLevel);

    private static void SwitchOn(GameServer server) => server.World.Flags[nameof(GameFeatureFlags.FRIEND_REFERRAL)] = true;

    /// <summary>
    /// Searches below the settings screen at every call, so that screen must be open. Calling it
    /// again after reopening the settings finds the current page.
    /// </summary>
    private static FriendReferralView Page(Player player) => player.Screen<SettingsView>().SceneObject.GetInChildren<FriendReferralView>()!;
}
