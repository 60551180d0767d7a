using Pallmere.Design;

namespace Pallmere.Content.Events;

/// <summary>Market Days.</summary>
internal static class MarketChallengeContent
{
    private const string Invitation = "MarketChallengeStartScreenView";

    public static void AddTo(ContentBuilder content)
    {
        var (hud, services) = (content.Hud, content.Services);
        content.OfflineFeatures.Add(GameFeatureFlags.MARKET_CHALLENGE);
        content.Objects.Add(NewKeys.Deco_MarketScales, MarketModels.Scales);
        content.AddIcons((Key.MarketChallengeEvent, "basket"));

        hud.Choice(HudTurn.EventStart, () => services.MarketChallengeService.ShouldOpenStartEventPopup(), Invitation);
        hud.Choice(HudTurn.EventEnd, () => services.MarketChallengeService.ShouldOpenEndEventPopup(), "MarketChallengeEndScreenView")
            .WithSubScreens("MarketChallengeEndRankingScreenView");
        hud.ChooseAgainOn<MarketChallengeEventStartedEvent>();
        hud.Screen("TaskboardView").WithSubScreens("MarketChallengeMainScreenView", Invitation).During(Invite);
        hud.Screen("MarketChallengeMainScreenView").When(() => services.ZoneInfoService.Player.MarketChallengeInfo.HasActiveEvent())
            .EndsOn<MarketChallengeEventEndedEvent>();

        // Only the orders of a player who has joined count, so the board doesn't wait until the invitation comes by itself.
        void Invite()
        {
            if (services.MarketChallengeService.ShouldOpenStartEventPopup())
                services.MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(Invitation)));
        }
    }
}
