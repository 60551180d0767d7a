/*
 * Sets up the market challenge: its decoration, icon, invitation, closing screens and main screen.
 * The invitation can open by itself or from the task board, and both ways use the same view.
 */
using Pallmere.Design;

namespace Pallmere.Content.Events;

/// <summary>Adds the Market Days.</summary>
internal static class MarketChallengeContent
{
    /// <summary>
    /// The HUD choice, the service's StartScreen and the task board must all name the same view.
    /// </summary>
    private const string Invitation = "MarketChallengeStartScreenView";

    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        var services = content.Services;
        content.OfflineFeatures.Add(GameFeatureFlags.MARKET_CHALLENGE);
        content.Objects.Add(NewKeys.Deco_MarketScales, MarketModels.Scales);
        content.AddIcons((Key.MarketChallengeEvent, "basket"));

        // The event that closes it is a general one and its data is ignored, so the service is
        // asked whether the invitation still holds before it closes.
        hud.Choice(HudTurn.EventStart, () => services.MarketChallengeService.ShouldInviteUnasked(), Invitation)
            .EndsOn<EventEndedGeneralEvent>(_ => !services.MarketChallengeService.ShouldOpenStartEventPopup());
        hud.Choice(HudTurn.EventEnd, () => services.MarketChallengeService.ShouldOpenEndEventPopup(), "MarketChallengeEndScreenView")
            .WithSubScreens("MarketChallengeEndRankingScreenView");
        hud.ChooseAgainOn<MarketChallengeEventStartedEvent>();
        hud.ChooseAgainOn<ZoneMarketChallengeEventEndRankingDeterminedEvent>();
        services.MarketChallengeService.StartScreen = UiViewTypes.Get(Invitation);
        hud.Screen("TaskboardView").WithSubScreens("MarketChallengeMainScreenView", Invitation)
            .During(() => services.MarketChallengeService.Invite());
        hud.Screen("MarketChallengeMainScreenView").When(() => services.ZoneInfoService.Player.MarketChallengeInfo.HasActiveEvent())
            .EndsOn<MarketChallengeEventEndedEvent>();
    }
}
