/*
 * Looks up one recipe by two keys, the type of the good and the type of the building behind
 * TooltipData.ReferenceId, because the building is part of what identifies a recipe. Fill leaves
 * out the locked ingredients, sorts the others and gives each to ShowIngredient, which compares
 * the need with the player's stock. The other labels come from the recipe and from the stock of
 * its product.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows how a good is made: its ingredients, its time and its place. The reference is the building that offers it.</summary>
public sealed class RecipeTooltipView : GameTooltipView
{
    private const string ProducedLocalizationKey = "ui.tooltip.producedBuilding";

    [UiRef] public LocalizedMeshText Label = null!;
    [UiRef] public ZoneTypeImage RecipeIcon = null!;
    [UiRef] public Label StorageAmount = null!;
    [UiRef] public Label Timer = null!;
    [UiRef] public TooltipGoodView[] RequiredGoods = [];
    [UiRef] public LocalizedMeshText ProductionDescription = null!;
    public Color MissingResourcesTextColor;

    protected override void Fill()
    {
        var recipe = InfoService.GameDesign.Recipes.Get(ZoneType, Stage.ZoneType.Get(TooltipData.ReferenceId));
        var ingredients =
            Player.Unlocks.ConvertToRecipeUnlockList(recipe.Ingredients.ToList(), excludeLocked: true, excludeUnlockedNextLevel: true);
        // Sorts the list in place, so it has to run before the lines are filled.
        RecipeListSortUtils.SortRecipeListByLevelUnlockAndPriority(ingredients);
        RequiredGoods.ShowEach(ingredients, ShowIngredient);

        Timer.Text = StringViewFormatter.TimeToString(recipe.ProductionTime);
        Label.Key = UiLoca.LocaName(recipe.ProducedGood);
        RecipeIcon.ZoneType = recipe.ProducedGood;
        StorageAmount.Text = $"{Player.Items.GetAmount(recipe.ProducedGood, Now)}";
        ProductionDescription.Set(
            ProducedLocalizationKey, [string.Join(", ", recipe.ProductionLocations.Select(static place => UiLoca.NameOf(place)))]);
    }

    private void ShowIngredient(TooltipGoodView line, ZoneRecipeUnlockInfo ingredient)
    {
        var owned = Player.Items.GetAmount(ingredient.Recipe, Now);
        // Only the owned number is coloured, and only when short: 3 of 5 gives "3 / 5" with a
        // coloured 3, while 5 of 5 stays plain.
        var shown = owned < ingredient.Amount ? TextUtils.GetFormattedRichText($"{owned}", MissingResourcesTextColor) : $"{owned}";
        line.Image.ZoneType = ingredient.Recipe;
        line.Amount.Text = $"{shown} / {ingredient.Amount}";
    }
}
