/*
 * Sets up two kinds of guidance: the service for deep links with its table of views, and a trail
 * of footprints in the scenery of one stage. AddTo registers both. The trail is passed as a
 * factory, so its objects are built when that is called. Footprints then hands one array of prints
 * for each foot to the view that marks the path.
 */
using Pallmere.Design;
using static Pallmere.Shared.Ui.ViewTypes.UiViewTypes;

namespace Pallmere.Content.Story;

internal static class GuidanceContent
{
    /// <summary>
    /// The count is for one side, so a trail has 28 prints.
    /// </summary>
    private const int PrintsOfEachFoot = 14;

    public static void AddTo(ContentBuilder content)
    {
        content.Services.DeepLinkGuidanceService = new DeepLinkGuidanceService { Views = Views() };
        content.Sceneries.Include(Places.HazelGap, static () => Footprints(DesignIds.Of("HazelGap/FirstObstacle")));
    }

    /// <summary>
    /// The larger blob lies at positive z and the smaller one behind it, so an unturned print
    /// points along positive z.
    /// </summary>
    private static Sculptor Footprint() => new Sculptor().Paint(Color.FromRgb(0xFFF1C4)).Glow(0.7f)
        .Blob(new Vector3(0, 0, 0.08f), new Vector3(0.1f, 0.015f, 0.15f), roughness: 0)
        .Blob(new Vector3(0, 0, -0.16f), new Vector3(0.075f, 0.015f, 0.075f), roughness: 0);

    private static GuidanceViewTypes Views() => new()
    {
        BuildMenuViewType = Get("MarketScreenView"),
        StorageViewType = HudViews.Stage.StorageScreenViewType,
        CollectionsViewType = HudViews.Collections.CollectionsScreenViewType,
        WorldMapViewType = Get("WorldMapScreenView"),
        MultiStageEventStageViewType = Get("MultiStageEventMainScreenView"),
        QuestScreenViewType = Get("QuestOverviewView"),
        MazeEventScreenViewType = Get("MazeEventMainScreenView"),
        TileEventWindowViewType = Get("TileEventMainScreenView"),
        TileEventTutorialViewType = Get("TileEventTutorialScreenView"),
        TileEventStageExitViewType = Get("TileEventStageExitView"),
        RenameScreenViewType = HudViews.Shared.RenameScreenViewType,
        RewardOverviewViewType = Get("RewardOverviewScreenView"),
        CashShopViewType = HudViews.Shared.HardCurrencyShopViewType,
        GoldenPassScreenViewType = Get("GoldenPassScreenPresenter"),
        NpcGachaScreenViewType = Get("NpcGachaPackOpeningScreen"),
        RiftsMainScreenViewType = Get("RiftMainScreenView"),
        GenericTooltip = Get("GuidanceFailedTooltip"),
        ConstructionGuidanceTooltip = Get("GuidanceConstructionTooltip"),
        QuestNotAvailableTooltip = Get("GenericTextTooltip"),
    };

    private static SceneObject Footprints(EntityId target)
    {
        var trail = new SceneObject("Footprints");
        var left = Feet(-1);
        var right = Feet(1);
        trail.Add(new TrailToObject { Target = target });
        trail.Add(new PathMarkerView { LeftFoots = left, RightFoots = right, Speed = 4, Offset = 0.04f });
        return trail;

        // The side is -1 or 1. It moves a print to x = -0.16 or 0.16 and turns it by 10 in the
        // matching direction. All prints of a side begin with the same transform.
        SceneObject[] Feet(int side) => [.. Enumerable.Range(0, PrintsOfEachFoot).Select(_ =>
        {
            var print = Kinds.Thing("Footprint", Footprint, isOnGround: false);
            print.SetParent(trail);
            print.Transform.Set(new Vector3(side * 0.16f, 0, 0), Rotation.Euler(0, side * 10, 0));
            return print;
        })];
    }
}
