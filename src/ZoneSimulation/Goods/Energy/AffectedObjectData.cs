namespace Modules.ZoneSimulation.Logic;

/// <summary>An object that a blast reaches.</summary>
/// <param name="EntityId">The object.</param>
/// <param name="MinDistance">The squared distance in cells from the blast to the object's nearest cell.</param>
/// <param name="CellsInRange">The number of the object's cells within the radius.</param>
/// <param name="DamageTaken">The object's share of the blast, in energy.</param>
/// <param name="MaxDamage">The energy that the object still needed before the blast.</param>
public readonly record struct AffectedObjectData(EntityId EntityId, int MinDistance, int CellsInRange, int DamageTaken, int MaxDamage)
{
    public string AsString(Key zoneType) =>
        $"EntityId: {EntityId}, ZoneType: {GameEnum.GetName(zoneType)}, MinDistance: {(int)Math.Sqrt(MinDistance)}, "
        + $"CellsInRange: {CellsInRange}, DamageTaken: {DamageTaken}, MaxDamage: {MaxDamage}";
}
