/*
 * Sets up the service of the tile event and registers its calendar entry, scene, looks, models,
 * icons and screens under the id of the Truffle Hunt. AddTo must create the service first, because
 * AddRows reads it from the installer to bind conditions to it. The models come from
 * TruffleHuntModels and the scene from TruffleWood. Screens are known here by the names of their
 * views, which UiViewTypes turns into types where a type is needed.
 */
using Pallmere.Design;
using static Pallmere.Design.NewKeys;
using Models = Pallmere.Content.Events.TruffleHuntModels;

namespace Pallmere.Content.Events;

/// <summary>Adds the Truffle Hunt.</summary>
internal static class TileEventContent
{
    /// <summary>
    /// The toolbar is what the service and the looks call the main screen. The view with MainScreen
    /// in its name is the main window, which opens over it.
    /// </summary>
    private const string Toolbar = "TileEventToolbarView", Window = "TileEventMainScreenView", Exit = "TileEventStageExitView";
    private const string Tools = "TileEventToolsShopScreenView", Help = "TileEventHelpScreenView", Tutorial = "TileEventTutorialScreenView";
    private const string Prizes = "TileEventMainPrizeOverviewView", Start = "TileEventStartScreenView";

    /// <summary>
    /// One id ties the calendar, the islet, the scene, the looks and the icon together, so all of
    /// them must use this field.
    /// </summary>
    private static readonly EntityId TruffleHunt = DesignIds.Of("TruffleHunt");

    public static void AddTo(ContentBuilder content)
    {
        // This assignment must stay ahead of AddRows, which takes the service out of the
        // installer.
        content.Services.TileEventService = new TileEventService
        {
            MainScreen = UiViewTypes.Get(Toolbar), OverlayViewType = UiViewTypes.Get(nameof(TileEventOverlayView)),
            EventName = "Events.Names.TruffleHunt",
        };
        content.OfflineFeatures.Add(GameFeatureFlags.TILE_EVENT);
        content.AddToCalendar(Key.TileEvent, TruffleHunt);
        content.AddIslet(TruffleHunt, TruffleWood.Look, TruffleWood.Exhibit);
        content.Sceneries.Add(TruffleHunt, () => TruffleWood.Build(content.Sounds.Effects, content.Sounds.Songs.Journey));
        // The looks are made by a function, so the parts and the poster are looked up when the
        // definition is needed. The pairs after it tell which view plays each role in this
        // edition.
        content.AddLooks(
            SeasonalEventService.EventType.TileEvent, TruffleHunt,
            static () => new EventUiDefinition
            {
                EventId = TruffleHunt,
                EventsHudButton = EventEditions.Part("HudTileEventPanel"),
                WorldMapStageButton = EventEditions.Part("TileEventStageButton"),
                LoadingScreenTexture = Icons.Find("poster-truffles"),
                EventRankingProgressIcon = Key.TileEvent,
                QuestOverViewItem = EventEditions.Part("EventQuestCard"),
                QuestOverViewItemFinalReward = EventEditions.Part("EventMainQuestCard"),
            },
            (EventScreen.StartScreen, Start), (EventScreen.MainScreen, Toolbar), (EventScreen.MainWindow, Window),
            (EventScreen.StageExitScreen, Exit), (EventScreen.PersistentShopScreen, Tools), (EventScreen.HelpScreen, Help),
            (EventScreen.TutorialScreen, Tutorial), (EventScreen.MainPrizeOverviewScreen, Prizes));
        AddArt(content);
        AddRows(content.Hud, content.Services);
    }

    private static void AddArt(ContentBuilder content)
    {
        // These kits are added with their usual steps. The toadstool house is registered under two
        // keys, so a change to its model shows in both.
        foreach (var (key, kit) in new[]
        {
            (Key.TLO_NormalObstacle, Models.LeafPile), (HuntStump, Models.WoodStump), (HuntBoulder, Models.WoodBoulder),
                (HuntOak, Models.WoodOak),
            (HuntGate, Models.WoodGate), (Deco_StonePig, Models.StonePig), (Deco_ToadstoolHouse, Models.ToadstoolHouse),
            (LP_ToadstoolHouse, Models.ToadstoolHouse),
        })
        {
            content.Objects.Add(key, kit);
        }

        // These kits are all made by TruffleHuntModels.Find, whose step 0 is the half-hidden form,
        // and are added with a step count of 0, unlike those above.
        foreach (var (key, kit) in new[]
        {
            (Key.TileEventStar, Models.Star), (Acorns, Models.Chestnuts), (HuntSpade, Models.Spade), (HuntRake, Models.Rake),
            (HuntPig, Models.Pig), (HuntErrand, Models.Errand),
        })
        {
            content.Objects.Add(key, kit, steps: 0);
        }

        content.Assets.Add(AssetCategory.Icon, TruffleHunt, static () => Icons.Find("truffles")!);
        // The gate stands for both the event and the obstacle of that name. The event icon is also
        // the one that the looks name for the ranking progress.
        content.AddIcons(
            (Key.TileEvent, "gate"), (HuntGate, "gate"), (Acorns, "chestnut"), (TruffleTicket, "ticket"), (Key.TileEventStar, "star"),
            (HuntSpade, "shovel"), (HuntRake, "rake"),
            (HuntPig, "pig"), (HuntErrand, "mail"), (Hazelnuts, "hazelnut"), (Pinecones, "pinecone"), (Toadstools, "mushroom"),
            (BlackTruffles, "truffles"), (Key.PassRewardTileEventExtraMission, "quest"), (LP_ToadstoolHouse_Fragments, "fragment"));
    }

    private static void AddRows(HudWires hud, MainInstaller services)
    {
        hud.AddInvitation(services.TileEventService, Start);
        // The condition is a method of the service itself and is bound to the instance that the
        // installer holds now. The conditions in the loop below are functions that read the
        // service anew on each call.
        hud.Choice(HudTurn.EventEnd, services.TileEventService.ShouldOpenEndEventPopup, "TileEventEndScreenView")
            .WithSubScreens("TileEventEndRankingScreenView");

        // The guidance and the prizes can also open these screens from the farm.
        foreach (var screen in new[] { Window, Prizes, Help })
        {
            // Being active is not enough, as the event must also be loaded. The two events close a
            // screen that is already open, which the condition alone would not express.
            hud.Screen(screen).When(() => services.TileEventService.GetCurrentStatus() == EventStatus.EventActiveAndLoaded)
                .EndsOn<TileEventService.TileEventEndedEvent>().EndsOn<TileEventService.TileEventDisabledEvent>();
        }

        // Of the three screens above, only the window has a sub-screen, so it is named once more
        // outside the loop.
        hud.Screen(Window).WithSubScreens(Help);
        // The list is used twice below, as the view types of the state and as the panels that the
        // mode opens itself, so that the two cannot differ. The toolbar is not among them because
        // it is the view of the mode, and the start screen belongs to the invitation.
        string[] panels = [Window, Exit, Tools, Help, Tutorial, Prizes, "MergeTwoOutOfEnergyView"];
        // The origin entry links the help to the main window, which is also where it is a
        // sub-screen.
        hud.Mode("TileEvent", new TileEventInteractionState
        {
            ToolbarViewType = UiViewTypes.Get(Toolbar),
            TutorialViewType = UiViewTypes.Get(Tutorial),
            ViewTypes = [.. panels.Select(UiViewTypes.Get)],
            Origins = { [UiViewTypes.Get(Help)] = UiViewTypes.Get(Window) },
        })
            .WithView(Toolbar).OpensItself(panels).WithEnergy().WithRewardScreen().HearsBackKey()
            .EndsOn<TileEventService.TileEventEndedEvent>().EndsOn<TileEventService.TileEventDisabledEvent>();
    }
}
