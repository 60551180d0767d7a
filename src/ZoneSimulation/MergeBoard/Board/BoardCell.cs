namespace Modules.ZoneSimulation.Actions;

/// <summary>A cell of a merge board and the item on it.</summary>
[JsonRecord]
public record struct BoardCell
{
    public readonly bool IsOccupied => Entity != EntityId.Invalid;

    public EntityId Entity;
    public BoardPosition Position;

    public readonly bool Equals(BoardCell other) => Entity == other.Entity && Position == other.Position;

    public readonly override int GetHashCode() => HashCode.Combine(Entity, Position);

    public readonly override string ToString() => $"Entity: {Entity}, Position: {Position}";
}
