namespace Pallmere.Game.People;

/// <summary>Updates all characters once per frame.</summary>
public interface IAiAgentUpdateService : IBaseService
{
    /// <summary>Starts the agent, unless it is already registered.</summary>
    void RegisterAiAgent(AiAgent agent);

    void UnregisterAiAgent(AiAgent agent);
}
