namespace Pallmere.Game.People;

/// <summary>Moves all people and animals, once a frame.</summary>
public interface IAiAgentUpdateService : IBaseService;
