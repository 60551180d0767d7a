/*
 * Registers all that the rift event needs with the content builder: the scene and its sounds, the
 * treasure stage, the lands, the screens, the buildings, the obstacles and finds, and the icons.
 * AddTo is the entry point and passes the parts of the builder on to three helpers. Most models
 * and scenes are registered as functions, so they are made when something asks for them.
 * RiftLands.All drives both the assets of each land and the variations of the obstacles, so a land
 * added there is picked up in both places.
 */
using static Pallmere.Design.NewKeys;

namespace Pallmere.Content.Events;

internal static class RiftsContent
{
    /// <summary>
    /// The ranking is a sub-screen of two screens, the one of the building and the main one, which
    /// must name the same view.
    /// </summary>
    private const string RankingScreen = nameof(RiftRankingScreenView);

    private static readonly Landscape Hoard = new RiftHoardLand();

    /// <summary>A click through the arch of the well also belongs to the well, and not to the stall behind it.</summary>
    private static readonly ColliderDefinitionConfig WholeWell = new()
    {
        ColliderDefinitions = [new(ColliderType.Capsule, Offset: new Vector3(0, 1.7f, 0), Radius: 1.5f, Height: 3.4f)],
    };

    public static void AddTo(ContentBuilder content)
    {
        content.OfflineFeatures.Add(GameFeatureFlags.RIFTS);
        // The stage config is read inside the function, when the scene is built, and not during
        // registration. The ambience is an argument of its own and is created at once.
        content.Sceneries.Add(
            EntityIdConstants.RiftStage,
            () => RiftScenery.Build(content.Services.ZoneInfoService.GameDesign.StageConfigs.Get(EntityIdConstants.RiftStage)),
            () => SceneryPieces.Air(content.Sounds.Songs.Journey), SceneryPieces.Ambience(content.Sounds.Beds.Summit));
        content.AddStage(
            EntityIdConstants.TreasureRiftStage01, "chest", Hoard, content.Sounds.Songs.Reedlight, content.Sounds.Beds.Crickets);
        content.Assets.Add(AssetCategory.Icon, EntityIdConstants.RiftStage, static () => Icons.Find("rift-key")!);
        // The islet has the look of the first land in the list, the same one whose layers
        // RiftScenery starts with. Reordering RiftLands.All therefore changes both.
        content.AddIslet(EntityIdConstants.RiftStage, RiftLands.All[0].Look, static land => land
            .Put(RiftModels.RiftWell.UsualShape(), new(0, 0, 0.4f), 0, 0.95f).Put(RiftModels.Ferns(), new(1.8f, 0, -1), 0, 0.8f));
        // Each pass has its own variable, so the functions stored here keep their own land
        // although they run later.
        foreach (var land in RiftLands.All)
        {
            content.Assets.Add(AssetCategory.RiftEnvironmentGeneration, land.Theme, land.Configure);
            content.Assets.Add(AssetCategory.Ui3dPrefab, land.Theme, () => new Template(land.Islet().Make));
        }

        AddScreens(content);
        AddBuildings(content.Objects);
        AddThings(content.Objects);
        // Several icons are borrowed from other things, such as the twigs for the brush task. The
        // lookup runs when the icon is loaded, and the exclamation mark checks nothing at run
        // time, so each name must be one that Icons.Find knows.
        foreach (var (key, icon) in new[]
        {
            (Key.RiftPoints, "rift-points"), (Key.RiftTreasureKey, "chest-key"), (Glowcap, "glowcap"), (RiftBrushTask, "twigs"),
            (RiftWoodTask, "wood"), (RiftRockTask, "stone"), (RiftUrnTask, "chest"),
        })
        {
            content.Assets.Add(AssetCategory.Icon, key, () => Icons.Find(icon)!);
        }
    }

    private static void AddScreens(ContentBuilder content)
    {
        var hud = content.Hud;
        var services = content.Services;
        // The flag is asked through a function each time the condition is evaluated, so the screen
        // follows a flag that changes during play. The start of the generation closes the screen.
        hud.Screen(nameof(RiftBuildingScreenView)).WithCurrencies(diamonds: true).WithSubScreens(RankingScreen)
            .When(() => services.RiftsService.IsRiftsFeatureFlagEnabled()).EndsOn<RiftsService.StartGeneratingRiftEvent>();
        hud.Screen(nameof(RiftBuildingOrderBoardScreenView)).WithCurrencies(coins: true, diamonds: true).HearsBackKey()
            .When(() => services.RiftsService.IsRiftsFeatureFlagEnabled());
        hud.Screen(nameof(RiftMainScreenView)).WithSubScreens(RankingScreen).WithRewardScreen(nameof(EndRiftRewardScreenView));
        hud.Screen(nameof(TreasureRiftStageExitPopup));
        hud.Element(nameof(RiftMainScreenHudView)).On(HudStages.Rift).AtTop();
        hud.Element(nameof(TreasureRiftMainHudView)).On(HudStages.RiftTreasure);
        // The season popup is one choice in the turn for ended events, and its condition decides
        // whether it is taken.
        hud.Choice(HudTurn.EventEnd, () => services.RiftsService.ShouldOpenEndRiftSeasonPopup(), nameof(RiftSeasonEndScreenView))
            .HearsBackKey();
        // The answer of that condition can change when the season ends and again when its ranking
        // is known, so both events cause a new choice.
        hud.ChooseAgainOn<RiftsService.RiftSeasonEndedEvent>();
        hud.ChooseAgainOn<ZoneRiftSeasonEndRankingDeterminedEvent>();
    }

    private static void AddBuildings(ObjectTemplates objects)
    {
        // The portal is a child of the well and is also handed to the view as its active portal,
        // so that the view can reach it apart from the rest of the building.
        objects.Add(Key.RiftBuilding, static () =>
        {
            var well = RiftModels.RiftWell.Make();
            var portal = RiftModels.Portal.Make();
            portal.SetParent(well);
            return well.Add(new RiftBuildingView { ActivePortalObjects = [portal] }).SceneObject;
        });
        // The well gets the large capsule as its click target, while the order board below passes
        // none. The position of the overlay is derived from the subject itself, which is why this
        // function uses its argument.
        objects.SetKind(Key.RiftBuilding, static subject => ObjectKinds.Standing(new RiftBuildingStateChart
        {
            ChildState = Opens(nameof(RiftBuildingScreenView), WholeWell), OverlayPosition = ObjectKinds.TopOf(subject),
        }));
        objects.SetKind(Key.RiftBuildingOrderBoard, static _ =>
            ObjectKinds.Standing(new RiftBuildingOrderBoardStateChart { ChildState = Opens(nameof(RiftBuildingOrderBoardScreenView)) }));

        // Nests three parts from the inside out: opening the screen, the click that leads to it,
        // and the unlocking that must come before the click.
        static BaseStateChart Opens(string screen, ColliderDefinitionConfig? target = null) =>
            ObjectKinds.OnceUnlocked(ObjectKinds.Clicked(new OpenScreenStateChart { ScreenType = UiViewTypes.Get(screen) }, target));
    }

    private static void AddThings(ObjectTemplates objects)
    {
        (Key Type, ModelKit Kit)[] obstacles =
        [
            (RiftFern, RiftModels.Fern), (RiftPebbles, RiftModels.Pebbles), (RiftReeds, RiftModels.Sedge),
            (RiftBush, ObstacleModels.BushSmall),
            (RiftTree, ObstacleModels.TreeMedium), (RiftStone, ObstacleModels.StoneSmall), (RiftRock, ObstacleModels.StoneMedium),
            (RiftClay, ObstacleModels.ClaySmall), (RiftDrift, ObstacleModels.SandSmall),
        ];
        // An obstacle is added once in its plain form and once more for each land, dressed in the
        // look of that land and filed under its variation. With three lands, for example, a fern
        // would have four entries.
        foreach (var (type, kit) in obstacles)
        {
            objects.Add(type, kit);
            foreach (var land in RiftLands.All)
                objects.Add(type, () => land.Look.Dress(kit).Make(), land.Variation);
        }

        (Key Type, ModelKit Kit)[] finds =
        [
            (RiftCrystal, RiftModels.Crystal), (RiftGlowcaps, ReedlightFenModels.Glowcaps), (RiftCairn, BellwetherTopModels.Cairn),
            (RiftUrn, TreasureModels.Vase), (RiftPack, TreasureModels.Backpack), (RiftChest, TreasureModels.LockedChest),
            (HoardOfCoins, TreasureModels.GoldenChest), (HoardOfGems, TreasureModels.SilverChest),
            (HoardOfSupplies, TreasureModels.WoodenChest),
        ];
        foreach (var (type, kit) in finds)
            objects.Add(type, kit);
        // Index pairs each flask with its position, so the small one is made with size 0, the
        // medium one with 1 and the large one with 2. The order of the array is therefore the
        // order of the sizes.
        foreach (var (size, flask) in new[] { RiftFlaskSmall, RiftFlaskMedium, RiftFlaskLarge }.Index())
            objects.Add(flask, () => RiftModels.Flask.Make(size));
    }
}
