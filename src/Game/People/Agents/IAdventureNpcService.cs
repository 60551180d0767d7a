namespace Pallmere.Game.People;

/// <summary>Brings the chosen companion along.</summary>
public interface IAdventureNpcService : IBaseService;
