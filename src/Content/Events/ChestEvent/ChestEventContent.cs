/*
 * Registers the chest event with the content builder: its service, offline flag, calendar entry,
 * models, icons, scene, screens and HUD rows. AddTo is the entry point and creates the service
 * first, because AddRows reads it from the services. AddLooks ties screens and pictures to the
 * event, and AddRows sets when the screens open and end. Icons and the scene are passed as
 * functions, so they are made when they are asked for, not here.
 */
using Pallmere.Design;

namespace Pallmere.Content.Events;

/// <summary>Adds Firefly Night.</summary>
internal static class ChestEventContent
{
    private const string PathScreen = "ChestEventScreenView", Help = "ChestEventHelpScreenMediator", Start = "ChestEventStartScreen";
    private const string Main = "ChestEventMainScreenView", Shop = "ChestEventCurrencyShopView";
    private const string GrandPrizes = "ChestEventGrandPrizeOverviewView", MainPrizes = "ChestEventMainPrizeOverviewView";

    private static readonly EntityId FireflyFair = DesignIds.Of("FireflyFair");

    public static void AddTo(ContentBuilder content)
    {
        content.Services.ChestEventService = new ChestEventService
        {
            ChestEventScene = UiViewTypes.Get(PathScreen), EventName = "Events.Names.FireflyFair",
        };
        content.OfflineFeatures.Add(GameFeatureFlags.CHEST_EVENT);
        content.AddToCalendar(Key.ChestEvent, FireflyFair);
        content.Objects.Add(NewKeys.Deco_FireflyJar, ChestEventModels.FireflyJar);
        foreach (var (key, icon) in new[] { (NewKeys.GlowOil, "oil"), (NewKeys.Fireflies, "firefly"), (NewKeys.FireflyTicket, "ticket") })
            content.Assets.Add(AssetCategory.Icon, key, () => Icons.Find(icon)!);

        // The catalogue uses the GUID of this reference as its key, so the scene in the config
        // leads to the template that runs ChestEventScene.Build. A different key in one place
        // would break that link.
        var scene = new SceneAssetReference { GUID = "Scenes/ChestEvent" };
        Catalogue.Add(scene.GUID, static () => new Template(ChestEventScene.Build));
        content.Assets.Add(AssetCategory.StageScenesConfig, NewKeys.FireflyNight, () => new StageScenesConfig { Scenes = [scene] });

        AddLooks(content);
        AddRows(content.Hud, content.Services);
    }

    private static void AddLooks(ContentBuilder content)
    {
        // The help screen has a second name, because it isn't part of another screen when it opens at the start of the event.
        var start = UiViewTypes.Get(Start);
        start.PrefabAssetReference = UiViewTypes.ReferenceTo(Help);
        content.Services.SeasonalEventService.SlotOf(SeasonalEventService.EventType.ChestEvent).ViewTypes[EventScreen.StartScreen] = start;
        content.AddLooks(
            SeasonalEventService.EventType.ChestEvent, FireflyFair,
            static () => new EventUiDefinition
            {
                EventId = FireflyFair,
                EventsHudButton = EventEditions.Part("HudChestEventPanel"),
                LoadingScreenTexture = Icons.Find("poster-fireflies"),
                EventRankingProgressIcon = NewKeys.Fireflies,
                QuestOverViewItem = EventEditions.Part("EventQuestCard"),
            },
            (EventScreen.StartScreen, Help), (EventScreen.MainScreen, Main), (EventScreen.GrandPrizeOverview, GrandPrizes),
            (EventScreen.MainPrizeOverviewScreen, MainPrizes));
    }

    private static void AddRows(HudWires hud, MainInstaller services)
    {
        hud.AddInvitation(services.ChestEventService, Start);
        hud.Choice(HudTurn.ChestDailyReward, () => services.ChestEventService.ShouldOpenDailyRewardChestEventPopup(),
            "ChestEventDailyRewardScreenView");
        // Unlike the lambda above, which reads the service at each call, this passes a method of
        // the service that is set now. The service must therefore exist already, and replacing it
        // later would leave this row with the old one.
        hud.Choice(HudTurn.EventEnd, services.ChestEventService.ShouldOpenEndEventPopup, "ChestEventEndScreenView")
            .WithSubScreens("ChestEventEndRankingScreenView");
        hud.ChooseAgainOn<ChestEventService.EventDayPassedEvent>();
        hud.ChooseAgainOn<ChestEventService.DailyPrizeChangedEvent>();

        // The two callbacks are a pair. Without the second one, the main HUD would still count the
        // event screen as active after it has closed.
        hud.Screen(PathScreen).WithoutRewardScreen().WithSubScreens(Help, Main, GrandPrizes, MainPrizes, Shop)
            .During(() => services.MainHudService.SetChestEventScreenActiveState(true),
                () => services.MainHudService.SetChestEventScreenActiveState(false));
        hud.Screen(MainPrizes).WithSubScreens(Main, GrandPrizes);
        hud.Screen(Shop).WithCurrencies(diamonds: true);
        // These five need an event that is active and loaded, and they end when it ends or is
        // disabled. The help, start, daily reward and end screens get no such condition here.
        foreach (var screen in new[] { PathScreen, Main, GrandPrizes, MainPrizes, Shop })
        {
            hud.Screen(screen).When(() => services.ChestEventService.GetCurrentStatus() == EventStatus.EventActiveAndLoaded)
                .EndsOn<ChestEventService.EventEndedEvent>().EndsOn<ChestEventService.EventDisabledEvent>();
        }
    }
}
