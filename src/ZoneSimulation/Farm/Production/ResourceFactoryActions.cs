/*
 * Player actions for resource factories: one starts the production of a chosen resource, the other
 * spawns the resource. ExecuteOn hands the factory's id, and for a start also the resource type,
 * to ResourceFactoryLogic, where the rules are applied.
 */
namespace Modules.ZoneSimulation.Actions.ResourceFactory;

public struct ZoneResourceFactorySpawnAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ResourceFactory;
    public readonly string FeatureSubType => "spawn_resource";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ResourceFactoryLogic.SpawnResource(Id);
}

public struct ZoneResourceFactoryStartAction : ISinglePlayerAction, IEntityReference, IZoneFeatureItem
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required Key ResourceType;

    public readonly MainFeature FeatureMainType => MainFeature.ResourceFactory;
    public readonly string FeatureSubType => "resource_factory_build";
    /// <summary>
    /// Returns the same key that ExecuteOn passes on, so the reported item can't differ from the
    /// one that is started.
    /// </summary>
    public readonly Key FeatureItem => ResourceType;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ResourceFactoryLogic.StartProduction(Id, ResourceType);
}
