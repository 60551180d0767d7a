namespace Pallmere.Game.Farm;

/// <summary>Publishes a message when a timer of the simulation ends.</summary>
public interface IProcessService : IBaseService;
