namespace Pallmere.Game.Story;

/// <summary>Marks what the player could do next.</summary>
public interface IHintService : IBaseService
{
    void ClearAllEffects();
}
