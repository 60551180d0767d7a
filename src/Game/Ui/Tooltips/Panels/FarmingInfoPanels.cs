/*
 * Holds three displays for farming: a crop's price and time, a feed's portions, and the stock at a
 * trough. The two panels are opened at a rectangle by their caller and read a recipe, while the
 * trough view gets an entity through SetInitialData and places itself above it. They share no
 * state; each asks the info service anew when it is opened.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the price and the growing time of a crop, above its seed in the tool panel.</summary>
public sealed class CropInfoPanelView : Component
{
    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef(Own = true)] public OpenCloseSimpleUiAnimation SimpleUiAnimationView = null!;
    [UiRef] public LocalizedMeshText CropName = null!;
    [UiRef] public Label Timer = null!;
    [UiRef] public Image TimerIcon = null!;
    [UiRef] public Label Cost = null!;
    [UiRef] public ZoneTypeImage CostCurrency = null!;
    public Color NormalTextColor = Color.White;
    public Color BoostedTextColor;

    /// <summary>The colour of the dial, which is lighter than that of the text so that it can be read.</summary>
    public Color BoostedIconColor;

    public void Open(Key recipeType, Key productionBuildingType, Rectangle rectTransform)
    {
        SimpleUiAnimationView.Open(rectTransform);
        // The recipe depends on both the crop and the building. Its first ingredient serves as the
        // price, so the ingredient list must not be empty.
        var recipe = ZoneInfoService.GameDesign.Recipes.Get(recipeType, productionBuildingType);
        CropName.Key = UiLoca.LocaName(recipe.ProducedGood);
        CostCurrency.ZoneType = recipe.Ingredients[0].ZoneType;
        Cost.Text = $"{recipe.Ingredients[0].Value}";
        SetTimerText(recipe, productionBuildingType);
    }

    public void Close() => SimpleUiAnimationView.Close();

    private void SetTimerText(ZoneRecipeConfig recipe, Key building)
    {
        // The helper is looked up for this building and the current time, so the shown time holds
        // for the moment of opening and isn't refreshed afterwards.
        var helper = ZoneInfoService.Player.NpcGachaBoost.GetAssignedNpc(
            building, ZoneArchetype.ProcessSpeedBoost, TimeService.GetDateTimeNow());
        var boost = helper?.ProcessSpeedBoost ?? EntityId.Invalid;
        // A higher percentage means a shorter time: 90 seconds at 200 become 90 * 100 / 200 = 45.
        // Fractions of a second are cut off, not rounded.
        var seconds = helper != null && ZoneInfoService.Stage.Boost.TryGetSpeedBoostModifier(boost, out var percent)
            ? (int)(recipe.ProductionTime * 100f / percent)
            : recipe.ProductionTime;
        Timer.Text = StringViewFormatter.TimeToString(seconds);
        Timer.Color = boost.IsValid ? BoostedTextColor : NormalTextColor;
        // Without a boost the icon returns to plain white rather than NormalTextColor, so changing
        // that field affects only the text.
        TimerIcon.Color = boost.IsValid ? BoostedIconColor : Color.White;
    }
}

/// <summary>Shows how many portions a feed makes, above the feed in the tool panel.</summary>
public sealed class AnimalFeedInfoPanel : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef(Own = true)] public OpenCloseSimpleUiAnimation SimpleUiAnimationView = null!;
    [UiRef] public LocalizedMeshText FeedType = null!;
    [UiRef] public LocalizedMeshText AnimalType = null!;
    [UiRef] public Label Amount = null!;

    public void Open(Key feedType, Key locationType, Rectangle rectTransform)
    {
        // Checked before anything is opened or written, so a feed without a recipe at this
        // location leaves no half-filled panel.
        if (InfoService.Stage.AnimalFeed.GetAnimalFeedIngredientFrom(feedType, locationType) is not { } recipe)
        {
            Log.Error($"Cannot find recipe for: {feedType}");
            Close();
            return;
        }

        SimpleUiAnimationView.Open(rectTransform);
        FeedType.Key = UiLoca.LocaName(feedType);
        Amount.Text = $"{recipe.ProducedGoodsAmount}";
        // Built from the produced good, whose animal completes the localisation key.
        AnimalType.Key = $"Animals.PortionsInformation{InfoService.Stage.Animal.GetAnimalFromFeed(recipe.ProducedGood)}";
    }

    public void Close() => SimpleUiAnimationView.Close();
}

/// <summary>Shows above a trough how much feed there is.</summary>
public sealed class FeedingSlotInfoView : GameUiView, IBackKeyHandler
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    [UiRef] public Rectangle Tooltip = null!;
    [UiRef] public LocalizedMeshText Header = null!;
    [UiRef] public Label FeedType = null!;
    [UiRef] public Label SlotPortions = null!;
    [UiRef] public Label TotalPortions = null!;

    /// <summary>The height above the trough in world units.</summary>
    public float HeightOffset = 1;

    public void OnBackKey() => CloseView();

    public override void SetInitialData(IUiData? data)
    {
        // The view only works with EntityViewData; the cast throws for other data. One time value
        // serves both counts below, so they describe the same moment.
        var (trough, stage, now) = (((EntityViewData)data!).EntityId, InfoService.Stage, TimeService.GetDateTimeNow());
        var type = stage.ZoneType.Get(trough);
        var feed = stage.AnimalFeed.GetFeedTypeFromSlotType(type);
        Header.Key = $"Animals.FeedingAreaName{stage.Animal.GetAnimalFromFeed(feed)}";
        // Names the input of the slot type, whereas the header and the counts use the feed type.
        FeedType.Text = UiLoca.NameOf(stage.AnimalFeed.GetFeedInputTypeFromSlotType(type)) + ":";
        // Counts the occupied slots for the feed type, not for this trough's id. Three occupied
        // slots give "3x".
        SlotPortions.Text = $"{stage.AnimalFeed.GetOccupiedFeedingSlotsForFeed(feed, now).Count}x";
        TotalPortions.Text = $"{stage.AnimalFeed.GetFeedAmount(feed, now)}x";

        var place = stage.Location.GetWorldPositionFromEntity(trough).ToVector3() + VectorMaths.Up * HeightOffset;
        // The position is measured from the centre of the screen in canvas units: at scale 1 on a
        // 1920 by 1080 screen, pixel (1440, 540) becomes (480, 0). The game camera must exist by
        // now.
        Tooltip.LocalPosition =
            new Vector3(ScreenSpaceUtil.WorldToVirtualCameraSpace(place, GameWorldReferenceService.GameCamera!.Camera, Canvas), 0);
    }
}
