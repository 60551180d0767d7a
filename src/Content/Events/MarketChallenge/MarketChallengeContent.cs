using Pallmere.Design;

namespace Pallmere.Content.Events;

/// <summary>Market Days.</summary>
internal static class MarketChallengeContent
{
    public static void AddTo(ContentBuilder content)
    {
        var (hud, services) = (content.Hud, content.Services);
        content.OfflineFeatures.Add(GameFeatureFlags.MARKET_CHALLENGE);
        content.Objects.Add(NewKeys.Deco_MarketScales, MarketModels.Scales);
        content.AddIcons((ZoneTypeNames.Key.MarketChallengeEvent, "basket"));

        hud.Choice(HudTurn.EventStart, () => services.MarketChallengeService.ShouldOpenStartEventPopup(),
            "MarketChallengeStartScreenView");
        hud.Choice(HudTurn.EventEnd, () => services.MarketChallengeService.ShouldOpenEndEventPopup(), "MarketChallengeEndScreenView")
            .WithSubScreens("MarketChallengeEndRankingScreenView");
        hud.ChooseAgainOn<MarketChallengeEventStartedEvent>();
        hud.Screen("TaskboardView").WithSubScreens("MarketChallengeMainScreenView");
        hud.Screen("MarketChallengeMainScreenView").When(() => services.ZoneInfoService.Player.MarketChallengeInfo.HasActiveEvent())
            .EndsOn<MarketChallengeEventEndedEvent>();
    }
}
