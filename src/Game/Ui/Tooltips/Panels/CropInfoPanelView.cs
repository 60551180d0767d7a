/*
 * Opens a panel at a given rectangle and fills it from the recipe for a crop and its production
 * building. SetTimerText then works out the time, shortened if an assigned helper speeds up that
 * building.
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
        var recipe = ZoneInfoService.GameDesign.Recipes.Get(recipeType, productionBuildingType);
        CropName.Key = UiLoca.LocaName(recipe.ProducedGood);
        // Only the first ingredient is shown as the price, so a recipe must have at least one.
        CostCurrency.ZoneType = recipe.Ingredients[0].ZoneType;
        Cost.Text = $"{recipe.Ingredients[0].Value}";
        SetTimerText(recipe, productionBuildingType);
    }

    public void Close() => SimpleUiAnimationView.Close();

    private void SetTimerText(ZoneRecipeConfig recipe, Key building)
    {
        var helper = ZoneInfoService.Player.NpcGachaBoost.GetAssignedNpc(
            building, ZoneArchetype.ProcessSpeedBoost, TimeService.GetDateTimeNow());
        var boost = helper?.ProcessSpeedBoost ?? EntityId.Invalid;
        // The modifier is a percentage of the normal speed: 60 seconds at 150 become 60 * 100 /
        // 150 = 40. The cast drops fractions, so 100 seconds become 66. Without a helper or a
        // modifier the recipe's time stands.
        var seconds = helper != null && ZoneInfoService.Stage.Boost.TryGetSpeedBoostModifier(boost, out var percent)
            ? (int)(recipe.ProductionTime * 100f / percent)
            : recipe.ProductionTime;
        Timer.Text = StringViewFormatter.TimeToString(seconds);
        // Both colours are set on each call, so a panel reopened for a crop without a boost loses
        // the boosted look.
        Timer.Color = boost.IsValid ? BoostedTextColor : NormalTextColor;
        TimerIcon.Color = boost.IsValid ? BoostedIconColor : Color.White;
    }
}
