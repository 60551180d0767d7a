namespace Pallmere.Game.People;

/// <summary>Remembers where the player's character stands.</summary>
public interface ICharacterLocationService : IBaseService
{
    void DeletePlayerPositionData();
}
