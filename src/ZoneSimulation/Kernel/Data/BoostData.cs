namespace Modules.ZoneSimulation.Data;

/// <summary>The boosts of a building, by boosted item.</summary>
[JsonRecord]
public struct BoostData
{
    public Dictionary<Key, int> SkillBoostData;
}
