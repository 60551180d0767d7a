/*
 * Publishes the sowing of this plot with the selected recipe, then shows two overlays, one for a
 * unit of that recipe and one for its cost.
 */
namespace Pallmere.Game.Farm;

using static GameWorldOverlayService;

public sealed class SeedActionStateChart() : BaseToolActionStateChart("SeedFarmPlotState")
{
    protected override void Act()
    {
        MessageHub.Publish(new ZoneFarmPlotSeedAction { Id = EntityId, Recipe = CropFarmingState.SelectedRecipe });
        ShowFeedback(GameWorldOverlayType.SeedActionFeedback, new ZoneIntData(CropFarmingState.SelectedRecipe, 1));
        ShowFeedback(GameWorldOverlayType.DeductionFeedback, CropFarmingState.SelectedRecipeCost);
    }
}
