namespace Pallmere.Game.Events;

/// <summary>Runs the golden pass.</summary>
public interface IGoldenPassEventService : IBaseService;
