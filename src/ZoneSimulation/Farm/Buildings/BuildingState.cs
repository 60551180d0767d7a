/*
 * Stores how far landmarks and upgradeable buildings have come; the logic replaces whole records
 * to change them.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneVisualProgressionBuildingState
{
    public Key ReferenceId;
    public ushort level;
    public ushort levelStep;
    public ushort pendingUpgradeSteps;
    public EntityId Id;
}

[JsonRecord]
public struct ZoneUpgradeLevelState
{
    public EntityId EntityId;
    public int Level;
}
