/*
 * Chooses a feeding slot of the animal for the marker, empty or occupied according to IsEmpty, as
 * of the current time.
 */
namespace Pallmere.Game.Story;

public sealed class GameworldHighlightAnimalsFeedingSlotAsset : GameworldMarkerAsset
{
    public required Key Animal { get; init; }
    public bool IsEmpty { get; init; }

    public override EntityId ChooseEntity() => IsEmpty
        ? Locator.ZoneinfoService.Stage.AnimalFeed.GetEmptyFeedingSlotsForAnimal(Animal, Locator.Now)
        : Locator.ZoneinfoService.Stage.AnimalFeed.GetOccupiedFeedingSlotsForAnimal(Animal, Locator.Now);
}
