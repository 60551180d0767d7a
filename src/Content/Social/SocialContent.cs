namespace Pallmere.Content.Social;

internal static class SocialContent
{
    private static readonly Color[] GoldSilverBronze = [UiColors.Honey.Top, Color.FromRgb(0xC9D1D9), Color.FromRgb(0xDB9A63)];

    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        var services = content.Services;
        services.GuildBannerConfig = GuildBanners.Config();
        services.GuildRankingConfig = new GuildRankingConfig { RankingColors = GoldSilverBronze };

        hud.Screen(nameof(GuildSettingsPresenter)).WithCurrencies(diamonds: true);
        hud.Screen(nameof(JoinGuildPresenter)).WithSubScreens(nameof(GuildSettingsPresenter));
        hud.Screen(nameof(GuildOverviewPresenter)).WithSubScreens(nameof(GuildSettingsPresenter));

        hud.Choice(HudTurn.ReferralReward, HasReferralReward,
            nameof(FriendReferralRewardPopupView));
        hud.Choice(HudTurn.Reminder, CanRemindOfReferral, nameof(FriendReferralReminderPopupView));
        hud.ChooseAgainOn<ZoneFriendReferralSuccessHandled>();

        bool CanRemindOfReferral() => services.TimedReminderService.ShouldOpenFriendReferralPopup()
            && services.TrackingService.GetInvitationLink(services.NetworkService) != null;

        bool HasReferralReward() => services.ZoneInfoService.Player.FriendReferralInfo is var referrals
            && referrals.IsFeatureFlagEnabled() && referrals.GetSuccessfulUnseenReferrals().Count > 0;
    }
}
