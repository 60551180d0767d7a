namespace Pallmere.Game.Story;

/// <summary>Leads the player to where something is made or found.</summary>
public interface IDeepLinkGuidanceService : IBaseService
{
    void ResetAutoGuidance();
    void FinishActiveGuidance();
    bool GuideMeToClearUnveilGroup(UnveilGroupId unveilGroupId, Cell? targetCell);
}
