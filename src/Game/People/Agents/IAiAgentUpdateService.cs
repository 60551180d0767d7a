namespace Pallmere.Game.People;

/// <summary>Moves all characters, once a frame.</summary>
public interface IAiAgentUpdateService : IBaseService
{
    /// <summary>Starts the agent, unless it is known already.</summary>
    void RegisterAiAgent(AiAgent agent);

    void UnregisterAiAgent(AiAgent agent);
}
