namespace Modules.ZoneSimulation.Data;

/// <summary>A building's boost amounts by boosted item.</summary>
[JsonRecord]
public struct BoostData
{
    public Dictionary<Key, int> SkillBoostData;
}
