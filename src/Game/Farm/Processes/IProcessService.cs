namespace Pallmere.Game.Farm;

/// <summary>Tells when the simulation's timers end.</summary>
public interface IProcessService : IBaseService;
