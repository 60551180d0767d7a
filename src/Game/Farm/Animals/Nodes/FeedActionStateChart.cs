/*
 * Publishes the action that puts the feed from the recipe for this trough's type into the trough,
 * then shows the cost of the selected recipe as feedback.
 */
namespace Pallmere.Game.Farm;

using static GameWorldOverlayService;

public sealed class FeedActionStateChart() : BaseToolActionStateChart("PutFeedToSlotState")
{
    protected override void Act()
    {
        var feed = InfoService.Stage.AnimalFeed.GetRecipeForSlot(WorldObject.ZoneType).ProducedGood;
        MessageHub.Publish(new ZoneFeedAnimalAction { Id = EntityId, AnimalFeed = feed });
        ShowFeedback(GameWorldOverlayType.SeedActionFeedback, CropFarmingState.SelectedRecipeCost);
    }
}
