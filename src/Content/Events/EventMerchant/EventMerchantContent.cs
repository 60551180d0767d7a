/*
 * Sets up the travelling trader for play without a server: the dates of two offer events, the
 * pictures and models, the stall in the world and the screens. AddTo only registers things; the
 * models, templates and conditions are passed as functions that run later. Stall builds the object
 * for Key.EventMerchant, with a closed and an open model in one place and three plinths for goods.
 * Its positions must agree with those in EventMerchantModels.
 */
using Pallmere.Design;

namespace Pallmere.Content.Events;

internal static class EventMerchantContent
{
    private const float ShowpieceScale = 0.5f;

    private static readonly (Key, string)[] Pictures =
    [
        (Key.EventMerchantCurrency, "fair-token"), (Key.EventMerchantItemCategoryProduction, "crate"),
        (Key.EventMerchantItemCategoryDecoration, "sunflower"), (Key.EventMerchantItemCategoryCostume, "summer-outfit"),
        (Key.OutfitSummer2022, "summer-outfit"),
        (Key.EventMerchantItemCategorySpotlight, "star"),
    ];

    /// <summary>
    /// The costume view gets this look as its default, so the figure is complete apart from the
    /// costume on offer.
    /// </summary>
    private static readonly ZonePlayerCustomizationState Mannequin = new()
    {
        IsFemale = true, SkinTone = Key.SkinTone01, HairColor = Key.HairColor_Natural_06, HairStyle = Key.HairStyleStandard,
        Face = Key.FaceStandard, Outfit = Key.OutfitStandard,
    };

    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        var services = content.Services;
        var sounds = content.Sounds.Effects;
        content.OfflineFeatures.Add(GameFeatureFlags.EVENT_MERCHANT_EVENT);
        content.AddToCalendar(Key.EventMerchantCategoryOfferEvent, EntityIdConstants.EventMerchantCategory01);
        content.AddToCalendar(Key.EventMerchantSpotlightOfferEvent, DesignIds.Of("TradersSpotlight"));

        // Each pass has its own icon variable, so each function finds its own picture. The lookup
        // is put off until the function runs, and the ! checks nothing, so each name in Pictures
        // must exist in Icons.
        foreach (var (key, icon) in Pictures)
            content.Assets.Add(AssetCategory.Icon, key, () => Icons.Find(icon)!);
        content.Assets.Add(AssetCategory.UiDecorationPrefab, NewKeys.FairBackdrop, static () => EventEditions.Part("FairBackdrop"));
        content.Assets.Add(
            AssetCategory.Ui3dPrefab, Key.NPC_Event_Merchant_M, () => new Template(() => Humans.Person(Travellers.Trader, sounds)));
        content.Objects.Add(NewKeys.Deco_Roundabout, EventMerchantModels.Roundabout);
        content.Objects.Add(NewKeys.Deco_Maypole, EventMerchantModels.Maypole);
        // Stall is the method below, which adds views and plinth objects to the model kit of the
        // same name.
        content.Objects.Add(Key.EventMerchant, Stall);
        // Each state has its own answer to the player: the active stall opens the shop, while the
        // inactive and locked ones only say a line.
        content.Objects.SetKind(Key.EventMerchant, static _ => ObjectKinds.Standing(new EventMerchantStateChart
        {
            ActiveStateChart = ObjectKinds.Opens(nameof(EventMerchantScreenView)),
            InactiveStateChart = ObjectKinds.Says("EventMerchant.away"),
            LockedStateChart = ObjectKinds.Says("ui.world.lockedForNow"),
        }));

        hud.Element(nameof(EventMerchantHudView)).On(HudStages.Home | HudStages.Exploration);
        hud.Screen(nameof(EventMerchantScreenView)).WithRewardScreen(nameof(SingleRewardScreenWithPortraitView));
        // The two offers share one turn, but each asks its own service and opens its own screen.
        hud.Choice(
            HudTurn.EventMerchant, () => services.EventMerchantCategoryOfferService.ShouldOpenStartEventPopup(),
            nameof(EventMerchantStartScreenView));
        hud.Choice(
            HudTurn.EventMerchant, () => services.EventMerchantSpotlightOfferService.ShouldOpenStartEventPopup(),
            nameof(EventMerchantUpdatedPopup));
    }

    private static SceneObject Stall()
    {
        var stall = new SceneObject("Trader's stall");
        var shut = EventMerchantModels.Stall.Make(0);
        var open = EventMerchantModels.Stall.Make(1);
        shut.SetParent(stall, keepWorldPlacement: false);
        open.SetParent(stall, keepWorldPlacement: false);
        open.ActiveSelf = false;
        // The trader is added to the open model and not to the parent, so as to belong to the open
        // state.
        Travellers.StandBy(open, Travellers.Trader, new Vector3(-0.1f, 0, 0.3f));

        var figure = Place("Mannequin", x: 1.5f, scale: 0.85f);
        figure.Transform.LocalRotation = Rotation.Euler(0, 30, 0);
        // The initializer runs before the outer Add, so PlayerVisualizationView is on the figure
        // before the costume view that refers to it.
        stall.Add(new EventMerchantView
        {
            EventMerchantActive = open,
            EventMerchantInactive = shut,
            OfferItemViews =
            [
                Place("Spotlight", x: -2.1f, ShowpieceScale)
                    .Add(new EventMerchantOfferItemBuildingView { OfferCategory = Key.EventMerchantItemCategorySpotlight }),
                Place("Decoration", x: 2.5f, ShowpieceScale)
                    .Add(new EventMerchantOfferItemBuildingView { OfferCategory = Key.EventMerchantItemCategoryDecoration }),
                figure.Add(new EventMerchantOfferItemCostumeView
                {
                    PlayerVisualizationView = figure.Add(new PlayerVisualizationView()), DefaultCustomization = Mannequin,
                }),
            ],
        });
        return stall;

        // Makes an inactive child on top of a plinth. The x values -2.1, 1.5 and 2.5 are the
        // centres of the plinths in EventMerchantModels.Stall; move both together, or the goods
        // stand beside their plinths.
        SceneObject Place(string name, float x, float scale) => new(name, stall)
        {
            ActiveSelf = false,
            Transform = { LocalPosition = new Vector3(x, EventMerchantModels.PlinthHeight, 0), LocalScale = new Vector3(scale) },
        };
    }
}
