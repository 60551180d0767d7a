/*
 * Passes the player's choice of companion to SetAdventureNpc, which refuses a key that is no
 * adventure character or is still locked, and accepts None.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneSelectAdventureNpcAction : ISinglePlayerAction
{
    public required Key AdventureNpc;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "select_buddy";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.FriendshipLogic.SetAdventureNpc(AdventureNpc);
}
