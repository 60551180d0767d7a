namespace Pallmere.Game.People;

/// <summary>Turns people's heads to what is near.</summary>
public interface ICharacterLookAtService : IBaseService
{
    void ClearAllTargets();
}
