namespace Pallmere.Game.People;

/// <summary>Adds the selected companion to the stage.</summary>
public interface IAdventureNpcService : IBaseService;
