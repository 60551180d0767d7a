namespace Pallmere.Game.Story;

/// <summary>Brings the player's companion into cinematics.</summary>
public interface ICinematicCompanionService : IBaseService;
