/*
 * Starts a research roll for the animal encounter with the given id, through AnimalEncounterLogic.
 */
namespace Modules.ZoneSimulation.Actions.AnimalEncounter;

public struct ZoneResearchAnimalEncounterAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.AnimalEncounter;
    public readonly string FeatureSubType => "encounter_animal_wheel";

    /// <summary>
    /// Asks for the roll alone; the reward has a call of its own, CollectReward.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.AnimalEncounterLogic.StartResearchRoll(Id);
}
