namespace Modules.ZoneSimulation.Logic;

/// <summary>An object that a blast reaches.</summary>
/// <param name="EntityId">The object.</param>
/// <param name="MinDistance">From the blast to the object's nearest cell, in cells, squared.</param>
/// <param name="CellsInRange">How many of its cells lie within the radius.</param>
/// <param name="DamageTaken">Its share of the blast, in energy.</param>
/// <param name="MaxDamage">The energy that it still took before the blast.</param>
public readonly record struct AffectedObjectData(EntityId EntityId, int MinDistance, int CellsInRange, int DamageTaken, int MaxDamage)
{
    public string AsString(Key zoneType) =>
        $"EntityId: {EntityId}, ZoneType: {GameEnum.GetName(zoneType)}, MinDistance: {(int)Math.Sqrt(MinDistance)}, "
        + $"CellsInRange: {CellsInRange}, DamageTaken: {DamageTaken}, MaxDamage: {MaxDamage}";
}
