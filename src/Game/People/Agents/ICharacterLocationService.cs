namespace Pallmere.Game.People;

/// <summary>Remembers where the player's character stands.</summary>
public interface ICharacterLocationService : IBaseService
{
    void DeletePlayerPositionData();

    /// <summary>The stage's starting cell, unless the stored one can be stood on.</summary>
    Cell GetCell(EntityId stageId);

    Vector3 GetPosition(EntityId stageId);

    /// <summary>On the current stage. Only the cell is kept.</summary>
    void SetPosition(Vector3 position);

    void SetPosition(Vector3 position, EntityId stage);

    void Save();
}
