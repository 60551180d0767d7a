/*
 * Carries a recipe together with an array of amounts for its ingredients.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneStorageRecipeInfo
{
    public ZoneRecipeConfig Recipe;
    public ZoneIntData[] IngredientsCurrentValues;
}
