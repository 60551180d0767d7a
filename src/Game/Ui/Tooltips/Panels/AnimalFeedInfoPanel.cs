/*
 * Opens a small panel at a given rectangle and fills it from the recipe that matches a feed and a
 * location. The recipe is looked up first, so a missing one closes the panel before any text
 * changes.
 */
namespace Pallmere.Game.Ui;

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
        if (InfoService.Stage.AnimalFeed.GetAnimalFeedIngredientFrom(feedType, locationType) is not { } recipe)
        {
            Log.Error($"Cannot find recipe for: {feedType}");
            Close();
            return;
        }

        SimpleUiAnimationView.Open(rectTransform);
        FeedType.Key = UiLoca.LocaName(feedType);
        Amount.Text = $"{recipe.ProducedGoodsAmount}";
        // The animal follows from the good that the recipe produces, not from feedType. Its text
        // becomes the end of the localisation key, so each animal needs an entry under this
        // prefix.
        AnimalType.Key = $"Animals.PortionsInformation{InfoService.Stage.Animal.GetAnimalFromFeed(recipe.ProducedGood)}";
    }

    public void Close() => SimpleUiAnimationView.Close();
}
