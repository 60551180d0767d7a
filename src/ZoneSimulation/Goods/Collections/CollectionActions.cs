/*
 * Carries the request to consume one collection to the collections logic, and names the feature,
 * the step and the collection that it concerns.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneConsumeCollectionAction : ISinglePlayerAction, IZoneFeatureItem
{
    /// <summary>
    /// Required, so an object initializer that leaves it out does not compile.
    /// </summary>
    public required Key CollectionId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Collections;
    public readonly string FeatureSubType => "consume";
    public readonly Key FeatureItem => CollectionId;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.CollectionsLogic.ConsumeCollection(CollectionId);
}
