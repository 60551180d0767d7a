using Pallmere.Design;
using static Pallmere.Design.NewKeys;
using Models = Pallmere.Content.Events.CornMazeModels;

namespace Pallmere.Content.Events;

/// <summary>Adds the Corn Maze.</summary>
internal static class MazeEventContent
{
    private const string Main = "MazeEventMainScreenView", Prizes = "MazeEventMainPrizeOverviewView", Help = "MazeEventHelpScreenView";
    private const string Daily = "MazeEventDailyRankOverviewView", Exit = "StageExitScreenView", Start = "MazeEventStartScreenView";
    private const string Hud = "MazeEventHudView";

    /// <summary>The height of the gate's opening, which can be clicked as well.</summary>
    private const float OpeningHeight = 2;

    private static readonly EntityId CornMaze = DesignIds.Of("CornMaze");

    private static readonly (EntityId Maze, Landscape Land)[] Lands =
        [.. CornMazeFields.Grounds.Select(static (maze, number) => (DesignIds.Of(maze.Name), new CornMazeLand(maze.Ground, number)))];

    public static void AddTo(ContentBuilder content)
    {
        content.OfflineFeatures.Add(GameFeatureFlags.MAZE_EVENT);
        content.AddToCalendar(Key.MazeEvent, CornMaze);
        content.Services.MazeEventService.EventName = "Events.Names.CornMaze";
        content.AddLooks(
            SeasonalEventService.EventType.MazeEvent, CornMaze,
            static () => new EventUiDefinition
            {
                EventId = CornMaze,
                EventsHudButton = EventEditions.Part("HudMazeEventPanel"),
                WorldMapStageButton = EventEditions.Part("MazeEventStageButton"),
                LoadingScreenTexture = Icons.Find("poster-maze"),
                EventRankingProgressIcon = Key.MazeEvent,
                QuestOverViewItem = EventEditions.Part("EventQuestCard"),
                QuestOverViewItemFinalReward = EventEditions.Part("EventMainQuestCard"),
            },
            (EventScreen.StartScreen, Start), (EventScreen.MainScreen, Main), (EventScreen.HudView, Hud), (EventScreen.HelpScreen, Help),
            (EventScreen.StageExitScreen, Exit), (EventScreen.DailyRankingsScreen, Daily), (EventScreen.MainPrizeOverviewScreen, Prizes));
        foreach (var (maze, land) in Lands)
            content.AddStage(maze, "corn", land, content.Sounds.Songs.Morning, content.Sounds.Beds.Meadow);
        AddObjects(content);
        AddRows(content.Hud, content.Services);
    }

    private static void AddObjects(ContentBuilder content)
    {
        content.Objects.SetKind(ZoneArchetype.StageExitType, static gate => ObjectKinds.Standing(new StageExitStateChart
        {
            InteractableStateChart = ObjectKinds.Clicked(
                new OpenScreenStateChart { ScreenType = UiViewTypes.Get(Exit) }, ObjectKinds.Box(gate.FootprintSize, OpeningHeight)),
        }));
        foreach (var (key, kit) in new[]
        {
            (CornWall, Models.GreenCorn), (RipeCorn, Models.RipeCorn), (StrayPumpkin, Models.Pumpkin), (Scarecrow, Models.MazeScarecrow),
            (MapChest, TreasureModels.GoldenChest), (Deco_CornArch, Models.CornArch),
            (Deco_PrizePumpkin, Models.PrizePumpkin), (Deco_PopcornCart, Models.PopcornCart),
            (LP_PopcornCart, Models.PopcornCart),
        })
        {
            content.Objects.Add(key, kit);
        }

        content.Objects.Add(MazeGate, WayOut);
        content.AddIcons(
            (Key.MazeEvent, "map"), (Popcorn, "popcorn"), (MazeTicket, "ticket"), (MazeMap, "map"), (Key.MazeEventStar, "star"),
            (CornChallenge, "corn"), (PumpkinChallenge, "pumpkin"), (ScarecrowChallenge, "scarecrow"),
            (LP_PopcornCart_Fragments, "fragment"));
    }

    /// <summary>Creates the exit, whose gate opens when the player has the map.</summary>
    private static SceneObject WayOut()
    {
        var arch = Models.WayOut.Make();
        var animator = arch.Add(new Animator { States = [Pose("Shut", isOpen: false), Pose("Open", isOpen: true)] });
        return arch.Add(new StageExitView { Animator = animator }).SceneObject;

        static AnimatorState Pose(string name, bool isOpen) => new()
        {
            Name = name,
            Conditions = [new(StageExitView.StageExitPossible, isOpen ? 1 : 0)],
            Fade = 0.6f,
            Clip = new() { Movement = (pose, _) => pose.Turn(Models.Gate, 0, isOpen ? -100 : 0) },
        };
    }

    private static void AddRows(HudWires hud, MainInstaller services)
    {
        hud.Element(Hud).On(HudStages.MazeEvent);
        hud.AddInvitation(services.MazeEventService, Start);
        hud.Choice(HudTurn.EventEnd, services.MazeEventService.ShouldOpenEndEventPopup, "MazeEventEndScreenView")
            .WithSubScreens("MazeEventEndRankingScreenView");
        hud.Screen(Main).WithSubScreens(Help, Daily).WithCurrencies(diamonds: true);
        hud.Screen(Prizes).WithSubScreens(Main, Exit);
        foreach (var screen in new[] { Main, Prizes, Help, Daily, Exit })
        {
            hud.Screen(screen).When(() => services.MazeEventService.GetCurrentStatus() == EventStatus.EventActiveAndLoaded)
                .EndsOn<MazeEventService.EventEndedEvent>().EndsOn<MazeEventService.EventDisabledEvent>();
        }
    }
}
