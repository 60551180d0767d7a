/*
 * Registers the tutorial with the content builder: the highlight views that point at things, and a
 * cinematic under a key for the arrival scene and the lessons. AddTo sets up the services first
 * and then hands over the writers as method references.
 */
using Pallmere.Design;
using static Pallmere.Shared.Ui.ViewTypes.UiViewTypes;

namespace Pallmere.Content.Story;

internal static class TutorialContent
{
    /// <summary>
    /// The end of the tutorial is named twice: by this quest and by LastTutorialTimeline in AddTo.
    /// Both point to the windmill, so a different ending needs both changed.
    /// </summary>
    public static EntityId LastQuest => DesignIds.Of("Home/OpenWindmill");

    public static void AddTo(ContentBuilder content)
    {
        content.Services.UIHighlightService = new UIHighlightService
        {
            TapHighlightViewType = Get("TutorialTapView"),
            DragHighlightViewType = Get("TutorialPullView"),
            MergeTwoDragHighlightViewType = Get("MergeTwoTutorialDragIndicatorView"),
            CutoutMaskViewType = Get("TutorialCutoutMaskView"),
        };
        content.Services.CinematicService.LastTutorialTimeline = NewKeys.WindmillLesson;

        // Bushes, Hens and Workbench are instance methods, so they share this object and its
        // services. The static lessons need neither.
        var lessons = new Lessons(content.Services);
        content.AddCinematic(NewKeys.ArrivalScene, Arrival.Write);
        content.AddCinematic(NewKeys.LedgerLesson, Lessons.Ledger);
        content.AddCinematic(NewKeys.HarvestLesson, Lessons.Harvest);
        content.AddCinematic(NewKeys.SowLesson, Lessons.Sow);
        content.AddCinematic(NewKeys.BushesLesson, lessons.Bushes);
        content.AddCinematic(NewKeys.FeedMillLesson, Lessons.BuildMill);
        content.AddCinematic(NewKeys.HensLesson, lessons.Hens);
        content.AddCinematic(NewKeys.OrderLesson, Lessons.Order);
        content.AddCinematic(NewKeys.WorkbenchLesson, lessons.Workbench);
        content.AddCinematic(NewKeys.WindmillLesson, Lessons.Windmill);
    }
}
