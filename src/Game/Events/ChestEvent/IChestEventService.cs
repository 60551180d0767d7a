namespace Pallmere.Game.Events;

/// <summary>Runs the chest event.</summary>
public interface IChestEventService : IBaseService;
