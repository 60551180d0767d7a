/*
 * Lets the base class fill the card, then takes the last step out of the row and shows it in a
 * view of its own, next to the treasure's contents. The background changes colour once that last
 * step is the current one.
 */
namespace Pallmere.Game.Farm;

/// <summary>The screen of a treasure that has to be built. Its last step is shown separately, with the contents.</summary>
public sealed class BuildableTreasureBuildingStagesScreen : BuildingStagesScreen
{
    [UiRef] public HighlightedBuildingStagesStageItemView FinalRewardStageItemView = null!;
    [UiRef] public RewardRowView FinalRewardItemsPool = null!;

    protected override void UpdateScreenContent()
    {
        base.UpdateScreenContent();
        if (ZoneKeyLookUp.GetArchetype(BuildingType) != ZoneArchetype.BuildableTreasure)
        {
            CoreLogger.Error(
                PallmereClientLoggerCategory.PallmereClient_Main,
                "BuildableTreasureBuildingStagesScreen is used for a non-buildable treasure");
            return;
        }

        var step = Construction.GetConstructionStep(BuildingId);
        // Index of the final step: with 4 steps it is 3, and steps 0 to 2 stay in the row. With a
        // single step it is 0, so the row is hidden and the finale look is not used.
        var last = Construction.GetConstructionStepAmount(BuildingType) - 1;
        var isFinale = step == last && last > 0;
        Card.StageItemsPool.SceneObject.ActiveSelf = last > 0;
        // Relies on the base call above, which has filled the pool with one item for each step.
        Card.StageItemsPool.SpawnedItems[last].SceneObject.ActiveSelf = false;
        FinalRewardStageItemView.SetData(last, step);
        FinalRewardStageItemView.ShowHighlight(isFinale);
        FinalRewardItemsPool.Show(InfoService.Stage.OneTimeRewards.GetRewards(BuildingType));
        Card.BuildingConditionsBackground.Color = isFinale ? Card.FinalRewardBackgroundColor : Color.White;
    }
}
