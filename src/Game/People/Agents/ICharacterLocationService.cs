namespace Pallmere.Game.People;

/// <summary>Remembers the position of the player's character.</summary>
public interface ICharacterLocationService : IBaseService
{
    void DeletePlayerPositionData();

    /// <summary>Returns the stored cell, or the stage's starting cell if the character can't stand on the stored one.</summary>
    Cell GetCell(EntityId stageId);

    Vector3 GetPosition(EntityId stageId);

    /// <summary>Stores the cell of a position on the current stage.</summary>
    void SetPosition(Vector3 position);

    void SetPosition(Vector3 position, EntityId stage);

    void Save();
}
