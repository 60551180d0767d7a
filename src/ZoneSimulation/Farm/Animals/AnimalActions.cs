/*
 * Lets the player boost an animal during its cycle, or revive it with or without a boost. Each
 * action names the animal by its id and forwards to one method of AnimalLogic, and its sub-type
 * tells it apart from the others under the same main feature.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneAnimalBoostAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Animal;
    public readonly string FeatureSubType => "boost";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.AnimalLogic.BoostAnimalDuringCycle(Id);
}

public struct ZoneAnimalReviveAction : ISinglePlayerAction, IEntityReference, IZoneFeatureItem
{
    /// <summary>
    /// Passed on to ReviveWithoutBoost; reviving with a boost offers no such choice.
    /// </summary>
    public bool UseHardCurrency;
    public required EntityId Id { get; set; }
    /// <summary>
    /// Serves only as the FeatureItem. The logic receives just the id, so a wrong type here changes
    /// the label and not which animal is revived.
    /// </summary>
    public required Key AnimalType { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Animal;
    public readonly string FeatureSubType => "revive";
    public readonly Key FeatureItem => AnimalType;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.AnimalLogic.ReviveWithoutBoost(Id, UseHardCurrency);
}

public struct ZoneAnimalReviveAndBoostAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Animal;
    public readonly string FeatureSubType => "revive_and_boost";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.AnimalLogic.ReviveWithBoost(Id);
}
