/*
 * Stores a target's progress, and describes a single level without naming its target.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneLevelState
{
    public Key ZoneType;
    public int Level;
    public int Xp;
}

[JsonRecord]
public struct ZoneLevelInfo
{
    public int Level;
    public int XpForNextLevel;
    public bool IsMaxLevel;
}
