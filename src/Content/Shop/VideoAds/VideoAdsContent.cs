using Pallmere.Design;

namespace Pallmere.Content.Shop;

internal static class VideoAdsContent
{
    private static readonly (Key Type, ModelKit Kit)[] Exhibits =
    [
        (Landmarks.Windmill, LandmarkModels.Windmill), (Key.SweetShop, WorkshopModels.TeaKitchen), (Key.VideoAdBalloon, VideoModels.Balloon),
        (Key.Bakery, WorkshopModels.Bakery), (Landmarks.Waterwheel, LandmarkModels.Waterwheel), (Key.PotionWagon, VideoModels.Wagon),
        (NewKeys.Loom, WorkshopModels.Loom), (Landmarks.VillageOven, LandmarkModels.VillageOven), (Landmarks.SailLoft, LandmarkModels.SailLoft),
    ];

    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        var services = content.Services;
        var objects = content.Objects;
        content.OfflineFeatures.Add(GameFeatureFlags.VIDEO_ADS);
        content.OfflineFeatures.Add(GameFeatureFlags.VIDEO_ADS_ENERGY_ALARM);

        services.AdMediation = new FilmMediation { FilmViewType = UiViewTypes.Get("FilmView") };
        services.VideoAdsMediatorService =
            new VideoAdsMediatorService { MediationKey = Platform.Current == PlatformKind.IPhone ? "7d3f0b2a8" : "7d3f96c40" };
        services.VideoAdsService = new VideoAdsService { OverlayViewType = UiViewTypes.Get("VideoAdOverlayView") };
        services.FilmReel = new FilmReel([.. Exhibits.Select(exhibit => exhibit.Type)]);
        foreach (var (type, kit) in Exhibits)
            content.Assets.Add(AssetCategory.Ui3dPrefab, type, () => new Template(() => OnIslet(kit)));

        hud.Overlay("VideoAdOverlayView");
        var balloon = hud.Screen("VideoAdChestView").View;
        var wagon = hud.Screen("VideoAdCampaignView").WithCurrencies(diamonds: true).WithEnergy(merge: true).View;

        objects.Add(Key.VideoAdBalloon, Balloon);
        objects.SetKind(Key.VideoAdBalloon, _ => new LoadViewStateChart
        {
            LoadedStateChart = ObjectKinds.InTurn(new UnblockWaitForViewStateChart(), new RepeatStateChart { Child = Opens(balloon) }),
        });
        objects.Add(Key.PotionWagon, Wagon);
        content.Bubbles[GameWorldOverlayService.GameWorldOverlayType.VideoAdTimer] = "WagonTimer";
        objects.SetKind(Key.PotionWagon, subject => ObjectKinds.Standing(new PotionWagonStateChart
        {
            OverlayPosition = ObjectKinds.TopOf(subject), IsAvailable = Opens(wagon), IsClosed = ObjectKinds.OnceUnlocked(Opens(wagon)),
        }));
        objects.Add(NewKeys.CompostDrum, static () => BuildingsContent.Converter(VideoModels.CompostDrum));
    }

    private static SceneObject OnIslet(ModelKit kit)
    {
        var islet = Islet.Kit(StageLooks.Larkfield, static land => land, "of the films").Make();
        var exhibit = kit.Make();
        exhibit.SetParent(islet);
        exhibit.Transform.LocalScale = new Vector3(1.5f * Islet.Radius / (Math.Max(kit.Width, kit.Depth) * ModelKit.CellSize));
        return islet;
    }

    private static BaseStateChart Opens(UiViewType screen) => ObjectKinds.Clicked(new OpenScreenStateChart { ScreenType = screen });

    private static SceneObject Balloon()
    {
        var view = new SceneObject("Balloon");
        var model = VideoModels.Balloon.Make();
        model.SetParent(view);
        return view.Add(new BalloonView { Balloon = model.Transform }).SceneObject;
    }

    private static SceneObject Wagon()
    {
        var wagon = VideoModels.Wagon.Make();
        var shutter = wagon.Add(new Animator { States = [ShutterAt("Shut", 0), ShutterAt("Open", 1)] });
        return wagon.Add(new PotionWagonView { Animator = shutter }).SceneObject;

        static AnimatorState ShutterAt(string name, int share) => new()
        {
            Name = name,
            Conditions = [new AnimatorCondition("IsActive", share)],
            Fade = 0.4f,
            Clip = new AnimationClip
            {
                Length = 1,
                Loops = true,
                Movement = (pose, _) => pose.Turn("Shutter", (share - 1) * VideoModels.ShutterAngle),
            },
        };
    }
}
