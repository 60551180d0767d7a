/*
 * Feeds animals by filling one slot, or every empty slot for the feed, through AnimalFeedLogic.
 */
namespace Modules.ZoneSimulation.Actions.Animals;

public struct ZoneFeedAnimalAction : ISinglePlayerAction, IEntityReference
{
    /// <summary>
    /// Has to be set even with FillAllSlots, although the slot it names is then ignored.
    /// </summary>
    public required EntityId Id { get; set; }
    public required Key AnimalFeed;
    public bool FillAllSlots;
    public bool UseHardCurrency;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Animal;
    public readonly string FeatureSubType => "feed";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.AnimalFeedLogic.FeedAnimal(Id, AnimalFeed, FillAllSlots, UseHardCurrency);
}
