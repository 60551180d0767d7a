/*
 * Completes a construction step of the entity given by Id, through ConstructionLogic rather than
 * the landmark logic, and is reported under the character feature with its own sub-type.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneCompleteBuildingStepAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Character;
    public readonly string FeatureSubType => "complete_building_stage";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ConstructionLogic.CompleteConstructionStep(Id, false);
}
