/*
 * Carries a click on a puzzle piece as data and passes it to the puzzle logic. The rules and the
 * cost are checked there, so execution throws if the click is refused.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneInteractWithPuzzlePieceAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.WorldPuzzle;
    public readonly string FeatureSubType => "interact";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.WorldPuzzleLogic.InteractWithPuzzlePiece(Id);
}
