/*
 * Registers two stages of a timed event with the game's content. AddTo switches on the feature
 * flags, adds each stage with its landscape, sounds and event screens, and then hands over to
 * AddObjects for the models and icons and to AddRows for the HUD. The view names are shared
 * constants, because the looks and the HUD must refer to the same screens.
 */
using Pallmere.Design;
using static Pallmere.Design.NewKeys;

namespace Pallmere.Content.Events;

/// <summary>Adds the Flooded Mill and the Bee Orchard.</summary>
internal static class TimedStageEventContent
{
    private const string Start = "TimedStageEventStartScreenView", Main = "TimedStageEventMainScreenView", Hud = "TimedStageHudView";

    /// <summary>
    /// The landscapes are created once, when this class is first used. A further entry gets the
    /// same music, screens and HUD parts through the loop in AddTo.
    /// </summary>
    private static readonly (EntityId Id, string Icon, Landscape Land)[] Stages =
        [(DesignIds.Of("FloodedMill"), "waterwheel", new FloodedMillLand()), (DesignIds.Of("BeeOrchard"), "honey", new BeeOrchardLand())];

    public static void AddTo(ContentBuilder content)
    {
        content.OfflineFeatures.Add(GameFeatureFlags.TIMED_STAGES_EVENT);
        content.OfflineFeatures.Add(GameFeatureFlags.TIMED_STAGE_USERJOURNEYS);
        foreach (var (id, icon, land) in Stages)
        {
            content.AddStage(id, icon, land, content.Sounds.Songs.Journey, content.Sounds.Beds.SpringWood);
            // The definition is passed as a function, so each call builds a new object. The id it
            // captures belongs to its own turn of the loop.
            content.AddLooks(
                SeasonalEventService.EventType.TimedStageEvent, id,
                () => new EventUiDefinition
                {
                    EventId = id,
                    EventsHudButton = EventEditions.Part("HudTimedStageEventPanel"),
                    WorldMapStageButton = EventEditions.Part("EventStageButton"),
                    QuestMilestones = EventEditions.Part("TimedStageQuestMilestones"),
                    QuestOverViewItem = EventEditions.Part("EventQuestCard"),
                    QuestOverViewItemFinalReward = EventEditions.Part("EventMainQuestCard"),
                },
                (EventScreen.StartScreen, Start), (EventScreen.MainScreen, Main), (EventScreen.HudView, Hud));
        }

        AddObjects(content);
        AddRows(content.Hud, content.Services);
    }

    private static void AddObjects(ContentBuilder content)
    {
        foreach (var (key, kit) in new[]
        {
            (Flotsam, TimedStageModels.Flotsam), (LP_Watermill, TimedStageModels.Watermill), (Deco_Watermill, TimedStageModels.Watermill),
            (WildComb, TimedStageModels.WildComb), (LP_BeeHouse, TimedStageModels.BeeHouse), (Deco_BeeHouse, TimedStageModels.BeeHouse),
        })
        {
            content.Objects.Add(key, kit);
        }

        // The trailing numbers are the steps before a kit's last one: Sluice and BeeGarden end at
        // step 2 and get 0 and 1, while Watermill and BeeHouse end at 3 and get 0 to 2. Keep them
        // in line with the InSteps calls in TimedStageModels.
        content.Objects.Add(MillSluice, TimedStageModels.Sluice, 0, 1);
        content.Objects.Add(OldMill, TimedStageModels.Watermill, 0, 1, 2);
        content.Objects.Add(BeeGarden, TimedStageModels.BeeGarden, 0, 1);
        content.Objects.Add(OldBeeHouse, TimedStageModels.BeeHouse, 0, 1, 2);
        content.AddIcons((Cogs, "cog"), (Beeswax, "honeycomb"), (Honey, "honey"), (TrailTicket, "ticket"));
    }

    private static void AddRows(HudWires hud, MainInstaller services)
    {
        hud.Element(Hud).On(HudStages.TimedStage);
        // This call and the next read the event service at once, so it must exist before AddTo
        // runs. The condition of the main screen below looks it up again whenever it is evaluated.
        hud.AddInvitation(services.TimedStageEventService, Start);
        hud.Choice(HudTurn.EventEnd, services.TimedStageEventService.ShouldOpenEndEventPopup, "TimedStageEventEndScreenView");
        // Two events end the screen, so that it closes when the stage event is disabled as well as
        // when it runs out.
        hud.Screen(Main).When(() => services.TimedStageEventService.HasActiveRunningEvent())
            .EndsOn<TimedStageEventService.TimedStageEventEndedEvent>().EndsOn<TimedStageEventService.TimedStageEventDisabledEvent>();
    }
}
