using Pallmere.Design;
using static Pallmere.Design.NewKeys;

namespace Pallmere.Content.Events;

/// <summary>Adds the Starfall Isles.</summary>
internal static class MultiStageEventContent
{
    private const string Start = "MultiStageEventStartScreenView", Main = "MultiStageEventMainScreenView", Hud = "MultiStageEventHudView";

    private static readonly EntityId Starfall = DesignIds.Of("StarfallIsles");

    private static readonly (string Stage, string Icon, StarfallLand Land)[] Isles =
    [
        ("StarLanding", "falling-star",
            new(StarfallMaps.Landing, StarfallModels.StarCrater,
                new Trail(new(5, 5), new(12, 11), new(27, 13), new(37, 15), new(39, 27), new(36.5f, 38)))),
        ("StarLagoon", "star-gate",
            new(StarfallMaps.Lagoon, StarfallModels.StarGate,
                new Trail(new(6, 6), new(12, 12), new(12, 25), new(15, 37), new(28, 39), new(43.5f, 40)))),
        ("StarCrown", "star-harp",
            new(StarfallMaps.Crown, StarfallModels.StarHarp,
                new Trail(new(5, 6), new(12, 10), new(27, 12), new(40, 15), new(41, 27), new(36, 39)))),
    ];

    public static void AddTo(ContentBuilder content)
    {
        content.OfflineFeatures.Add(GameFeatureFlags.MULTI_STAGE_EVENT);
        content.Services.MultiStageEventService.EventName = "Events.Names.StarfallIsles";
        content.AddToCalendar(Key.MultiStageEvent, Starfall);
        content.AddLooks(
            SeasonalEventService.EventType.MultiStageEvent, Starfall,
            static () => new EventUiDefinition
            {
                EventId = Starfall,
                EventsHudButton = EventEditions.Part("HudMultiStageEventPanel"),
                LoadingScreenTexture = Icons.Find("poster-starfall"),
                QuestOverViewItem = EventEditions.Part("EventQuestCard"),
                QuestOverViewItemFinalReward = EventEditions.Part("EventMainQuestCard"),
            },
            (EventScreen.StartScreen, Start), (EventScreen.MainWindow, Main), (EventScreen.HudView, Hud));
        foreach (var (stage, icon, land) in Isles)
            content.AddStage(DesignIds.Of(stage), icon, land, content.Sounds.Songs.Reedlight, content.Sounds.Beds.Marsh);
        AddObjects(content);
        AddRows(content.Hud, content.Services);
    }

    private static void AddObjects(ContentBuilder content)
    {
        foreach (var (key, kit) in new[]
        {
            (StarSpot, StarfallModels.StarSpot), (StarCrater, StarfallModels.StarCrater), (MoonClam, StarfallModels.MoonClam),
            (SkyCrystal, StarfallModels.SkyCrystal), (Spyglass, StarfallModels.Spyglass), (Deco_StarHarp, StarfallModels.StarHarp),
            (Deco_Orrery, StarfallModels.Orrery),
        })
        {
            content.Objects.Add(key, kit);
        }

        content.Objects.Add(StarGate, StarfallModels.StarGate, 0);
        content.Objects.SetKind(StarGate, static subject =>
            ObjectKinds.Built(subject, ObjectKinds.Standing(ObjectKinds.Clicked(new TravelOnStateChart()))));
        content.Objects.Add(StarHarp, StarfallModels.StarHarp, 0, 1, 2);
        content.AddIcons(
            (FallenStar, "falling-star"), (Stardust, "stardust"), (Moonshell, "moonshell"), (Skyglass, "skyglass"),
            (Key.MultiStageEventRankingPoints, "trophy"));
    }

    private static void AddRows(HudWires hud, MainInstaller services)
    {
        hud.Element(Hud).On(HudStages.MultiStageEvent);
        hud.AddInvitation(services.MultiStageEventService, Start);
        hud.Choice(HudTurn.EventEnd, services.MultiStageEventService.ShouldOpenEndEventPopup, "MultiStageEventEndScreenView")
            .WithSubScreens("MultiStageEventEndRankingScreenView");
        hud.ChooseAgainOn<ZoneMultiStageEventEndRankingDeterminedEvent>();
        hud.Screen(Main).When(() => services.MultiStageEventService.HasActiveRunningEvent())
            .EndsOn<MultiStageEventService.EventEndedEvent>().EndsOn<MultiStageEventService.EventDisabledEvent>();
    }
}
