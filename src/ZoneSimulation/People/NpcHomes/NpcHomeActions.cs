/*
 * Carries the player's requests to move a character into or out of a home to NpcHomeLogic. Both
 * actions only hold the input and leave the work to the logic, which they reach through the
 * locator.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneAssignNpcHomeAction : ISinglePlayerAction
{
    public required EntityId Id;
    public required Key NpcType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "move_in";

    /// <summary>
    /// AssignNpc takes the character first and the home second, the reverse of the field order
    /// above.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.NpcHomeLogic.AssignNpc(NpcType, Id);
}

public struct ZoneUnAssignNpcHomeAction : ISinglePlayerAction
{
    public required EntityId Id;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "move_out";

    /// <summary>
    /// The home's id is enough, so the caller doesn't have to name the character who moves out.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.NpcHomeLogic.UnAssignNpc(Id);
}
